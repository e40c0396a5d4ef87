import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { selectPackageData, selectPackageInfoMissing } from './crowdsourcedPackagesSelectors';
import { CrowdsourcedPackageActions } from './crowdsourcedPackagesSlice';
import type { PackageAnswers } from './missingData';

const { addAnswers, setActiveQuestionId, showThankYou, setIsCrowdsourcedPackagesModalVisible } =
  CrowdsourcedPackageActions;

/** Gives the function that notes what the service has taken, and turns to the next open question, whose id it gives. */
export function useGoToNextQuestion() {
  const store = useStore<RootState>();
  return (code: string | undefined, answers: PackageAnswers) => {
    // The user has left the questions while the answer was on its way.
    if (!code || selectPackageData()(store.getState()).code !== code) return undefined;
    store.dispatch(addAnswers(answers));
    const [next] = selectPackageInfoMissing()(store.getState());
    store.dispatch(next ? setActiveQuestionId(next.id) : showThankYou());
    store.dispatch(setIsCrowdsourcedPackagesModalVisible(true));
    return next?.id;
  };
}

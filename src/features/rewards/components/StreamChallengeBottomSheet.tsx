import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { selectStreamCompletedChallengesData } from '#/features/levels/levelsSelectors';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { lazyComponent } from '#/platform/lazyComponent';
import { useLastGiven } from '#/core/components/useLastGiven';

const CompletedChallenges = lazyComponent(() => import('./CompletedChallenges'), 'CompletedChallenges');

/** The challenges that the update stream has told are completed. */
export function StreamChallengeBottomSheet() {
  const dispatch = useDispatch();
  const completed = useSelect(selectStreamCompletedChallengesData);
  const isVisible = completed.length > 0;
  const challenges = useLastGiven(isVisible ? completed : undefined);
  const close = () => dispatch(LevelsActions.resetCompletedStreamChallengesData());
  return challenges ? <CompletedChallenges isVisible={isVisible} challenges={challenges} onClose={close} /> : null;
}

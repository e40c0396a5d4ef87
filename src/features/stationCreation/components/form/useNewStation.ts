import { useNavigation } from '@react-navigation/native';
import { useStore } from 'react-redux';
import { formError, UNCONFIRMED } from '#/api/rest/handleError';
import type { RootState } from '#/app/reducers';
import { isLoggedIn } from '#/core/user/userSelectors';
import { Cancelled } from '#/core/workflow/Cancelled';
import messages, { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';
import { StationActions } from '../../../stations/stationSlice';
import type { WizardParams } from '../../wizardParams';
import { isManualReview, newStation, type StationValues } from './stationRecord';

const { title } = messages.app.stationSubmitted;

/** Registers a new station. */
export function useNewStation(params: WizardParams) {
  const text = useText();
  const store = useStore<RootState>();
  const navigation = useNavigation();
  const { run, isRunning } = useRequest(StationActions.createStation, () => ({
    message: text(isManualReview(store.getState(), params) ? title : title.auto),
    icon: 'check',
    numberOfLines: 3,
    link: 'stations',
  }));

  /** Turned away although the user is still here: the very same one, whose form was left, is still on its way. */
  function explain(rejection: unknown): never {
    const isTurnedAway = rejection instanceof Cancelled && navigation.isFocused() && isLoggedIn()(store.getState());
    if (!isTurnedAway) throw rejection;
    throw formError({ errorStr: text(messages.app.form.error.unconfirmed), errorCode: UNCONFIRMED, errorExtra: {} });
  }

  return {
    run: (values: StationValues) => run(newStation(store.getState(), params, values)).catch(explain),
    isRunning,
  };
}

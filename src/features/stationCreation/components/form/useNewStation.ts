import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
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
  const { run, isRunning } = useRequest(StationActions.createStation, () => ({
    message: text(isManualReview(store.getState(), params) ? title : title.auto),
    icon: 'check',
    link: 'stations',
  }));

  return {
    run: (values: StationValues, onDone: () => void) => run(newStation(store.getState(), params, values), onDone),
    isRunning,
  };
}

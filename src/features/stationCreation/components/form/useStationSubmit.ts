import { useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { notSentText } from '#/core/appNotification/tellNotSent';
import type { RootState } from '#/app/reducers';
import { selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { STATION_FORM_MODES } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { useOnReturn } from '#/core/navigation/useOnReturn';
import { STATION_SUBMITTED } from '#/core/routes';
import { useRequest } from '#/core/store/useRequest';
import messages, { useText } from '#/i18n/messages';
import { askUser } from '#/ui/askUser';
import { BalanceActions } from '../../../balance/balanceSlice';
import { selectTempStation } from '../../../stations/stationSelectors';
import { StationActions } from '../../../stations/stationSlice';
import { leaveWizard } from '../../leaveWizard';
import type { WizardParams } from '../../wizardParams';
import type { Failure } from '../FailurePopup';
import { isManualReview, newStation, pictureName, stationFields, type StationValues } from './stationRecord';

const { createStation, editStation } = messages.app.stations;
const { errorTitle, errorBody, tooCloseErrorTitle } = createStation.form;
const { yes, no } = messages.app.commons.navigation;

/** Asks once more, sends the new or the edited station, and leads to the last screen. */
export function useStationSubmit(params: WizardParams) {
  const text = useText();
  const store = useStore<RootState>();
  const isManual = useSelector((state: RootState) => isManualReview(state, params));
  const sendStation = useRequest(StationActions.createStation);
  const sendUpdate = useRequest(StationActions.updateStation);
  const sendPicture = useRequest(StationActions.updateImageStation);
  const [failure, setFailure] = useState<Failure>();
  const [isSent, setIsSent] = useState(false);
  /** The update that the service has, as JSON. */
  const saved = useRef<string>(undefined);
  const isNew = params.formMode === STATION_FORM_MODES.CREATE;

  useOnReturn(() => isSent && leaveWizard());

  function handleConfirm() {
    const question = isNew ? createStation.confirmRegistration : editStation.confirmUpdating;
    return askUser('', isManual ? text(question) : text(question.auto), [
      { text: text(yes) },
      { text: text(no), style: 'cancel' },
    ]);
  }

  function tell(rejection: unknown) {
    const { isCancelled, isServiceDown, message } = readRefusal(rejection);
    if (isCancelled || isServiceDown || selectShowCheckNetworkPopup()(store.getState())) return false;
    if (/unsuccessful/i.test(message)) setFailure({ title: text(errorTitle), description: text(errorBody) });
    else setFailure({ title: text(message ? tooCloseErrorTitle : errorTitle), description: message || notSentText() });
    return false;
  }

  /** The rest is saved by then, which no other popup says. */
  function tellOfPicture(rejection: unknown) {
    if (!readRefusal(rejection).isCancelled) setFailure({ title: text(errorTitle), description: text(errorBody) });
    return false;
  }

  async function create(values: StationValues) {
    const { coords } = selectTempStation()(store.getState());
    if (!coords) return tell(undefined);
    const isCreated = await sendStation(newStation(values, params, coords, isManual)).then(() => true, tell);
    if (isCreated && !params.public) store.dispatch(BalanceActions.incrementPrivateStation());
    return isCreated;
  }

  async function edit(values: StationValues) {
    const station = selectTempStation()(store.getState());
    const { id: stationId = '', address = '', image } = station;
    const update = { ...stationFields(values, params), stationId, address, store: '', description: '' };
    if (saved.current !== JSON.stringify(update) && !(await sendUpdate(update).then(() => true, tell))) return false;
    saved.current = JSON.stringify(update);
    if (!image?.base64) return true;

    // The update has emptied the record, which is needed until the picture has arrived too.
    store.dispatch(StationActions.saveStateCreateStation(station));
    const picture = { stationId, data: image.base64, fileName: pictureName(values.name) };
    const hasArrived = await sendPicture(picture).then(() => true, tellOfPicture);
    if (hasArrived) store.dispatch(StationActions.resetStateCreateStation());
    return hasArrived;
  }

  return {
    isManual,
    isSent,
    failure,
    closeFailure() {
      store.dispatch(StationActions.resetStationError());
      setFailure(undefined);
    },
    async handleSubmit(values: StationValues) {
      if (!(await handleConfirm()) || !(await (isNew ? create(values) : edit(values)))) return;
      setIsSent(true);
      const outcome = isNew
        ? { formMode: STATION_FORM_MODES.CREATE, mode: params.mode }
        : { formMode: STATION_FORM_MODES.EDIT };
      navigateAnotherStackWithParams(STATION_SUBMITTED, STATION_SUBMITTED, { ...outcome, isManualReview: isManual });
    },
  };
}

import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { formError, UNCONFIRMED } from '#/api/rest/handleError';
import type { RootState } from '#/app/reducers';
import { STATION_FORM_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { useOnReturn } from '#/core/navigation/useOnReturn';
import { STATION_SUBMITTED } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isLoggedIn } from '#/core/user/userSelectors';
import { Cancelled } from '#/core/workflow/Cancelled';
import messages, { useText } from '#/i18n/messages';
import { askUser } from '#/ui/askUser';
import { selectTempStation } from '#/features/stations/stationSelectors';
import { StationActions } from '#/features/stations/stationSlice';
import { useRequest, useRequestSequence } from '#/ui/useRequest';
import { explainRefusal } from '../../explainRefusal';
import { leaveWizard } from '../../leaveWizard';
import type { WizardParams } from '../../wizardParams';
import type { FailureTexts } from '../FailurePopup';
import { isManualReview, newStation, pictureName, stationFields, type StationValues } from './stationRecord';

const { createStation, editStation } = messages.app.stations;
const { yes, no } = messages.app.commons.navigation;

/** Asks once more, sends the new or the edited station, and leads to the last screen. */
export function useStationSubmit(params: WizardParams) {
  const text = useText();
  const store = useStore<RootState>();
  const navigation = useNavigation();
  const isNew = params.formMode === STATION_FORM_MODES.CREATE;
  const creation = useNewStation(params);
  const update = useStationUpdate(params);
  // Until its photo is replaced, an edited station is not reviewed.
  const isPhotoUnchanged = !isNew && !update.hasNewPhoto;
  const isManual = useSelector((state: RootState) => isManualReview(state, params)) && !isPhotoUnchanged;
  const { run, isRunning } = isNew ? creation : update;
  const [failure, setFailure] = useState<FailureTexts>();
  const [isSent, setIsSent] = useState(false);

  // The record is empty once the service has the station.
  useOnReturn(() => selectTempStation()(store.getState()).coords ?? leaveWizard());

  function handleConfirm() {
    const question = isNew ? createStation.confirmRegistration : editStation.confirmUpdating;
    return askUser('', isManual ? text(question) : text(question.auto), [
      { text: text(yes) },
      { text: text(no), style: 'cancel' },
    ]);
  }

  /** Turned away although the user is still here: the very same one, whose form was left, is still on its way. */
  function explain(rejection: unknown): never {
    const isTurnedAway = rejection instanceof Cancelled && navigation.isFocused() && isLoggedIn()(store.getState());
    if (!isTurnedAway) throw rejection;
    throw formError({ errorStr: text(messages.app.form.error.unconfirmed), errorCode: UNCONFIRMED });
  }

  /** Empties the record once the service has it, unless a user who has left the form has begun on another one. */
  function emptier() {
    const sent = selectTempStation()(store.getState());
    return () => {
      if (selectTempStation()(store.getState()) === sent) store.dispatch(StationActions.resetStateCreateStation());
    };
  }

  return {
    isManual,
    isRunning,
    isSent,
    failure,
    closeFailure() {
      store.dispatch(StationActions.resetStationError());
      setFailure(undefined);
    },
    async handleSubmit(values: StationValues) {
      if (!(await handleConfirm())) return;
      try {
        await run(values, emptier()).catch(explain);
      } catch (rejection) {
        return setFailure(explainRefusal(rejection, store.getState()));
      }
      setIsSent(true);
      const outcome = isNew
        ? { formMode: STATION_FORM_MODES.CREATE, mode: params.mode }
        : { formMode: STATION_FORM_MODES.EDIT, isPhotoUnchanged };
      navigate(STATION_SUBMITTED, { params: { ...outcome, isManualReview: isManual } });
    },
  };
}

const { stationSubmitted, stationSearch } = messages.app;
const { description1, description2 } = stationSearch.PHOTO_REJECTED;

/** Sends what the user has changed in a station, and then its new photo. After a failed upload it repeats only that. */
function useStationUpdate(params: WizardParams) {
  const text = useText();
  const { id: stationId = '', name, address = '', image } = useSelect(selectTempStation);
  const data = image?.base64;
  /** What the service has, as JSON. */
  const saved = useRef<string>(undefined);

  const { run, isRunning } = useRequestSequence(
    async (ask, values: StationValues) => {
      const changes = { ...stationFields(values, params), stationId, address, store: '', description: '' };
      if (saved.current !== JSON.stringify(changes)) await ask(StationActions.updateStation, changes);
      saved.current = JSON.stringify(changes);
      if (!data) return;
      const photo = { stationId, data, fileName: pictureName(values.name) };
      await ask(StationActions.updateImageStation, photo).catch((rejection: unknown) => {
        // The rest is saved by then, which no other popup says.
        if (rejection instanceof Cancelled) throw rejection;
        const { errorTitle, errorBody } = createStation.form;
        throw formError({ errorStr: text(errorBody), errorExtra: { title: errorTitle, text: errorBody } });
      });
    },
    () =>
      data
        ? { message: text(stationSubmitted.text1), icon: 'check' }
        : { message: `${text(description1)} ${text(description2)}`, link: 'stations' },
    name,
  );
  return { run, hasNewPhoto: Boolean(data), isRunning };
}

/** Registers a new station. */
function useNewStation(params: WizardParams) {
  const text = useText();
  const store = useStore<RootState>();
  const { title } = stationSubmitted;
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

import { useRef } from 'react';
import { formError } from '#/api/rest/handleError';
import { useSelect } from '#/core/store/useSelect';
import { Cancelled } from '#/core/workflow/Cancelled';
import messages, { useText } from '#/i18n/messages';
import { useSteps } from '#/ui/useRequest';
import { selectTempStation } from '../../../stations/stationSelectors';
import { StationActions } from '../../../stations/stationSlice';
import type { WizardParams } from '../../wizardParams';
import { pictureName, stationFields, type StationValues } from './stationRecord';

const { errorTitle, errorBody } = messages.app.stations.createStation.form;
const { description1, description2 } = messages.app.stationSearch.PHOTO_REJECTED;
const { text1 } = messages.app.stationSubmitted;

/** Sends what the user has changed in a station, and then its new photo. After a failed upload it repeats only that. */
export function useStationUpdate(params: WizardParams) {
  const text = useText();
  const { id: stationId = '', name, address = '', image } = useSelect(selectTempStation);
  const data = image?.base64;
  /** What the service has, as JSON. */
  const saved = useRef<string>(undefined);

  const { run, isRunning } = useSteps(
    async (ask, values: StationValues) => {
      const changes = { ...stationFields(values, params), stationId, address, store: '', description: '' };
      if (saved.current !== JSON.stringify(changes)) await ask(StationActions.updateStation, changes);
      saved.current = JSON.stringify(changes);
      if (!data) return;
      const photo = { stationId, data, fileName: pictureName(values.name) };
      await ask(StationActions.updateImageStation, photo).catch((rejection: unknown) => {
        // The rest is saved by then, which no other popup says.
        if (rejection instanceof Cancelled) throw rejection;
        throw formError({ errorStr: text(errorBody), errorExtra: { title: errorTitle, text: errorBody } });
      });
    },
    () =>
      data
        ? { message: text(text1), icon: 'check' }
        : { message: `${text(description1)} ${text(description2)}`, link: 'stations' },
    name,
  );
  return { run, hasNewPhoto: Boolean(data), isRunning };
}

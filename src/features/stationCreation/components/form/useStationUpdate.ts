import { useRef } from 'react';
import { useStore } from 'react-redux';
import { formError } from '#/api/rest/handleError';
import type { RootState } from '#/app/reducers';
import { useSelect } from '#/core/store/useSelect';
import { Cancelled } from '#/core/workflow/Cancelled';
import messages, { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';
import { selectTempStation } from '../../../stations/stationSelectors';
import { StationActions } from '../../../stations/stationSlice';
import type { WizardParams } from '../../wizardParams';
import { pictureName, stationFields, type StationValues } from './stationRecord';

const { errorTitle, errorBody } = messages.app.stations.createStation.form;
const { description1, description2 } = messages.app.stationSearch.PHOTO_REJECTED;

/** Sends what the user has changed in a station, and then its new photo. After a failed upload it repeats only that. */
export function useStationUpdate(params: WizardParams) {
  const text = useText();
  const store = useStore<RootState>();
  const hasNewPhoto = Boolean(useSelect(selectTempStation).image?.base64);
  const done = { message: text(messages.app.stationSubmitted.text1), icon: 'check', numberOfLines: 3 };
  const aboutPhoto = hasNewPhoto ? [errorBody] : [description1, description2];
  const update = useRequest(StationActions.updateStation, () => ({
    message: aboutPhoto.map((part) => text(part)).join(' '),
    numberOfLines: 5,
    link: 'stations',
  }));
  const picture = useRequest(StationActions.updateImageStation, () => done);
  /** What the service has, as JSON. */
  const saved = useRef<string>(undefined);

  async function run(values: StationValues) {
    const station = selectTempStation()(store.getState());
    const { id: stationId = '', address = '', image } = station;
    const changes = { ...stationFields(values, params), stationId, address, store: '', description: '' };
    if (saved.current !== JSON.stringify(changes)) await update.run(changes);
    saved.current = JSON.stringify(changes);
    if (!image?.base64) return;

    // The update has emptied the record, which is needed until the picture has arrived too.
    store.dispatch(StationActions.saveStateCreateStation(station));
    const photo = { stationId, data: image.base64, fileName: pictureName(values.name) };
    await picture.run(photo).catch((rejection: unknown) => {
      // The rest is saved by then, which no other popup says.
      throw rejection instanceof Cancelled
        ? rejection
        : formError({ errorExtra: { title: errorTitle, text: errorBody } });
    });
    store.dispatch(StationActions.resetStateCreateStation());
  }

  return { run, hasNewPhoto, isRunning: update.isRunning || picture.isRunning };
}

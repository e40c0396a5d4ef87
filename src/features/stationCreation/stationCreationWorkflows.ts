import { call } from 'typed-redux-saga';
import { getRegisterStationInfoScreens } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { every, latest } from '#/core/workflow/watch';
import { StationActions } from '#/features/stations/stationSlice';
import { PeltarionService } from './PeltarionService';
import { selectInfoScreensEtag } from './stationInfoScreensSelectors';
import { StationInfoScreensActions } from './stationInfoScreensSlice';

export const getInfoScreensSaga = requestSaga(
  StationInfoScreensActions,
  'getInfoScreens',
  getRegisterStationInfoScreens,
  { isReloaded: true, etagSelector: selectInfoScreensEtag },
);

/** A failure shows nothing: the station then goes to a human. */
export function* classifyStationPhotoSaga({
  data,
  resolve,
  reject,
}: ReturnType<typeof StationActions.classifyStationPhoto>) {
  try {
    const review = yield* call(PeltarionService.checkImage, data);
    resolve?.(review);
  } catch (failure) {
    reject?.(failure);
  }
}

export const stationCreationWatchers = () => [
  latest(StationInfoScreensActions.getInfoScreens, getInfoScreensSaga),
  every(StationActions.classifyStationPhoto, classifyStationPhotoSaga),
];

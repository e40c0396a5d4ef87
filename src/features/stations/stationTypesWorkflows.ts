import { put, select } from 'typed-redux-saga';
import { getStationTypes } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { every } from '#/core/workflow/watch';
import { selectEtag, selectRoot } from './stationTypesSelectors';
import { StationTypesActions } from './stationTypesSlice';

export function* getStationTypesData() {
  const { inProgress, data, etag } = yield* select(selectRoot());
  if (!inProgress && !data.length) yield* put(StationTypesActions.getStationTypes({ etag }));
}

export const getStationTypesSaga = requestSaga(StationTypesActions, 'getStationTypes', getStationTypes, {
  isReloaded: true,
  etagSelector: selectEtag,
});

export const stationTypesWatchers = () => [
  every(StationTypesActions.getStationTypesData, getStationTypesData),
  every(StationTypesActions.getStationTypes, getStationTypesSaga),
];

import { put, select } from 'typed-redux-saga';
import { getStationTypes } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { outcomesOf } from '#/core/store/requestActions';
import { every } from '#/core/workflow/watch';
import { selectEtag, selectRoot } from './stationTypesSelectors';
import { StationTypesActions } from './stationTypesSlice';

export function* getStationTypesData() {
  const { inProgress, data, etag } = yield* select(selectRoot());
  if (!inProgress && !data.length) yield* put(StationTypesActions.getStationTypes({ etag }));
}

export const getStationTypesSaga = endpointSagaCreator({
  endpoint: getStationTypes,
  ...outcomesOf(StationTypesActions, 'getStationTypes'),
  reloadAction: StationTypesActions.getStationTypes,
  etagSelector: selectEtag,
});

export const stationTypesWatchers = () => [
  every(StationTypesActions.getStationTypesData, getStationTypesData),
  every(StationTypesActions.getStationTypes, getStationTypesSaga),
];

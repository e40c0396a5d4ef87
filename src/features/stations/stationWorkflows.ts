import { Image } from 'react-native';
import { call, put } from 'typed-redux-saga';
import { normalizeStation, type StationDocument } from '#/api/records/station';
import {
  deleteStation,
  getStationsInfoApi,
  getStationsStatus,
  getStationStatistics,
  updateStation,
  updateStationPicture,
} from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { requestSaga } from '#/api/rest/requestSaga';
import type { ActionFields } from '#/core/store/ActionFields';
import { outcomesOf } from '#/core/store/requestActions';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { RECYCLE_RECEIPT_TYPE } from '#/core/constants';
import { FormActions } from '#/core/form/formSlice';
import { every, inTurn } from '#/core/workflow/watch';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { checkStationAllowance } from './checkStationAllowance';
import { createStationSaga } from './createStationSaga';
import { getAiBasedStationIdentificationSaga } from './getAiBasedStationIdentificationSaga';
import { StationActions } from './stationSlice';
import { StationsActions } from './stationsSlice';

/** Puts a changed station into the list of those near the user. */
function* showStation(document: StationDocument) {
  yield* put(StationsActions.addOrUpdateStationManually({ ...normalizeStation(document), pointType: 'STATION' }));
}

export const updateStationSaga = requestSaga(StationActions, 'updateStation', updateStation);

export function* updateStationSuccessSaga({ data }: ActionFields<typeof StationActions.updateStationSuccess>) {
  yield* call(showStation, data.data);
}

export const updateStationPictureSaga = serving(
  StationActions,
  'updateImageStation',
  function* ({ stationId, data, fileName }) {
    const file = { name: fileName, base64: data };
    const { result } = yield* request(updateStationPicture, { stationId }, { file });
    yield* put(StationActions.updateImageStationSuccess(result));
    return result;
  },
  { extraInfo: { module: 'updateStationPictureSaga' } },
);

export function* updateStationPictureSuccessSaga({
  data,
}: ActionFields<typeof StationActions.updateImageStationSuccess>) {
  yield* call(showStation, data);
}

export const deleteStationSaga = endpointSagaCreator({
  endpoint: deleteStation,
  ...outcomesOf(StationActions, 'deleteStation'),
  extractResult: (_response, request) => ({ _id: String(request?.id) }),
  *analyticsGenerator(_result, request) {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_STATION_DELETE, { id: request?.id });
  },
});

export function* deleteStationSuccess({ data }: ActionFields<typeof StationActions.deleteStationSuccess>) {
  const id = data.data?._id;
  if (id) yield* put(StationsActions.removeStation(id));
}

export const getStationStatisticsSaga = endpointSagaCreator({
  endpoint: getStationStatistics,
  ...outcomesOf(StationActions, 'getStationStatistics'),
});

/** Whether a station may be registered at a place. */
export const getStationsStatusSaga = requestSaga(StationActions, 'getStationsStatus', getStationsStatus);

/** Fetches the kinds of station, and their icons ahead of time. */
export const getStationInfoSaga = serving(
  StationActions,
  'getStationsInfo',
  function* () {
    const { results: kinds } = yield* request(getStationsInfoApi);
    const icons = kinds.flatMap(({ data }) => data.station_icon?.source ?? []);
    void Promise.allSettled(icons.map(async (icon) => Image.prefetch(icon)));
    yield* put(StationActions.getStationsInfoSuccess({ data: kinds }));
    return kinds;
  },
  { extraInfo: { module: 'getStationInfoSaga' } },
);

/** What stands in the station form is kept as it is typed. */
export function* changeTempStation({ field, value }: ActionFields<typeof FormActions.change>) {
  yield* put(StationActions.saveStateCreateStation({ [field]: value }));
}

export function* editStationSaveTemp({ data: { temp } }: ActionFields<typeof StationActions.editStationSaveTemp>) {
  yield* put(StationActions.saveStateCreateStation({ ...temp, type_id: [...temp.type_id] }));
}

/** After the treasures of a receipt its challenges may show. */
export function* setReceiptActionCloseSaga({ data }: ActionFields<typeof StationActions.setReceiptActionClose>) {
  yield* put(StationActions.setUnControlAvailabilityTreasure(false));
  if (data === RECYCLE_RECEIPT_TYPE.TREASURES) yield* put(StationActions.setUnControlAvailabilityChallenges(true));
  if (data === RECYCLE_RECEIPT_TYPE.CHALLENGES) yield* put(StationActions.setUnControlAvailabilityChallenges(false));
}

export const stationWatchers = () => [
  // Who leaves a slow upload may begin anew meanwhile.
  inTurn(StationActions.createStation, createStationSaga),
  every(StationActions.checkStationAllowance, checkStationAllowance),
  inTurn(StationActions.updateStation, updateStationSaga),
  every(StationActions.updateStationSuccess, updateStationSuccessSaga),
  inTurn(StationActions.updateImageStation, updateStationPictureSaga),
  every(StationActions.updateImageStationSuccess, updateStationPictureSuccessSaga),
  every(StationActions.deleteStation, deleteStationSaga),
  every(StationActions.deleteStationSuccess, deleteStationSuccess),
  every(StationActions.getStationStatistics, getStationStatisticsSaga),
  every(StationActions.getStationsStatus, getStationsStatusSaga),
  every(StationActions.getStationsInfo, getStationInfoSaga),
  every(StationActions.getAiBasedStationIdentification, getAiBasedStationIdentificationSaga),
  every(FormActions.change, changeTempStation, ({ form }) => form === 'createStation'),
  every(StationActions.editStationSaveTemp, editStationSaveTemp),
  every(StationActions.setReceiptActionClose, setReceiptActionCloseSaga),
];

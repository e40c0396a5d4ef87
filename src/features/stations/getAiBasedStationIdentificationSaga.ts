import { call, put, select } from 'typed-redux-saga';
import { withLists, type ServedList } from '#/api/records/lists';
import { item } from '#/api/records/normalizer';
import api from '#/api/rest/Api';
import { handleError } from '#/api/rest/handleError';
import { getMLBasedStationPrediction } from '#/api/rest/imageServices';
import { request } from '#/api/rest/request';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { photoFile } from './photoFile';
import { StationActions, type BinVerdict } from './stationSlice';
import { selectStationTypes } from './stationTypesSelectors';

const {
  STATIONS_REGISTER_AI_POWERED_BIN_DETECTION_SUCCESS: DETECTED,
  STATIONS_REGISTER_AI_POWERED_BIN_DETECTION_FAIL: NOT_DETECTED,
} = ANALYTICS_EVENTS;

const LONGEST_WAIT = 10000;
const REJECTED: BinVerdict = { material_types: [], station_status: 'REJECTED' };

type Prediction = { station_status?: string; material_types?: ServedList<string> };

/** The form brings its address, which depends on the build. */
const predict = api.createEndpoint('predict', { method: 'post', path: '', needsKey: false }, item<Prediction>());

function* classify(uri: string) {
  const form = { address: getMLBasedStationPrediction(), file: photoFile(uri), timeout: LONGEST_WAIT };
  const { result } = yield* request(predict, {}, form);
  return withLists(result, 'material_types');
}

/** Asks which materials the bins in a photo take. There is always a verdict: without an answer, it is a rejection. */
export function* getAiBasedStationIdentificationSaga({
  data: { img, stationTypeId },
  resolve = () => {},
}: Pick<ReturnType<typeof StationActions.getAiBasedStationIdentification>, 'data' | 'resolve'>) {
  try {
    const result = yield* call(classify, img.uri);
    const { station_status: status, material_types: detected } = result;
    if (status?.toLowerCase() !== 'valid') {
      resolve(REJECTED);
      yield* put(StationActions.getAiBasedStationIdentificationError());
      void AnalyticsService.sendEvent(NOT_DETECTED, { status, result });
      return;
    }

    const types = yield* select(selectStationTypes());
    const offered = types
      .filter(({ supported_station_information: kinds }) => kinds.includes(stationTypeId))
      .filter(({ import_name }) => import_name && detected.includes(import_name))
      .map(({ name, id, image, import_name }) => ({ name, id, image, import_name }))
      .sort((one, other) => (one.name ?? '').localeCompare(other.name ?? ''));
    void AnalyticsService.sendEvent(DETECTED, { status, result });
    yield* put(StationActions.getAiBasedStationIdentificationSuccess());
    resolve({ material_types: offered, station_status: 'APPROVE' });
  } catch (err) {
    resolve(REJECTED);
    void AnalyticsService.sendEvent(NOT_DETECTED, { status: 'ERROR', result: err });
    yield* call(handleError, {
      err,
      failAction: StationActions.getAiBasedStationIdentificationFail,
      errorAction: StationActions.getAiBasedStationIdentificationError,
      extraInfo: { module: 'getAiBasedStationIdentificationSaga' },
    });
  }
}

import { call, put, select } from 'typed-redux-saga';
import { createStationV2 } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { getMLBasedStationPrediction } from '#/api/rest/imageServices';
import { imageTools } from '#/platform/imageTools';
import { uploadFile } from '#/platform/upload';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { fileNameOf, PHOTO_TYPE } from './photoFile';
import { StationActions, type BinVerdict } from './stationSlice';
import { selectStationTypes } from './stationTypesSelectors';

const {
  STATIONS_REGISTER_AI_POWERED_BIN_DETECTION_SUCCESS: DETECTED,
  STATIONS_REGISTER_AI_POWERED_BIN_DETECTION_FAIL: NOT_DETECTED,
} = ANALYTICS_EVENTS;

const LONGEST_WAIT = 10000;
const REJECTED: BinVerdict = { material_types: [], station_status: 'REJECTED' };

type Answer = { result?: { station_status?: string; material_types?: string[] } };

async function classify(uri: string): Promise<Answer> {
  const { text } = await uploadFile({
    method: 'POST',
    address: getMLBasedStationPrediction(),
    headers: createStationV2().header,
    file: { name: fileNameOf(uri), type: PHOTO_TYPE, base64: await imageTools.toBase64(uri) },
    timeout: LONGEST_WAIT,
  });
  return JSON.parse(text) as Answer;
}

/** Asks which materials the bins in a photo take. There is always a verdict: without an answer, it is a rejection. */
export function* getAiBasedStationIdentificationSaga({
  data: { img, stationTypeId },
  resolve = () => {},
}: Pick<ReturnType<typeof StationActions.getAiBasedStationIdentification>, 'data' | 'resolve'>) {
  try {
    const { result = {} } = yield* call(classify, img.uri);
    const { station_status: status, material_types: detected = [] } = result;
    if (status?.toLowerCase() !== 'valid') {
      resolve(REJECTED);
      yield* put(StationActions.getAiBasedStationIdentificationError());
      void AnalyticsService.sendEvent(NOT_DETECTED, { status, result });
      return;
    }

    const types = yield* select(selectStationTypes());
    const offered = types
      .filter(({ supported_station_information: kinds }) => kinds?.includes(stationTypeId))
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

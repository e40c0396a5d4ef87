import { call, put } from 'typed-redux-saga';
import type { StationDocument } from '#/api/records/station';
import type { ApiEnvelope } from '#/api/rest/Api';
import { createStationV2 } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { sendUpload } from '#/api/rest/sendUpload';
import { notSentText } from '#/core/appNotification/tellNotSent';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { photoFile } from './photoFile';
import { StationActions, type NewStation } from './stationSlice';

function toText(field: string, value: unknown) {
  if (value === undefined) return undefined;
  // The service reads this one with a backslash less.
  if (field === 'ml_result') return JSON.stringify(value).replace('\\\\', '');
  return typeof value === 'string' ? value : JSON.stringify(value);
}

function* sendStation({ img, ...fields }: NewStation) {
  if (!img?.uri) throw new Error('The station has no photo');
  return yield* call(sendUpload<StationDocument>, {
    endpoint: createStationV2,
    file: photoFile(img.uri),
    fields: Object.fromEntries(Object.entries(fields).map(([field, value]) => [field, toText(field, value)])),
  });
}

/** Registers a station with its photo. */
export function* createStationSaga({
  data,
  resolve,
  reject,
}: Pick<ReturnType<typeof StationActions.createStation>, 'data' | 'resolve' | 'reject'>) {
  let answer: ApiEnvelope<StationDocument>;
  try {
    answer = yield* call(sendStation, data);
  } catch (err) {
    yield* put(StationActions.createStationFail(notSentText()));
    yield* call(handleError, { err, reject, extraInfo: { module: 'createStationSaga' } });
    return;
  }
  const { success, result, error } = answer;
  if (!success || !result) {
    yield* put(StationActions.createStationFail(error));
    reject?.(error);
    return;
  }
  yield* put(StationActions.createStationSuccess({ data: result }));
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_REGISTER_STATION_SUCCESS, result);
  resolve?.(result);
}

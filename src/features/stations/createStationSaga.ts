import { put } from 'typed-redux-saga';
import { createStationV2 } from '#/api/rest/endpoints';
import { failureBody } from '#/api/rest/failureBody';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { notSentText } from '#/core/appNotification/notSentText';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { removePhoto } from '#/platform/removeDocument';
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
  const texts = Object.entries(fields).map(([field, value]) => [field, toText(field, value)]);
  const form = { file: photoFile(img.uri), fields: Object.fromEntries(texts) };
  return (yield* request(createStationV2, {}, form)).result;
}

const send = serving(StationActions, 'createStation', sendStation, {
  fail: undefined,
  error: (failure) => StationActions.createStationFail(failureBody(failure)?.error || notSentText()),
});

/** Registers a station with its photo. */
export function* createStationSaga({ data, resolve, reject }: ReturnType<typeof StationActions.createStation>) {
  const result = yield* send({ data, reject });
  if (!result) return;
  removePhoto(data.img?.uri);
  yield* put(StationActions.createStationSuccess({ data: result }));
  if (!data.public) yield* put(BalanceActions.incrementPrivateStation());
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_REGISTER_STATION_SUCCESS, result);
  resolve?.(result);
}

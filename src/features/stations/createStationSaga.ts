import { call, put } from 'typed-redux-saga';
import type { StationDocument } from '#/api/records/station';
import type { ApiEnvelope } from '#/api/rest/Api';
import { UPLOAD_TIMEOUT } from '#/api/rest/endpointImageSagaCreator';
import { createStationV2 } from '#/api/rest/endpoints';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import messages, { formatMessage } from '#/i18n/messages';
import { imageTools } from '#/platform/imageTools';
import { uploadFile } from '#/platform/upload';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { fileNameOf, PHOTO_TYPE } from './photoFile';
import { StationActions, type NewStation } from './stationSlice';

function toText(field: string, value: unknown) {
  // The service reads this one with a backslash less.
  if (field === 'ml_result') return JSON.stringify(value).replace('\\\\', '');
  return typeof value === 'string' ? value : JSON.stringify(value);
}

async function sendStation({ img, ...fields }: NewStation) {
  const { url, header } = createStationV2();
  if (!img?.uri) throw new Error('The station has no photo');
  const given = Object.entries(fields).filter(([, value]) => value !== undefined);
  const { text } = await uploadFile({
    method: 'POST',
    address: url,
    headers: header,
    file: { name: fileNameOf(img.uri), type: PHOTO_TYPE, base64: await imageTools.toBase64(img.uri) },
    fields: Object.fromEntries(given.map(([field, value]) => [field, toText(field, value)])),
    timeout: UPLOAD_TIMEOUT,
  });
  return JSON.parse(text) as ApiEnvelope<StationDocument>;
}

/** Registers a station with its photo. */
export function* createStationSaga({
  data,
  resolve,
  reject,
}: Pick<ReturnType<typeof StationActions.createStation>, 'data' | 'resolve' | 'reject'>) {
  let answer: ApiEnvelope<StationDocument>;
  try {
    yield* call(waitForRenewal);
    answer = yield* call(sendStation, data);
  } catch (failure) {
    const text = formatMessage(messages.app.receiptForm.EDIT.notifications.imageUpdateFail);
    yield* put(StationActions.createStationFail(text));
    reject?.(failure);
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

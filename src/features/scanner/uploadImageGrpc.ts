import { call, put, race, select, take } from 'typed-redux-saga';
import { grpcMLMixerClient } from '#/api/grpc/clients';
import { GrpcFailure } from '#/api/grpc/GrpcFailure';
import type { PredictResult } from '#/api/proto/tobrin/mlmixer/v1/mlmixer';
import { checkOnline } from '#/api/rest/checkOnline';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { GRPC_ERROR_CODES, GRPC_ERROR_MESSAGES } from '#/core/constants';
import { Cancelled } from '#/core/workflow/Cancelled';
import type { Workflow } from '#/core/workflow/watch';
import messages, { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { decodeImageToTensor } from './decodeImageToTensor';
import { handleError } from '#/api/rest/handleError';
import { offlineRefusal, Refusal } from '#/api/rest/Refusal';
import { ScannerActions2 } from './scannerSlice';
import type { ScanRequest } from './scanRequest';

const { SUCCESS, NOT_FOUND } = GRPC_ERROR_CODES;
const PHOTO = 'ml_recognition';

/** The service names a photo by the last part of a path. */
const imageIdIn = (path: string) => path.slice(path.lastIndexOf('/') + 1);

const KIND = ['objectType', 'materialType', 'product'] as const;

const areOfOneKind = ([first, ...others]: PredictResult[]) =>
  others.every((other) => KIND.every((field) => other[field]?.value === first?.[field]?.value));

function* failureOf(err: unknown) {
  if (!(err instanceof GrpcFailure)) return err;
  const { code, error, message } = err;
  if (code !== NOT_FOUND) return { code, status: code, errorData: error, isGrpcErrors: true, message };
  yield* put(ScannerActions2.setPredictionImageId({ imageId: imageIdIn(error), result: null }));
  return new Refusal({ errorData: '', code, symbology: PHOTO, status: code });
}

type Upload = Pick<ReturnType<typeof ScannerActions2.uploadImageGrpc>, 'data' | 'resolve' | 'reject'>;

function* classify(data: Upload['data']): Workflow<ScanRequest> {
  if (!(yield* call(checkOnline))) throw offlineRefusal();
  const imageBase64 = yield* call(() => decodeImageToTensor(data.image, 'base64', data.imageMode));
  const { response, headers } = yield* call(async () =>
    grpcMLMixerClient.unaryCall('predict', 'PredictRequest', { input: { oneofKind: 'imageBase64', imageBase64 } }),
  );
  const { results, status } = response;
  if (!areOfOneKind(results)) {
    const report = { mode: 'barcodeless', scanData: results };
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.BARCODELESS_SCANNING_MULTIPLE_ITEMS, report);
    const errorData = GRPC_ERROR_MESSAGES.MULTIPLE_ITEM_DETECTED;
    throw new Refusal({ code: SUCCESS, status: SUCCESS, errorData, isGrpcErrors: true });
  }

  yield* put(ScannerActions2.setPredictionImageId({ imageId: imageIdIn(status), result: results }));
  yield* put(ScannerActions2.uploadImageGrpcSuccess());
  const { id: groupId } = yield* select(selectSelectedRecyclingBag());
  const items = results.map((code) => ({ code, code_type: PHOTO }));
  const token = headers['x-object-result'] as string | undefined;
  return { items, type: PHOTO, token, groupId };
}

/**
 * Asks the classifier what a photo shows, and scans that. The scan then answers the caller. When the user scans
 * something else meanwhile, the photo is dropped, and a notice says so.
 */
export function* uploadImageGrpc({ data, resolve, reject }: Upload) {
  try {
    const { request } = yield* race({ request: call(classify, data), newerScan: take(ScannerActions2.scan.type) });
    if (!request) {
      const message = formatMessage(messages.app.imageChallenage.lastCheck.failed);
      yield* put(AppNotificationActions.addNotification({ message }));
      throw new Refusal(new Cancelled());
    }
    yield* put(ScannerActions2.scan(request, resolve, reject));
  } catch (raised) {
    const err = yield* call(failureOf, raised);
    yield* call(handleError, {
      err,
      failAction: ScannerActions2.uploadImageGrpcFail,
      errorAction: ScannerActions2.uploadImageGrpcError,
      reject,
      analyticInfo: ANALYTICS_EVENTS.GRPC_UPLOAD_IMAGE_ERROR,
      extraInfo: { module: 'uploadImageGrpc', fullError: err, errorCode: (err as Partial<GrpcFailure>).code },
    });
  }
}

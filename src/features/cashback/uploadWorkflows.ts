import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import type { Failure } from '#/api/Failure';
import { verdictOf } from '#/api/lostAnswers/verdictOf';
import type { ApiEnvelope } from '#/api/rest/Api';
import { updateReceiptImage } from '#/api/rest/endpoints';
import { failureBody } from '#/api/rest/failureBody';
import { formError, handleError, wordsOf } from '#/api/rest/handleError';
import { createReceiptMLApi, updateReceiptImageMLApi } from '#/api/rest/imageServices';
import { readRefusal } from '#/api/rest/readRefusal';
import { request } from '#/api/rest/request';
import type { UploadForm } from '#/api/rest/sendForm';
import { isStaging } from '#/core/app/appSelectors';
import { notSentText } from '#/core/appNotification/notSentText';
import type { Reject } from '#/core/store/fetchState';
import type { ExtraInfo } from '#/core/store/requestActions';
import { cleanJSONFromSpecialSymbols } from '#/core/text/cleanJSONFromSpecialSymbols';
import type { Workflow } from '#/core/workflow/watch';
import { selectUserRedeemMLTries } from '#/features/coupons/redeemsSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import messages from '#/i18n/messages';
import { removePhoto } from '#/platform/removeDocument';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { requestReceipt } from './lostReceipts';
import { ReceiptsActions, type ReceiptPhotoFile } from './receiptsSlice';

/** From this attempt on a refusal is final. */
const LAST_ATTEMPT = 3;

const fileOf = ({ uri, isPdf }: ReceiptPhotoFile): UploadForm['file'] => ({
  name: `receipt_${cleanJSONFromSpecialSymbols(uri.slice(uri.lastIndexOf('/') + 1))}`,
  type: isPdf ? 'application/pdf' : 'image/jpeg',
  uri,
});

type Attempt = {
  /** Ends well once the service has taken the file. */
  send: (upload: UploadForm) => Workflow<unknown>;
  photo: ReceiptPhotoFile;
  form: UploadForm;
  event: AnalyticsEvent;
  /** What the event says of the receipt. */
  facts: object;
  /** For an upload that the service has not judged. */
  failAction: (error?: unknown) => Action;
  reject?: Reject;
};

/** The service's answer if it has looked at the file and doesn't take it. */
const refusalOf = (failure: Failure) => (verdictOf(failure) === 'refused' ? failureBody(failure) : undefined);

function* tellVerdict(verdict: ApiEnvelope, tries: number, reject?: Reject) {
  const { error_code, extra_info } = verdict;
  yield* put(RedeemsActions.setUserRedeemMLTries(tries + 1));
  // The explanation speaks of another try.
  const extraInfo = tries < LAST_ATTEMPT ? (extra_info as ExtraInfo | undefined) : undefined;
  const words = wordsOf(verdict);
  const message = words && words !== error_code ? words : notSentText();
  yield* put(ReceiptsActions.createReceiptError(message, extraInfo));
  reject?.(formError({ errorStr: message, errorExtra: extraInfo, errorCode: error_code, isFinal: true }));
}

/** Whether the service has taken the file. Every other outcome is told. */
function* attemptUpload({ send, photo, form, event, facts, failAction, reject }: Attempt) {
  const report = (payload: object) => void AnalyticsService.sendEvent(event, payload);
  const tries = yield* select(selectUserRedeemMLTries());
  const deviceUID = cleanJSONFromSpecialSymbols(deviceInfo.deviceUID);
  const fields = { deviceUID, ...form.fields };
  const ofAttempt = { user_ml_tries: String(tries) };
  try {
    yield* send({ ...form, file: fileOf(photo), fields, ofAttempt });
  } catch (err) {
    const verdict = refusalOf(err as Failure);
    if (verdict) {
      yield* call(tellVerdict, verdict, tries, reject);
      report({ status: 'fail', userRedeemMLTries: tries, ...facts, error: verdict.error });
      return false;
    }
    yield* call(handleError, {
      err,
      errorAction: failAction,
      reject(error: unknown) {
        const { message, isServiceDown } = readRefusal(error);
        reject?.(message || isServiceDown ? error : formError({ errorStr: notSentText() }));
      },
      fallbackMessage: messages.app.receiptForm.EDIT.notifications.imageUpdateFail,
      extraInfo: { module: 'attemptUpload' },
    });
    report({ status: 'fail', error: err });
    return false;
  }
  removePhoto(photo.uri);
  report({ status: 'success', userRedeemMLTries: tries, ...facts });
  yield* put(RedeemsActions.setUserRedeemMLTries(1));
  return true;
}

export function* createReceiptSaga({ data, resolve, reject }: ReturnType<typeof ReceiptsActions.createReceipt>) {
  const { couponsIds, photo, comment } = data;
  const attempt: Attempt = {
    send: (upload) => requestReceipt(data, upload),
    photo,
    form: {
      address: createReceiptMLApi(),
      headers: (yield* select(isStaging())) ? { 'developer-mode': 'true' } : undefined,
      fields: { comment, vouchers: JSON.stringify(couponsIds) },
    },
    event: ANALYTICS_EVENTS.RECEIPT_PROCESSING_STATUS,
    facts: { couponsIds },
    failAction: ReceiptsActions.createReceiptFail,
    reject,
  };
  if (!(yield* attemptUpload(attempt))) return;
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CASHBACK_RECEIPT_SUBMITTED, { couponsIds });
  yield* put(ReceiptsActions.createReceiptSuccess(couponsIds));
  resolve?.(undefined);
}

export function* updateReceiptImageSaga(action: ReturnType<typeof ReceiptsActions.updateReceiptImage>) {
  const { photo, receiptId } = action.data;
  const isTaken = yield* attemptUpload({
    send: (upload) => request(updateReceiptImage, { receiptId }, upload),
    photo,
    form: { address: updateReceiptImageMLApi(receiptId) },
    event: ANALYTICS_EVENTS.REVIEWED_RECEIPT_PROCESSING_STATUS,
    facts: { receiptId },
    failAction: ReceiptsActions.updateReceiptImageFail,
    reject: action.reject,
  });
  if (!isTaken) return;
  yield* put(ReceiptsActions.updateReceiptImageSuccess());
  action.resolve?.(undefined);
}

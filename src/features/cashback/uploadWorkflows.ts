import type { Action } from '@reduxjs/toolkit';
import { call, put, race, select, take } from 'typed-redux-saga';
import type { Answer, ApiEnvelope, EndpointHandler, RequestData } from '#/api/rest/Api';
import { toDate } from '#/api/records/serverTime';
import { createReceipt, getUserReceipts, updateReceiptImage } from '#/api/rest/endpoints';
import { settle } from '#/api/rest/doOnce';
import { failureBody } from '#/api/rest/failureBody';
import { formError, handleError, type Failure } from '#/api/rest/handleError';
import { createReceiptMLApi, updateReceiptImageMLApi } from '#/api/rest/imageServices';
import { lookInTime } from '#/api/rest/lookInTime';
import { readRefusal } from '#/api/rest/readRefusal';
import { request } from '#/api/rest/request';
import { requestAndLook } from '#/api/rest/requestAndLook';
import type { UploadForm } from '#/api/rest/sendForm';
import { isSince } from '#/api/rest/shownEffects';
import { isStaging } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { notSentText } from '#/core/appNotification/notSentText';
import { isVerdict } from '#/core/data/isVerdict';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import type { Reject } from '#/core/store/fetchState';
import type { ExtraInfo } from '#/core/store/requestActions';
import { cleanJSONFromSpecialSymbols } from '#/core/text/cleanJSONFromSpecialSymbols';
import { selectUserRedeemMLTries } from '#/features/coupons/redeemsSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import messages, { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { PENDING_FEED } from './receiptFeeds';
import { ReceiptsActions, type ReceiptPhotoFile, type SentReceipt } from './receiptsSlice';

/** From this attempt on a refusal is final. */
const LAST_ATTEMPT = 3;

const fileOf = ({ uri, isPdf }: ReceiptPhotoFile): UploadForm['file'] => ({
  name: `receipt_${cleanJSONFromSpecialSymbols(uri.slice(uri.lastIndexOf('/') + 1))}`,
  type: isPdf ? 'application/pdf' : 'image/jpeg',
  uri,
});

type Attempt = {
  endpoint: EndpointHandler<Answer<unknown>>;
  params?: RequestData;
  photo: ReceiptPhotoFile;
  form: UploadForm;
  event: AnalyticsEvent;
  /** What the event says of the receipt. */
  facts: object;
  /** For an upload that the service has not judged. */
  failAction: (error?: unknown) => Action;
  reject?: Reject;
  /** Those of a new receipt, which is looked for after silence. */
  couponsIds?: string[];
};

/** The service's answer if it has looked at the file and doesn't take it. */
const verdictOf = (failure: Failure) => (isVerdict(failure.status ?? 0) ? failureBody(failure) : undefined);

const refusal = (error: string, errorExtra?: ExtraInfo, errorCode?: string) =>
  formError({ errorStr: error, errorExtra, errorCode });

function* tellVerdict({ error, error_code, extra_info }: ApiEnvelope, tries: number, reject?: Reject) {
  yield* put(RedeemsActions.setUserRedeemMLTries(tries + 1));
  // The explanation speaks of another try.
  const extraInfo = tries < LAST_ATTEMPT ? (extra_info as ExtraInfo | undefined) : undefined;
  const message = error && error !== error_code ? error : notSentText();
  yield* put(ReceiptsActions.createReceiptError(message, extraInfo));
  reject?.(refusal(message, extraInfo, error_code));
}

/** The service's time when it last told of a receipt: what is dated up to then is no later one. */
let lastTold = 0;

/** A receipt whose answer got lost has arrived when it is among those under review. */
function* findUnderReview(couponsIds: string[], since: number) {
  const { result, serverDateTime } = yield* request(getUserReceipts, { status: 'PENDING', limit: 1000 });
  const wanted = [...couponsIds].sort().join();
  const isThere = result.some(({ data: { vouchers } }) => {
    const claims = vouchers.map(({ voucher }) => voucher.data);
    const ids = claims.map(({ voucher_type_id }) => voucher_type_id);
    const dates = claims.map(({ redeem_date }) => toDate(redeem_date).getTime());
    return ids.sort().join() === wanted && dates.every((date) => date > lastTold && isSince(date, since));
  });
  return isThere ? { serverDateTime } : undefined;
}

/** Whether the service has taken the file. Every other outcome is told. */
function* attemptUpload({
  endpoint,
  params = {},
  photo,
  form,
  event,
  facts,
  failAction,
  reject,
  couponsIds = [],
}: Attempt) {
  const report = (payload: object) => void AnalyticsService.sendEvent(event, payload);
  const tries = yield* select(selectUserRedeemMLTries());
  const deviceUID = cleanJSONFromSpecialSymbols(deviceInfo.deviceUID);
  const fields = { deviceUID, ...form.fields };
  const ofAttempt = { user_ml_tries: String(tries) };
  try {
    const upload = { ...form, file: fileOf(photo), fields, ofAttempt };
    const look = ({ since }: { since: number }) => findUnderReview(couponsIds, since);
    const { serverDateTime } = yield* requestAndLook(endpoint, params, look, upload);
    if (serverDateTime) lastTold = toDate(serverDateTime).getTime();
  } catch (err) {
    const verdict = verdictOf(err as Failure);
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
        reject?.(message || isServiceDown ? error : refusal(notSentText()));
      },
      fallbackMessage: messages.app.receiptForm.EDIT.notifications.imageUpdateFail,
      extraInfo: { module: 'attemptUpload' },
    });
    const { isUnconfirmed, key = '', since = 0 } = err as Failure;
    if (isUnconfirmed && couponsIds.length) yield* put(ReceiptsActions.followReceipt({ couponsIds, key, since }));
    report({ status: 'fail', error: err });
    return false;
  }
  report({ status: 'success', userRedeemMLTries: tries, ...facts });
  yield* put(RedeemsActions.setUserRedeemMLTries(1));
  return true;
}

export function* createReceiptSaga({ data, resolve, reject }: ReturnType<typeof ReceiptsActions.createReceipt>) {
  const { couponsIds, photo, comment } = data;
  const isTaken = yield* attemptUpload({
    endpoint: createReceipt,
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
    couponsIds,
  });
  if (!isTaken) return;
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CASHBACK_RECEIPT_SUBMITTED, { couponsIds });
  yield* put(ReceiptsActions.createReceiptSuccess(couponsIds));
  resolve?.(undefined);
}

const { setIsOnline } = AppActions;
const { getIsDataSuccess } = ISActions;

/** Who is asked to check looks at the history, which may show it. */
const isWorthALook = ({ type, key }: Action & { key?: string }) =>
  type === setIsOnline.type || (type === getIsDataSuccess.type && key === PENDING_FEED);

function* untilUnderReview({ couponsIds, since }: SentReceipt) {
  for (;;) {
    yield* take(isWorthALook);
    const sight = yield* lookInTime(() => findUnderReview(couponsIds, since));
    if (sight) return sight;
  }
}

/** Of a receipt that went with the network. Its coupons would wait in the cart, to be paid for again. */
export function* followReceipt({ data }: ReturnType<typeof ReceiptsActions.followReceipt>) {
  const { found } = yield* race({
    found: call(untilUnderReview, data),
    another: take(ReceiptsActions.createReceipt.type),
  });
  if (!found) return;
  lastTold = toDate(found.serverDateTime).getTime();
  settle(data.key);
  yield* put(ReceiptsActions.createReceiptSuccess(data.couponsIds));
  const message = formatMessage(messages.app.cashback.cashOnWay);
  yield* put(AppNotificationActions.addNotification({ message, icon: 'check', type: 'success' }));
}

export function* updateReceiptImageSaga(action: ReturnType<typeof ReceiptsActions.updateReceiptImage>) {
  const { photo, receiptId } = action.data;
  const isTaken = yield* attemptUpload({
    endpoint: updateReceiptImage,
    params: { receiptId },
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

import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import { createReceipt } from '#/api/rest/endpoints';
import { handleError, type Failure } from '#/api/rest/handleError';
import { createReceiptMLApi, updateReceiptImageMLApi } from '#/api/rest/imageServices';
import { sendUpload, type Upload } from '#/api/rest/sendUpload';
import { isStaging } from '#/core/app/appSelectors';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { notSentText } from '#/core/appNotification/tellNotSent';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { RECEIPT_FORM_CREATE, RECEIPT_PREVIEW } from '#/core/routes';
import type { Reject } from '#/core/store/fetchState';
import { cleanJSONFromSpecialSymbols } from '#/core/text/cleanJSONFromSpecialSymbols';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { selectUserRedeemMLTries } from '#/features/coupons/redeemsSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { loadReceipts, PENDING_FEED } from './receiptFeeds';
import { selectReceiptErrorExtraInfo } from './receiptsSelectors';
import { ReceiptsActions, type ReceiptPhotoFile } from './receiptsSlice';

/** From this attempt on a refusal is final, and the caller is told. */
const LAST_ATTEMPT = 3;

const fileOf = ({ uri, isPdf }: ReceiptPhotoFile): Upload['file'] => ({
  name: `receipt_${cleanJSONFromSpecialSymbols(uri.slice(uri.lastIndexOf('/') + 1))}`,
  type: isPdf ? 'application/pdf' : 'image/jpeg',
  uri,
});

type Attempt = {
  photo: ReceiptPhotoFile;
  target: () => Pick<Upload, 'address' | 'method' | 'headers' | 'fields'>;
  event: AnalyticsEvent;
  /** What the event says of the receipt. */
  facts: object;
  /** For an upload that got no answer. */
  failAction: (error: string) => Action;
  reject?: Reject;
};

function* upload({ photo, target }: Attempt, tries: number) {
  const { fields, ...own } = target();
  const deviceUID = cleanJSONFromSpecialSymbols(deviceInfo.deviceUID);
  return yield* sendUpload({
    ...own,
    endpoint: createReceipt,
    file: fileOf(photo),
    fields: { deviceUID, ...fields, user_ml_tries: String(tries) },
    ignoresStatus: true,
  });
}

/** Gives the answer if the service has taken the file, and tells of every other outcome itself. */
function* attemptUpload(attempt: Attempt) {
  const { event, facts, failAction, reject } = attempt;
  const report = (payload: object) => void AnalyticsService.sendEvent(event, { ...payload });
  const tries = yield* select(selectUserRedeemMLTries());
  let answer;
  try {
    answer = yield* upload(attempt, tries);
  } catch (error) {
    // Without a renewal every further attempt would fail too.
    if ((error as Failure).status === 401) yield* call(handleError, { err: error });
    yield* put(failAction(notSentText()));
    reject?.(error);
    report({ status: 'fail', error });
    return undefined;
  }

  if (answer.success === true) {
    report({ status: 'success', userRedeemMLTries: tries, ...facts });
    yield* put(RedeemsActions.setUserRedeemMLTries(1));
    return answer;
  }

  const error = answer.error || notSentText();
  yield* put(RedeemsActions.setUserRedeemMLTries(tries + 1));
  if (tries < LAST_ATTEMPT) {
    yield* put(ReceiptsActions.createReceiptError(error, answer.extra_info ?? undefined));
  } else {
    yield* put(ReceiptsActions.createReceiptFail(error));
    reject?.(error);
  }
  report({ status: 'fail', userRedeemMLTries: tries, ...facts, error: answer.error });
  return undefined;
}

/** The two screens that send a receipt tell of its failure. A user who has left them would take it for handed in. */
function* tellWhoHasLeft() {
  const route = selectActiveRouteName()();
  if (route === RECEIPT_PREVIEW || route === RECEIPT_FORM_CREATE) return;
  const message = (yield* select(selectReceiptErrorExtraInfo()))?.title || notSentText();
  yield* put(AppNotificationActions.addNotification({ message, icon: 'warning', type: 'error' }));
}

export function* createReceiptSaga({ data, resolve, reject }: ReturnType<typeof ReceiptsActions.createReceipt>) {
  const { couponsIds, photo, comment } = data;
  const headers = (yield* select(isStaging())) ? { 'developer-mode': 'true' } : undefined;
  const fields = { comment, vouchers: JSON.stringify(couponsIds) };
  const answer = yield* attemptUpload({
    photo,
    target: () => ({ method: 'POST', address: createReceiptMLApi(), headers, fields }),
    event: ANALYTICS_EVENTS.RECEIPT_PROCESSING_STATUS,
    facts: { couponsIds },
    failAction: ReceiptsActions.createReceiptFail,
    reject,
  });
  if (!answer) return yield* tellWhoHasLeft();
  yield* put(ReceiptsActions.createReceiptSuccess());
  yield* put(BalanceActions.refresh());
  resolve?.(answer);
}

export function* updateReceiptImageSaga(action: ReturnType<typeof ReceiptsActions.updateReceiptImage>) {
  const { photo, receiptId } = action.data;
  const answer = yield* attemptUpload({
    photo,
    target: () => ({ method: 'PATCH', address: updateReceiptImageMLApi(receiptId) }),
    event: ANALYTICS_EVENTS.REVIEWED_RECEIPT_PROCESSING_STATUS,
    facts: { receiptId },
    failAction: ReceiptsActions.updateReceiptImageFail,
    reject: action.reject,
  });
  if (!answer) return;
  yield* put(ReceiptsActions.updateReceiptImageSuccess());
  action.resolve?.(answer);
  yield* put(loadReceipts(PENDING_FEED));
  yield* put(ISActions.loadMoreNoItemsIs(PENDING_FEED));
  yield* put(BalanceActions.refresh());
}

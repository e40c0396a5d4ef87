import { put, select } from 'typed-redux-saga';
import type { RequestData } from '#/api/rest/Api';
import { commentReceipt, deleteReceipt, deleteVouchersReceipt, getVouchersReceipts } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { USER_RECEIPTS_STATUSES } from '#/core/constants';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { every, inTurn, latest } from '#/core/workflow/watch';
import { lostReceiptWatchers } from './lostReceipts';
import { checkAllVouchersPhotoApproved, PENDING_FEED, selectReceiptsOf, USED_FEED } from './receiptFeeds';
import { ReceiptsActions } from './receiptsSlice';
import { createReceiptSaga, updateReceiptImageSaga } from './uploadWorkflows';

function* dropFromPending(_result: unknown, { receiptId }: RequestData = {}) {
  yield* put(ISActions.filterItemsIs(PENDING_FEED, ({ _id }) => _id !== receiptId));
}

/** A receipt that is left with nothing to wait for moves to the used ones. */
function* dropCoupons(_result: unknown, { receiptId, vouchers: removed }: RequestData = {}) {
  const pending = yield* select(selectReceiptsOf(PENDING_FEED));
  const receipt = pending.find(({ _id }) => _id === receiptId);
  if (!receipt || !Array.isArray(removed)) return;

  const vouchers = receipt.data.vouchers.filter(({ voucher }) => !removed.includes(voucher._id));
  const rest = { ...receipt, data: { ...receipt.data, vouchers } };
  const isComplete = checkAllVouchersPhotoApproved(rest);
  if (isComplete) {
    const status = { ...rest.data.status, status: USER_RECEIPTS_STATUSES.APPROVED };
    yield* put(ISActions.injectDataIs(USED_FEED, [{ ...rest, data: { ...rest.data, status } }]));
  }
  const inItsPlace = isComplete ? [] : [rest];
  yield* put(ISActions.setItemsIs(PENDING_FEED, () => pending.flatMap((one) => (one === receipt ? inItsPlace : one))));
}

const getVouchersReceiptsSaga = requestSaga(ReceiptsActions, 'getVouchersReceipts', getVouchersReceipts, {
  isReloaded: true,
});

const commentReceiptSaga = requestSaga(ReceiptsActions, 'commentReceipt', commentReceipt);

const deleteReceiptSaga = requestSaga(ReceiptsActions, 'deleteReceipt', deleteReceipt, {
  successSaga: dropFromPending,
});

const deleteVouchersReceiptSaga = requestSaga(ReceiptsActions, 'deleteVouchersReceipt', deleteVouchersReceipt, {
  successSaga: dropCoupons,
});

export const receiptWatchers = () => [
  latest(ReceiptsActions.getVouchersReceipts, getVouchersReceiptsSaga),
  // A receipt costs Coins, and no file may be sent twice.
  inTurn(ReceiptsActions.createReceipt, createReceiptSaga),
  inTurn(ReceiptsActions.updateReceiptImage, updateReceiptImageSaga),
  // Each answer changes the feeds, also when another receipt's request has followed.
  every(ReceiptsActions.deleteReceipt, deleteReceiptSaga),
  every(ReceiptsActions.deleteVouchersReceipt, deleteVouchersReceiptSaga),
  inTurn(ReceiptsActions.commentReceipt, commentReceiptSaga),
  ...lostReceiptWatchers(),
];
export default receiptWatchers;

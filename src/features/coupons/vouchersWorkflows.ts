import { call, put, select } from 'typed-redux-saga';
import { acceptedResult } from '#/api/rest/acceptedResult';
import { getVouchers, getVoucherShareURL, rollbackShareUrl, validateVoucher } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { latest, leading } from '#/core/workflow/watch';
import { spendCoins } from './spendCoins';
import { isInProgress, selectEtag } from './vouchersSelectors';
import { VouchersActions } from './vouchersSlice';

const getVouchersSaga = endpointSagaCreator({
  endpoint: getVouchers,
  extractResult: acceptedResult,
  success: VouchersActions.getVouchersSuccess,
  fail: VouchersActions.getVouchersFail,
  error: VouchersActions.getVouchersError,
  reloadAction: VouchersActions.getVouchersData,
});

function* getShareUrlSaga({ data, resolve, reject }: ReturnType<typeof VouchersActions.getVoucherShareUrl>) {
  const answer = yield* spendCoins(() => getVoucherShareURL({ ...data }), {
    failAction: VouchersActions.getVoucherShareUrlFail,
    errorAction: VouchersActions.getVoucherShareUrlError,
    reject,
    extraInfo: { module: 'getShareUrlSaga' },
  });
  if (!answer) return;
  yield* put(VouchersActions.getVoucherShareUrlSuccess(answer));
  resolve?.(answer.data, data);
}

const rollbackShareUrlSaga = endpointSagaCreator({
  endpoint: rollbackShareUrl,
  extractResult: acceptedResult,
  success: VouchersActions.rollbackShareUrlSuccess,
  fail: VouchersActions.rollbackShareUrlFail,
  error: VouchersActions.rollbackShareUrlError,
});

const validateVoucherSaga = endpointSagaCreator({
  endpoint: validateVoucher,
  extractResult: acceptedResult,
  success: VouchersActions.validateVoucherSuccess,
  fail: VouchersActions.validateVoucherFail,
  error: VouchersActions.validateVoucherError,
});

export function* getVouchersList() {
  yield* put(VouchersActions.getVouchers({ etag: yield* select(selectEtag()) }));
}

export function* getVoucherData({ data }: ReturnType<typeof VouchersActions.getVouchersData>) {
  if (yield* select(isInProgress())) return;
  if (data?.isRemoveEtag) yield* put(VouchersActions.getVouchers());
  else yield* call(getVouchersList);
}

export const voucherWatchers = () => [
  latest(VouchersActions.getVouchers, getVouchersSaga),
  latest(VouchersActions.getVouchersData, getVoucherData),
  latest(VouchersActions.validateVoucher, validateVoucherSaga),
  // A link to share costs Coins, and taking it back returns them.
  leading(VouchersActions.getVoucherShareUrl, getShareUrlSaga),
  leading(VouchersActions.rollbackShareUrl, rollbackShareUrlSaga),
];
export default voucherWatchers;

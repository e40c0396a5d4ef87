import { call, put, select } from 'typed-redux-saga';
import type { ShareLink } from '#/api/records/voucher';
import type { RequestData } from '#/api/rest/Api';
import {
  getVouchers,
  getVoucherShareURL,
  redeemVoucher,
  rollbackShareUrl,
  validateVoucher,
} from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { AppActions } from '#/core/app/appSlice';
import { every, inTurn, latest } from '#/core/workflow/watch';
import messages from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { offerLink } from './couponCode';
import { isInProgress, selectEtag, selectVouchers } from './vouchersSelectors';
import { VouchersActions } from './vouchersSlice';

const getVouchersSaga = requestSaga(VouchersActions, 'getVouchers', getVouchers, { isReloaded: true });

/** The link stands behind the address of the partner's offer, if there is one. */
function* keepLink({ url, voucher_id: voucherId = '-' }: ShareLink, data?: RequestData) {
  const voucher = (yield* select(selectVouchers())).find(({ id }) => id === data?.voucher_type_id);
  if (!voucher) return;
  const { id, couponButtonUrl } = voucher;
  if (url) yield* put(VouchersActions.keepSharedUrl(id, couponButtonUrl ? offerLink(couponButtonUrl, url) : url));
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.VOUCHERS_REDEEM_SUCCESS, {
    redeemData: { share: true, redeemDate: new Date(), voucherId },
    voucherData: { ...voucher, voucher_type_id: id },
  });
}

const getShareUrlSaga = requestSaga(VouchersActions, 'getVoucherShareUrl', getVoucherShareURL, {
  unconfirmedMessage: messages.app.form.error.transactionUnconfirmed,
  successSaga: keepLink,
});

const rollbackShareUrlSaga = requestSaga(VouchersActions, 'rollbackShareUrl', rollbackShareUrl);

const validateVoucherSaga = requestSaga(VouchersActions, 'validateVoucher', validateVoucher);

/** The last one may be gone, or the Coins spent on another phone: after a "no" this one knows too little. */
export function* refreshAfterRefusal() {
  yield* put(AppActions.refetch(redeemVoucher.endpointInfo.changes ?? []));
}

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
  every(VouchersActions.validateVoucherFail, refreshAfterRefusal),
  // A link to share costs Coins, and taking it back returns them.
  inTurn(VouchersActions.getVoucherShareUrl, getShareUrlSaga),
  inTurn(VouchersActions.rollbackShareUrl, rollbackShareUrlSaga),
];
export default voucherWatchers;

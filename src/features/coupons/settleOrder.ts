import { settleAll } from '#/api/lostAnswers/outcome/sentBefore';
import type { Redeem } from '#/api/records/redeem';

/** Who has had a coupon and takes it again means a new one, also if the first one's answer got lost. */
export function settleOrder({ share, voucherId, redeemDate }: Redeem) {
  const order = share ? 'getVoucherShareURL' : 'redeemVoucher';
  // Services may tell whole seconds only.
  settleAll(order, { voucher_type_id: voucherId }, redeemDate.getTime() + 1000);
}

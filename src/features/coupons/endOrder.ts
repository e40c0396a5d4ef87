import type { Redeem } from '#/api/records/redeem';
import { settleUntil } from '#/api/lostAnswers/doOnce';

/** Who has had a coupon and takes it again means a new one, also if the first one's answer got lost. */
export function endOrder({ share, voucherId, redeemDate }: Redeem) {
  const order = share ? 'getVoucherShareURL' : 'redeemVoucher';
  // Services may tell whole seconds only.
  settleUntil(redeemDate.getTime() + 1000, order, { voucher_type_id: voucherId });
}

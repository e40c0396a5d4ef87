import { contentOf } from '#/api/rest/Api';
import type { Redeem } from '#/api/records/redeem';
import { settleUntil } from '#/api/rest/doOnce';
import { getVoucherShareURL, redeemVoucher } from '#/api/rest/endpoints';

/** Who has had a coupon and takes it again means a new one, also if the first one's answer got lost. */
export function endOrder({ share, voucherId, redeemDate }: Redeem) {
  const { name, once } = (share ? getVoucherShareURL : redeemVoucher).endpointInfo;
  const content = contentOf({ voucher_type_id: voucherId }, once as string[]);
  // Services may tell whole seconds only.
  settleUntil(redeemDate.getTime() + 1000, [name], content);
}

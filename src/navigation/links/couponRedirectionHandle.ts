import { call, put, select } from 'typed-redux-saga';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN, StoreTabIndex, VOUCHER } from '#/core/routes';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { BrandsActions, RedeemsActions, selectVoucherById, VouchersActions } from '../comingFeatures';
import { waitForOutcome } from './waitForOutcome';

type Request = { voucherId?: string; mode: string };

/** Opens one coupon, for which the lists of coupons and brands are fetched anew; without an id the coupons' tab. */
export function* couponRedirectionHandle({ voucherId, mode }: Request) {
  if (!voucherId) {
    navigateAnotherStackWithParams(BALANCE, BALANCE_MAIN, { setActiveTab: StoreTabIndex.COUPONS });
    return;
  }
  yield* put(VouchersActions.getVouchersData());
  yield* put(BrandsActions.getBrandsData());
  yield* put(RedeemsActions.getNextPossibleRedeems());
  if (!(yield* call(waitForOutcome, VouchersActions.getVouchers.type, BrandsActions.getBrands.type))) return;

  const voucher = yield* select(selectVoucherById(voucherId, mode));
  if (!voucher) return;
  const { id, brand_id: brandId, title: voucherName, couponMethod, type_interval } = voucher;
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_VOUCHERS_VOUCHER, {
    id,
    brandId,
    voucherName,
    couponMethod,
    type_interval,
    origin: 'deeplink',
  });
  navigateAnotherStackWithParams(BALANCE, VOUCHER, { id, mode });
}

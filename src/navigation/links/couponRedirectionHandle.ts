import { call, put, select } from 'typed-redux-saga';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN, VOUCHER } from '#/core/routes';
import { StoreTabIndex } from '#/core/routeTabs';
import { outcomesOf } from '#/core/store/requestActions';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { selectVoucherById } from '#/features/coupons/couponListSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { waitForOutcome } from './waitForOutcome';

type Request = { voucherId?: string; mode: string };

/**
 * Opens one coupon, for which the lists of coupons and brands are fetched anew; without an id the coupons' tab. Of a list
 * that is long in coming, or can't be fetched, the coupon's page tells.
 */
export function* couponRedirectionHandle({ voucherId, mode }: Request) {
  if (!voucherId) {
    navigateAnotherStackWithParams(BALANCE, BALANCE_MAIN, { setActiveTab: StoreTabIndex.COUPONS });
    return;
  }
  yield* put(VouchersActions.getVouchersData());
  yield* put(BrandsActions.getBrandsData());
  yield* put(RedeemsActions.getNextPossibleRedeems());
  const outcomes = yield* call(
    waitForOutcome,
    outcomesOf(VouchersActions, 'getVouchers'),
    outcomesOf(BrandsActions, 'getBrands'),
  );
  if (!outcomes) return;

  const voucher = yield* select(selectVoucherById(voucherId, mode));
  if (!voucher) {
    const hasEnded = outcomes.some(({ type }) => type === VouchersActions.getVouchersSuccess.type);
    if (!hasEnded) navigateAnotherStackWithParams(BALANCE, VOUCHER, { id: voucherId, mode });
    return;
  }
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

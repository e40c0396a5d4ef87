import { useDispatch } from 'react-redux';
import { useKeptList } from '#/core/components/useKept';
import { couponOpenSource, VOUCHER_SCREEN_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { StoreTabIndex, VOUCHER } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectBrands } from '#/features/brands/brandsSelectors';
import { useBrandImpressions } from '#/features/brands/useBrandImpressions';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { getImageBrandLogo, type ListedVoucher } from '#/features/coupons/availability';
import { cashbackStatus } from '#/features/coupons/cardStatus';
import { CouponCard } from '#/features/coupons/components/CouponCard';
import { couponInRow, HighlightRow } from '#/features/coupons/components/HighlightRow';
import { couponImpression, reportCouponPress } from '#/features/coupons/couponEvents';
import { selectActiveVouchers } from '#/features/coupons/couponListSelectors';
import {
  selectNextPossibleRedeemsReceipts,
  selectNextPossibleRedeemsReceiptsInProgress,
} from '#/features/coupons/redeemsSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import messages, { useText } from '#/i18n/messages';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';
import { useListBeforeFirstScan, useMapOnce } from './highlightLoads';

const { tabs } = messages.app.rewards;

export function CashbackHighlight({ isShow, onViewAllPress }: HighlightProps) {
  const text = useText();
  const coupons = useKeptList(useSelect(selectActiveVouchers));
  const impressions = useBrandImpressions<ListedVoucher>(60, couponImpression('rewardsCashbackList', 'cashback'));
  const map = useSelect(selectNextPossibleRedeemsReceipts);
  const isMapLoading = useSelect(selectNextPossibleRedeemsReceiptsInProgress);
  useMapOnce(map, isMapLoading, RedeemsActions.getNextPossibleRedeemsReceipts);
  useListBeforeFirstScan(ReceiptsActions.getVouchersReceipts);
  return (
    <HighlightCardBaseComponent
      icon="receipt"
      title={text(tabs.exploreTab.cashback.title)}
      shortTitle={text(tabs.cashback.title)}
      isShow={isShow && coupons.length > 0}
      viewAllAction={() => onViewAllPress(StoreTabIndex.CASHBACK)}
    >
      <HighlightRow
        {...impressions}
        data={coupons}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <CashbackCard coupon={item} />}
      />
    </HighlightCardBaseComponent>
  );
}

function CashbackCard({ coupon }: { coupon: ListedVoucher }) {
  const dispatch = useDispatch();
  const { brandName, brandImage } = getImageBrandLogo(coupon, useSelect(selectBrands));

  async function open() {
    const { isDisabled } = coupon.customVoucherData;
    dispatch(RedeemsActions.setUserRedeemMLTries(1));
    await reportCouponPress(coupon, { source: couponOpenSource.rewardsScreen, brand_name: brandName });
    navigate(VOUCHER, { id: coupon.id, mode: VOUCHER_SCREEN_MODES.RECEIPT, cartInputEnabled: true, isDisabled });
  }

  return (
    <CouponCard
      {...cashbackStatus(coupon)}
      image={{ uri: coupon.imageMain?.source }}
      imageBrandLogo={brandImage}
      textTitle={coupon.title}
      voucherData={coupon}
      tab={StoreTabIndex.EXPLORE}
      styleWrapper={couponInRow}
      onPress={open}
    />
  );
}

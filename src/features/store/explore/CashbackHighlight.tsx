import { useKeptList } from '#/core/components/useKeptList';
import { couponOpenSource } from '#/core/constants';
import { StoreTabIndex } from '#/core/routeTabs';
import { useSelect } from '#/core/store/useSelect';
import { useBrandImpressions } from '#/features/brands/useBrandImpressions';
import { CashbackCard } from '#/features/cashback/components/CashbackCard';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import type { ListedVoucher } from '#/features/coupons/availability';
import { couponInRow, HighlightRow } from '#/features/coupons/components/HighlightRow';
import { couponImpression } from '#/features/coupons/couponEvents';
import { selectActiveVouchers } from '#/features/coupons/couponListSelectors';
import { useCashbacks } from '#/features/coupons/useCouponLists';
import messages, { useText } from '#/i18n/messages';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';
import { useListBeforeFirstScan } from './highlightLoads';

const { tabs } = messages.app.rewards;

export function CashbackHighlight({ onViewAllPress, ...standing }: HighlightProps) {
  const text = useText();
  const coupons = useKeptList(useSelect(selectActiveVouchers));
  const impressions = useBrandImpressions<ListedVoucher>(60, couponImpression('rewardsCashbackList', 'cashback'));
  useCashbacks({ isOn: standing.isShow });
  useListBeforeFirstScan(ReceiptsActions.getVouchersReceipts);
  return (
    <HighlightCardBaseComponent
      {...standing}
      icon="receipt"
      title={text(tabs.exploreTab.cashback.title)}
      shortTitle={text(tabs.cashback.title)}
      isFilled={coupons.length > 0}
      viewAllAction={() => onViewAllPress(StoreTabIndex.CASHBACK)}
    >
      <HighlightRow
        {...impressions}
        data={coupons}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <CashbackCard
            coupon={item}
            source={couponOpenSource.rewardsScreen}
            tab={StoreTabIndex.EXPLORE}
            styleWrapper={couponInRow}
          />
        )}
      />
    </HighlightCardBaseComponent>
  );
}

import { StoreTabIndex } from '#/core/routeTabs';
import { useSelect } from '#/core/store/useSelect';
import { VouchersList } from '#/features/coupons/components/VouchersList';
import { selectIsVouchersHighlightShow } from '#/features/coupons/couponListSelectors';
import { useVouchers } from '#/features/coupons/useCouponLists';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import messages, { useText } from '#/i18n/messages';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';
import { useListBeforeFirstScan } from './highlightLoads';

const { tabs } = messages.app.rewards;

const getWholeList = () => VouchersActions.getVouchersData({ isRemoveEtag: true });

export function CouponHighlight({ onViewAllPress, ...standing }: HighlightProps) {
  const text = useText();
  const hasCoupons = useSelect(selectIsVouchersHighlightShow);
  useVouchers({ isOn: standing.isShow });
  useListBeforeFirstScan(getWholeList);
  return (
    <HighlightCardBaseComponent
      {...standing}
      icon="coupon"
      title={text(tabs.exploreTab.coupons.title)}
      shortTitle={text(tabs.coupons.title)}
      isFilled={hasCoupons}
      viewAllAction={() => onViewAllPress(StoreTabIndex.COUPONS)}
    >
      <VouchersList isHighlightView />
    </HighlightCardBaseComponent>
  );
}

import { StoreTabIndex } from '#/core/routeTabs';
import { useSelect } from '#/core/store/useSelect';
import { VouchersList } from '#/features/coupons/components/VouchersList';
import { selectIsVouchersHighlightShow } from '#/features/coupons/couponListSelectors';
import { selectNextPossibleRedeems, selectNextPossibleRedeemsInProgress } from '#/features/coupons/redeemsSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import messages, { useText } from '#/i18n/messages';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';
import { useListBeforeFirstScan, useMapOnce } from './highlightLoads';

const { tabs } = messages.app.rewards;

const getWholeList = () => VouchersActions.getVouchersData({ isRemoveEtag: true });

export function CouponHighlight({ onViewAllPress, ...standing }: HighlightProps) {
  const text = useText();
  const hasCoupons = useSelect(selectIsVouchersHighlightShow);
  const map = useSelect(selectNextPossibleRedeems);
  useMapOnce(map, useSelect(selectNextPossibleRedeemsInProgress), RedeemsActions.getNextPossibleRedeems);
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

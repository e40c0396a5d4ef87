import { StoreTabIndex } from '#/core/routeTabs';
import { useSelect } from '#/core/store/useSelect';
import { MoneyVouchers } from '#/features/coupons/components/MoneyVouchers';
import { selectIsMoneyVouchersHighlightShow } from '#/features/coupons/couponListSelectors';
import { useMoneyVouchers } from '#/features/coupons/useCouponLists';
import messages, { useText } from '#/i18n/messages';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';

const { tabs } = messages.app.rewards;

export function MoneyVoucherHighlight({ onViewAllPress, ...standing }: HighlightProps) {
  const text = useText();
  const hasVouchers = useSelect(selectIsMoneyVouchersHighlightShow);

  useMoneyVouchers({ isOn: standing.isShow, eachVisit: true });

  return (
    <HighlightCardBaseComponent
      {...standing}
      icon="money"
      title={text(tabs.exploreTab.money.title)}
      shortTitle={text(tabs.money.title)}
      isFilled={hasVouchers}
      viewAllAction={() => onViewAllPress(StoreTabIndex.MONEY)}
    >
      <MoneyVouchers isHighLight />
    </HighlightCardBaseComponent>
  );
}

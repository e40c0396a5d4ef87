import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { StoreTabIndex } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { MoneyVouchers } from '#/features/coupons/components/MoneyVouchers';
import { selectIsMoneyVouchersHighlightShow } from '#/features/coupons/couponListSelectors';
import { MoneyVouchersActions } from '#/features/coupons/moneyVouchersSlice';
import messages, { useText } from '#/i18n/messages';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';

const { tabs } = messages.app.rewards;

export function MoneyVoucherHighlight({ isShow, onViewAllPress }: HighlightProps) {
  const dispatch = useDispatch();
  const text = useText();
  const hasVouchers = useSelect(selectIsMoneyVouchersHighlightShow);

  useOnMount(() => {
    if (!isShow) return;
    dispatch(MoneyVouchersActions.getMoneyVouchersData());
    dispatch(MoneyVouchersActions.getMoneyVouchersValidation());
  });

  return (
    <HighlightCardBaseComponent
      icon="money"
      title={text(tabs.exploreTab.money.title)}
      shortTitle={text(tabs.money.title)}
      isShow={isShow && hasVouchers}
      viewAllAction={() => onViewAllPress(StoreTabIndex.MONEY)}
    >
      <MoneyVouchers isHighLight />
    </HighlightCardBaseComponent>
  );
}

import type { StyleProp, ViewStyle } from 'react-native';
import { CARD_TYPE, VOUCHER_SCREEN_MODES } from '#/core/constants';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { navigate } from '#/core/navigation/navigationService';
import { VOUCHER } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectIsPossibleRedeem, selectUserExchangeRate } from '#/core/user/userSelectors';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import type { ListedVoucher } from '../availability';
import { moneyVoucherStatus } from '../cardStatus';
import { reportCouponPress } from '../couponEvents';
import { HighlightCard } from './HighlightCard';

export const createCouponPressHandler = (voucher: ListedVoucher, isDisabled: boolean) => async () => {
  await reportCouponPress(voucher);
  navigate(VOUCHER, { id: voucher.id, mode: VOUCHER_SCREEN_MODES.MONEY_VOUCHER, isDisabled });
};

/** What a money voucher pays, in the user's money. */
export function MoneyVoucherCard({ voucher, style }: { voucher: ListedVoucher; style?: StyleProp<ViewStyle> }) {
  const rate = useSelect(selectUserExchangeRate);
  const currency = useSelect(selectCurrencySymbol);
  const status = moneyVoucherStatus(voucher, useSelect(selectIsPossibleRedeem));
  const money = ExchangeCurrencyHelper.baseCurrencyToMoney(voucher.cashback?.cash, rate, true);
  return (
    <HighlightCard
      {...status}
      cardType={CARD_TYPE.MONEY_VOUCHER}
      image={immutablePicture(voucher.imageMain?.source)}
      aspectRatio={167 / 120}
      textTitle={ExchangeCurrencyHelper.currencyMarkFormat(money, currency) || voucher.title}
      styleWrapper={style}
      onPress={createCouponPressHandler(voucher, Boolean(status.disabled))}
    />
  );
}

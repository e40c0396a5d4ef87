import type { RootState } from '#/app/reducers';
import type { AppNotice } from '#/core/appNotification/appNotificationSlice';
import { transactionTypes } from '#/core/constants';
import { getSinglePluralLocale } from '#/core/locale/getSinglePluralLocale';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import messages, { formatMessage, type TextDescriptor } from '#/i18n/messages';
import { paymentFingerprint, type PaymentValue } from './paymentFingerprint';

const { donation, redeem, redeemMoneyVoucher, transfer } = messages.app.history.elements;
const { single, multiple: plural } = messages.app.commons.values.points;

/** As the history calls them. */
const KINDS: Record<string, { label: TextDescriptor } | undefined> = {
  [transactionTypes.TRANSFERS]: transfer,
  [transactionTypes.DONATIONS]: donation,
  [transactionTypes.DONATION_CAMPAIGN]: donation,
  [transactionTypes.REDEEMS]: redeem,
  [transactionTypes.REDEEMS_TRUSTLY]: redeem,
  [transactionTypes.REDEEMS_PAYPAL]: redeem,
  [transactionTypes.MONEY_VOUCHER]: redeemMoneyVoucher,
};

/** For a user who is elsewhere by now. Names the payment, and leads to where it can be seen. */
export function paidNotice(payment: PaymentValue, state: RootState): AppNotice {
  const { type, points = 0, cash = 0 } = payment;
  const coins = Math.abs(Number(points));
  const money = ExchangeCurrencyHelper.baseCurrencyToMoney(Math.abs(cash), selectUserExchangeRate()(state), true);
  const amount = coins
    ? `${coins} ${getSinglePluralLocale({ value: coins, single, plural })}`
    : ExchangeCurrencyHelper.currancyFormatting(money, selectCurrencySymbol()(state));
  return {
    title: [formatMessage(KINDS[type]?.label), amount].filter(Boolean).join(', '),
    message: formatMessage(messages.app.transactions.paid),
    icon: 'check',
    type: paymentFingerprint(payment),
    link: 'history',
  };
}

import type { RootState } from '#/app/reducers';
import type { AppNotice } from '#/core/appNotification/appNotificationSlice';
import { transactionTypes } from '#/core/constants';
import { lookupTable } from '#/core/data/lookupTable';
import { getSinglePluralLocale } from '#/core/locale/getSinglePluralLocale';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import messages, { formatMessage, type TextDescriptor } from '#/i18n/messages';
import { paymentFingerprint, type PaymentValue } from './paymentFingerprint';
import type { TransactionData } from './TransactionData';

const { donation, redeem, redeemMoneyVoucher, referral, transfer } = messages.app.history.elements;
const { single, multiple: plural } = messages.app.commons.values.points;

type Kind = TransactionData['value']['type'] | typeof transactionTypes.MONEY_VOUCHER;

/** As the history calls them. */
const LABELS = lookupTable<TextDescriptor>({
  [transactionTypes.TRANSFERS]: transfer.label,
  [transactionTypes.DONATIONS]: donation.label,
  [transactionTypes.DONATION_CAMPAIGN]: donation.label,
  [transactionTypes.REDEEMS]: redeem.label,
  [transactionTypes.REDEEMS_TRUSTLY]: redeem.label,
  [transactionTypes.REDEEMS_PAYPAL]: redeem.label,
  [transactionTypes.REFERRAL]: referral.label,
  [transactionTypes.MONEY_VOUCHER]: redeemMoneyVoucher.label,
} satisfies Record<Kind, TextDescriptor>);

/** For a user who is elsewhere by now. Names the payment, and leads to where it can be seen. */
export function paidNotice(payment: PaymentValue, state: RootState): AppNotice {
  const { type, points = 0, cash = 0 } = payment;
  const coins = Math.abs(Number(points));
  const money = ExchangeCurrencyHelper.baseCurrencyToMoney(Math.abs(cash), selectUserExchangeRate()(state), true);
  const amount = coins
    ? `${coins} ${getSinglePluralLocale({ value: coins, single, plural })}`
    : ExchangeCurrencyHelper.currancyFormatting(money, selectCurrencySymbol()(state));
  return {
    title: [formatMessage(LABELS[type]), amount].filter(Boolean).join(', '),
    message: formatMessage(messages.app.transactions.paid),
    icon: 'check',
    type: paymentFingerprint(payment),
    link: 'history',
  };
}

import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { getFeeUsedAmount } from './serviceFee';
import type { TransactionData } from './TransactionData';
import { getTransactionAmounts } from './transactionReceipt';

test.each([
  ['4.4', '4.4', false],
  ['4.39', '3.95', true],
  ['0.43', 0, false],
])('a withdrawal of %s brings %s', (amount, finalAmount, withFee) =>
  expect(getFeeUsedAmount(amount, 4.4, 0.44)).toEqual({ finalAmount, withFee }),
);

test.each<[TransactionData['value']['type'], number, number | undefined, string]>([
  ['redeems', -30, 1, '25.00 SEK'],
  ['redeems', -3, 1, '0.00 SEK'],
  ['redeems_trustly', -50, 1, '50.00 SEK'],
  ['redeems', -4.8 / 0.096, 0.096, '4.80 SEK'],
  ['redeems', -49.99999999999999, 1, '50.00 SEK'],
  ['redeems', -2 / 0.075, 0.075, '1.62 SEK'],
  ['redeems_paypal', -30, 1, '25.00 SEK'],
  ['donations', 2 / 0.088, 0.088, '2.00 SEK'],
  ['donations', 20, undefined, ''],
])('the receipt of %s, %d at the rate %s, reads "%s"', (type, cash, rate, written) => {
  const money = {
    fromBase: (base: number | string) => ExchangeCurrencyHelper.baseCurrencyToMoney(base, rate),
    fromBaseRounded: (base: number | string) => ExchangeCurrencyHelper.baseCurrencyToMoney(base, rate, true),
    toBase: (amount: number | string) => ExchangeCurrencyHelper.moneyToBaseCurrency(amount, rate),
    format: (amount?: number | string) => ExchangeCurrencyHelper.currencyMarkFormat(amount, 'SEK'),
  };
  expect(getTransactionAmounts({ type, cash, points: 0 }, { money, fee: 5, coins: 'Coins' })).toBe(written);
});

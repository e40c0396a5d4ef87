import { useSelector } from 'react-redux';
import { balanceMinimums } from '#/core/limits';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import { selectCash } from './balanceSelectors';

const { baseCurrencyToMoney, currencyMarkFormat, floatify, moneyToBaseCurrency } = ExchangeCurrencyHelper;

/** A number, or the text of one as it was typed. */
export type Amount = number | string;

/** Between the service's base currency and the user's money. Without a rate amounts are NaN, and none is written. */
export function useMoney() {
  const rate = useSelect(selectUserExchangeRate);
  const currency = useSelect(selectCurrencySymbol);
  const balance = useSelect(selectCash);
  return {
    hasRate: Number(rate) > 0,
    fromBase: (base: Amount) => baseCurrencyToMoney(base, rate),
    fromBaseRounded: (base: Amount) => baseCurrencyToMoney(base, rate, true),
    /** Without fractions of a cent: what can be spent. */
    fromBaseRoundedDown: (base: Amount) => baseCurrencyToMoney(base, rate, true, false),
    /** The first whole cent that is worth so much: what has to be typed to reach a limit. */
    fromBaseRoundedUp: (base: Amount) => Math.ceil(floatify(baseCurrencyToMoney(base, rate) * 100)) / 100,
    toBase: (money: Amount) => moneyToBaseCurrency(money, rate),
    /** What leaves the balance for an amount that it covers. The whole of it may come back from the rate a hair larger. */
    toBaseWithinBalance: (money: Amount) => Math.min(moneyToBaseCurrency(money, rate), balance),
    format: (money: Amount | undefined) => currencyMarkFormat(money, currency),
  };
}

export type Money = ReturnType<typeof useMoney>;

/** The minimums lie beside the store, and change just before it takes the app information. */
export const useMinimum = (name: keyof typeof balanceMinimums) => useSelector(() => balanceMinimums[name]);

import type { ReactNode } from 'react';
import { ExchangeCurrencyHelper, type Rate } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectUserExchangeRate, selectUserPointsRate } from '#/core/user/userSelectors';

/** What the conversion gives. */
export const EXCHANGE_TYPES = { BASE_MONEY: 'baseMoney', MONEY: 'money' } as const;
export const EXCHANGE_RATE_TYPES = { DEFAULT: 'default', POINTS: 'points' } as const;

type Props = {
  value?: number;
  get: string;
  /** As a text with two decimals, or with none when it is whole. */
  fixed?: boolean;
  exchangeRateType?: string;
  children: (result: { convertedValue: number | string | undefined }) => ReactNode;
};

function getConvertedValue(value: number | undefined, get: string, fixed: boolean, rate: Rate) {
  let converted;
  if (get === EXCHANGE_TYPES.BASE_MONEY) converted = ExchangeCurrencyHelper.moneyToBaseCurrency(value, rate);
  if (get === EXCHANGE_TYPES.MONEY) converted = ExchangeCurrencyHelper.baseCurrencyToMoney(value, rate);
  if (Number.isNaN(converted)) return undefined;
  return fixed ? converted?.toFixed(2).replace(/\.00$/, '') : converted;
}

/** Converts one amount with the user's rate. While there is no rate, there is no amount. */
export function CurrencyExchanger({ value, get, fixed = false, exchangeRateType, children }: Props) {
  const exchangeRate = useSelect(selectUserExchangeRate);
  const pointsRate = useSelect(selectUserPointsRate);
  const rate = exchangeRateType === EXCHANGE_RATE_TYPES.POINTS ? pointsRate : exchangeRate;
  return children({ convertedValue: getConvertedValue(value, get, fixed, rate) });
}

export default CurrencyExchanger;

import { CURRENCY_MAP } from '../config/locales';

/** A number, or the text of one as a form holds it. */
type Amount = number | string | null | undefined;

/** An absent amount stays absent. */
type Converted<Given extends Amount> = number | Extract<Given, null | undefined>;

/** Units of the user's currency for one unit of the server's base currency. */
export type Rate = number | null | undefined;

/** A code or a symbol, as `CURRENCY_MAP` knows them. */
type Currency = string | null | undefined;

/** Halves are judged on the stored value: 1.115 is stored a little lower and gives 1.11. */
const toCents = (value: number) => Number(value.toFixed(2));

/** 1.13 is stored as a little less than 113 cents; that noise is no fraction of a cent. */
function cutToCents(value: number) {
  const nearest = toCents(value);
  return nearest - value > 1e-11 ? nearest - 0.01 : nearest;
}

/**
 * With `rounding` to whole cents: to the nearest one or, with `exact` false, to the one below. What doesn't read as a
 * number comes back unchanged.
 */
export function normalizeNumber(value: number, rounding?: boolean, exact?: boolean): number;
export function normalizeNumber<Value>(value: Value, rounding?: boolean, exact?: boolean): Value | number;
export function normalizeNumber(value: unknown, rounding = false, exact = true): unknown {
  const number = Number(value);
  if (value === null || value === '' || Number.isNaN(number)) return value;
  if (!rounding) return number;
  return toCents(exact ? number : cutToCents(number));
}

/** Without a usable rate every result is NaN: screens write no amount for it, and `encode` signs none. */
const usable = (rate: Rate) => (Number(rate) > 0 ? Number(rate) : NaN);

function convert<Given extends Amount>(given: Given, change: (amount: number) => number): Converted<Given> {
  if (given === null || given === undefined) return given as Converted<Given>;
  return Number(given) && change(Number(given));
}

const NO_MARK = { mark: '', before: false };
const entryOf = (currency: Currency) => CURRENCY_MAP[currency ?? ''] ?? NO_MARK;

function withMark(amount: string, currency: Currency) {
  const { mark, before } = entryOf(currency);
  return before ? mark + amount : `${amount} ${mark}`;
}

const write = (amount: number) => (Number.isInteger(amount) ? String(amount) : amount.toFixed(2));

/** Changes amounts between the server's base currency and the user's money, and writes them. */
export class ExchangeCurrencyHelper {
  static moneyToBaseCurrency<Money extends Amount>(money: Money, rate: Rate, rounding?: boolean): Converted<Money> {
    return convert(money, (amount) => normalizeNumber(amount / usable(rate), rounding));
  }

  /** Takes the floating-point noise off a product. */
  static floatify(x: number): number {
    return Number(x.toFixed(10));
  }

  /** Amounts that the user may spend take `rounding` true and `exact` false. */
  static baseCurrencyToMoney<Base extends Amount>(
    base: Base,
    rate: Rate,
    rounding?: boolean,
    exact?: boolean,
  ): Converted<Base> {
    return convert(base, (amount) =>
      normalizeNumber(ExchangeCurrencyHelper.floatify(amount * usable(rate)), rounding, exact),
    );
  }

  /** "12 SEK", "€12.50"; nothing for an amount that is missing. */
  static currancyFormatting(amount: Amount, currency: Currency): string {
    const number = normalizeNumber(amount);
    return typeof number === 'number' && Number.isFinite(number) ? withMark(write(number), currency) : '';
  }

  /** Gives 0 and an absent amount back as they are, and null without a usable rate. */
  static CurrencyWithMoney(base: number | null | undefined, rate: Rate, currency: Currency) {
    if (!base) return base;
    const money = normalizeNumber(base * usable(rate), true);
    if (Number.isNaN(money)) return null;
    // A mark in front leaves its space behind.
    return withMark(write(money), currency) + (entryOf(currency).before ? ' ' : '');
  }

  static baseCurrencyConversionAndFormatting(base: Amount, rate: Rate, currency: Currency): string {
    const money = ExchangeCurrencyHelper.baseCurrencyToMoney(base, rate, true, false);
    return ExchangeCurrencyHelper.currancyFormatting(money, currency);
  }

  /** Writes the amount as it is, without rounding; nothing for an amount that is missing. */
  static currencyMarkFormat(amount: Amount, currency: Currency): string {
    const text = String(amount);
    return /\d/.test(text) ? withMark(text, currency) : '';
  }
}

const SYMBOLS: { readonly [code: string]: string | undefined } = { EUR: '€', USD: '$', GBP: '£' };

/** Who reads "kr" as their own crowns: language and country by currency. */
const CROWNS: { readonly [code: string]: string | undefined } = { SEK: 'sv SE', DKK: 'da DK', NOK: 'no NO' };

export const normalizeCurrencySymbolISO = <Code extends Currency>({ currency }: { currency: Code }): Code | string =>
  SYMBOLS[currency ?? ''] ?? currency;

/** The short mark that a user expects, else the currency's code. */
export const normalizeCurrencySymbol = <Code extends Currency>({
  currency,
  language,
  countryCode,
}: {
  currency: Code;
  language: string;
  countryCode: string;
}): Code | string =>
  CROWNS[currency ?? ''] === `${language} ${countryCode}` ? 'kr' : normalizeCurrencySymbolISO({ currency });

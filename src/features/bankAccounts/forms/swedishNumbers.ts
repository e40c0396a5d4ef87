import type { Test } from '#/ui/form/rules';
import { matches } from './rules';

export const SPARBANKEN4RULE = /^\d{4}$/;
export const SPARBANKEN5RULE = /^\d{4}[\s-]?\d$/;

const digits = (fewest: number, most = fewest) => matches(new RegExp(`^\\d{${fewest},${most}}$`));

/** Digits only: no bank's number has a sign, a point or an exponent. */
const between =
  (lowest: number, highest: number): Test =>
  (text) =>
    /^\d+$/.test(text.trim()) && Number(text) >= lowest && Number(text) <= highest;
const atMost = (highest: number) => between(0, highest);
const anyNumber = atMost(Number.MAX_SAFE_INTEGER);

/** A kind of clearing number, and the account numbers that go with it. */
type Series = { clearing: Test; account?: Test };

type BankNumbers = {
  series: Series[];
  /** Account numbers that pass with any clearing number. */
  always?: Test[];
};

const NORDEA: BankNumbers = {
  series: [between(1100, 1199), between(1400, 2099), between(3000, 3399), between(3410, 4999)].map((clearing) => ({
    clearing,
  })),
  always: [anyNumber],
};

const SAVINGS_BANKS: BankNumbers = {
  series: [
    { clearing: matches(SPARBANKEN4RULE), account: atMost(9_999_999_999) },
    { clearing: matches(SPARBANKEN5RULE), account: atMost(999_999_999) },
  ],
};

const OTHER_BANKS: BankNumbers = { series: [{ clearing: anyNumber }], always: [digits(7)] };

const BY_IDENTIFIER = new Map<string, BankNumbers>(
  Object.entries({
    FSPA: {
      series: [
        { clearing: matches(/^7\d{3}$/), account: digits(7) },
        { clearing: matches(/^8\d{3}-?\d$/), account: digits(0, 10) },
      ],
    },
    SHB: { series: [{ clearing: between(6000, 6999) }], always: [digits(0, 9)] },
    NB: NORDEA,
    Nordea: NORDEA,
    ÖEB: {
      series: [
        { clearing: between(1200, 1399), account: digits(7) },
        { clearing: between(4993, 4993), account: digits(6) },
        { clearing: between(3363, 3367), account: digits(6) },
        { clearing: between(2400, 2499) },
        { clearing: between(9180, 9189) },
      ],
      always: [between(6_044_993_000_000, 6_044_993_999_999), between(6_043_363_000_000, 6_043_367_999_999)],
    },
    SpG: SAVINGS_BANKS,
    SpF: SAVINGS_BANKS,
    SYD: SAVINGS_BANKS,
  }),
);

const numbersOf = (bank = '') => BY_IDENTIFIER.get(bank) ?? OTHER_BANKS;

export const isClearingOf =
  (bank?: string): Test =>
  (text) =>
    numbersOf(bank).series.some(({ clearing }) => clearing(text));

/** Until a clearing number is typed, the bank's first series counts. */
export function isAccountOf(bank?: string, typedClearing?: string): Test {
  const { series, always = [] } = numbersOf(bank);
  const { account } = series.find(({ clearing }) => !typedClearing || clearing(typedClearing)) ?? {};
  return (text) => [...always, account].some((test) => test?.(text));
}

/** The length to which the bank fills its account numbers with leading zeros. */
export function paddedLength(bank: string | undefined, clearing: string): number {
  if (bank === 'FSPA') return /^8\d{3}-\d$/.test(clearing) ? 10 : 0;
  if (bank === 'SHB') return 9;
  if (numbersOf(bank) === SAVINGS_BANKS) return SPARBANKEN4RULE.test(clearing) ? 10 : 9;
  return 0;
}

/** Such an account is numbered as its holder is, and goes without the century. Ten digits have none to lose. */
export const hasCenturyToDrop = (bank: string | undefined, clearing: string, account: string) =>
  numbersOf(bank) === NORDEA && clearing.startsWith('3300') && /^(19|20)\d{10}$/.test(account);

import { demoUser } from './users';

export type Bank = { id: number; bank: string; identifier: string; country_code: string };

/** An account that money is paid out to. */
export type BankAccount = {
  id: number;
  owner: number;
  /** "ermolo", "trustly" or "paypal". */
  type: string;
  name: string;
  /** The whole number, IBAN or PayPal address. */
  account?: string;
  clearing?: string;
  bank?: string;
  bankId?: number;
};

/** One visit to the page where an account is chosen. What was chosen reaches the user's list at `dueAt`. */
export type AccountOrder = { id: string; owner: number; chosen?: { account: Omit<BankAccount, 'id'>; dueAt: number } };

/** The names are made up; the app's rules go by the identifiers. */
const BY_COUNTRY: Record<string, Record<string, string>> = {
  SE: {
    FSPA: 'Ekbanken',
    SHB: 'Hamnbanken',
    NB: 'Norrskensbanken',
    ÖEB: 'Östersjöbanken',
    SYD: 'Sparbanken Vipan',
    LIN: 'Lingonbanken',
  },
  NO: { FJO: 'Fjordlys Bank' },
  FI: { KUU: 'Kuusikko Pankki' },
  DK: { KLI: 'Klitbanken' },
  UK: { HED: 'Hedgerow Bank' },
  US: { TUM: 'Tumbleweed Savings' },
};

/** The app names this bank for every PayPal account. */
export const PAYPAL = { id: 1, bank: 'PayPal' };

export const banks: Bank[] = Object.entries(BY_COUNTRY)
  .flatMap(([country_code, names]) =>
    Object.entries({ ...names, Other: 'Other' }).map(([identifier, bank]) => ({ bank, identifier, country_code })),
  )
  .map((bank, index) => ({ id: PAYPAL.id + 1 + index, ...bank }));

const at = (identifier: string) => {
  const { id, bank } = banks.find((one) => one.identifier === identifier)!;
  return { bank, bankId: id };
};

export const bankAccounts: BankAccount[] = [
  {
    id: 7001,
    owner: demoUser.id,
    type: 'ermolo',
    name: 'Salary account',
    account: '412345678',
    clearing: '6123',
    ...at('SHB'),
  },
];

/** What everybody finds on the page where an account is chosen. */
export const offeredAccounts = [
  { name: 'Everyday account', account: '5504821', clearing: '7104', ...at('FSPA') },
  { name: 'Savings account', account: '3309917', clearing: '9025', ...at('LIN') },
];

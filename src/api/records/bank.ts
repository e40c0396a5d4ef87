import type { Answer } from '../rest/Api';
import { fromListAnswer, type ListAnswer } from './normalizer';
import type { Picture } from './Picture';

/** A bank that users can have an account at. */
export type Bank = {
  id: number;
  /** Its name. */
  bank: string;
  /** Short name, such as "SHB"; the rules for account numbers depend on it. */
  identifier: string;
  country_code?: string;
  image?: Picture;
};

/** An account that the user's money can be paid out to. */
export type BankAccount = {
  id: number;
  name: string;
  /** "ermolo" for a bank account typed by hand, "trustly" or "paypal". */
  type: string;
  /** Of a Trustly account only the last digits. */
  account?: string;
  clearing?: string;
  bank?: string;
  bankId?: number;
  image?: Picture;
};

/** Serves banks and accounts: the endpoint's type says which of them. */
export const normalizeBankAccounts = fromListAnswer(({ results, ...envelope }: ListAnswer<never>): Answer<never[]> => ({
  ...envelope,
  result: results,
}));

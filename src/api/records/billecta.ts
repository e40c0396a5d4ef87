import type { Answer } from '../rest/Api';
import { asList, type ServedList } from './lists';
import { type ItemAnswer } from './normalizer';

/** A bank account that the user opened to the service through Billecta. */
export type BillectaAccount = {
  number: string;
  clearing: string;
  account: string;
  name: string;
  type: string;
  balance: { currencyCode: string; value: number; valueForView: number };
  iban: string;
  holderName: string;
};

export type BillectaAccounts = {
  publicId: string;
  bank: string;
  ssn: string;
  status: string;
  data: BillectaAccount[];
};

type AccountDocument = {
  Number: string;
  ClearingNo: string;
  AccountNo: string;
  Name: string;
  Type: string;
  Balance: { CurrencyCode: string; Value: number; ValueForView: number };
  Iban: string;
  HolderName: string;
};

type AccountsDocument = {
  PublicId: string;
  Bank: string;
  SSN: string;
  Status: string;
  AccountNumbers: ServedList<AccountDocument>;
};

const toAccount = ({ Balance, ...account }: AccountDocument): BillectaAccount => ({
  number: account.Number,
  clearing: account.ClearingNo,
  account: account.AccountNo,
  name: account.Name,
  type: account.Type,
  balance: { currencyCode: Balance.CurrencyCode, value: Balance.Value, valueForView: Balance.ValueForView },
  iban: account.Iban,
  holderName: account.HolderName,
});

const toAccounts = ({ PublicId, Bank, SSN, Status, AccountNumbers, ...rest }: AccountsDocument): BillectaAccounts => ({
  ...rest,
  publicId: PublicId,
  bank: Bank,
  ssn: SSN,
  status: Status,
  data: asList(AccountNumbers).map(toAccount),
});

export const normalizeBillectaAccounts = (body: ItemAnswer<AccountsDocument>): Answer<BillectaAccounts> => ({
  ...body,
  result: toAccounts(body.result),
});

export const normalizeBillectaInit = ({
  result: { PublicId, ...rest },
  ...envelope
}: ItemAnswer<{ PublicId: string }>): Answer<{
  publicId: string;
}> => ({
  ...envelope,
  result: { ...rest, publicId: PublicId },
});

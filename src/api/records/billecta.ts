import { asList, type ServedList } from './lists';
import { type ItemAnswer } from './normalizer';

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

/** A bank account that the user opened to the service through Billecta. */
const toAccount = ({ Balance, ...account }: AccountDocument) => ({
  number: account.Number,
  clearing: account.ClearingNo,
  account: account.AccountNo,
  name: account.Name,
  type: account.Type,
  balance: { currencyCode: Balance.CurrencyCode, value: Balance.Value, valueForView: Balance.ValueForView },
  iban: account.Iban,
  holderName: account.HolderName,
});

export type BillectaAccount = ReturnType<typeof toAccount>;

const toAccounts = ({ PublicId, Bank, SSN, Status, AccountNumbers, ...rest }: AccountsDocument) => ({
  ...rest,
  publicId: PublicId,
  bank: Bank,
  ssn: SSN,
  status: Status,
  data: asList(AccountNumbers).map(toAccount),
});

export const normalizeBillectaAccounts = (body: ItemAnswer<AccountsDocument>) => ({
  ...body,
  result: toAccounts(body.result),
});

export const normalizeBillectaInit = ({
  result: { PublicId, ...rest },
  ...envelope
}: ItemAnswer<{ PublicId: string }>) => ({
  ...envelope,
  result: { ...rest, publicId: PublicId },
});

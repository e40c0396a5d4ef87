import type { BankAccount } from '#/api/records/bank';
import type { Charity } from '#/api/records/charity';
import { AppConfig } from '#/core/config/AppConfig';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import type { Money } from '#/features/balance/useMoney';
import messages from '#/i18n/messages';
import type { RecipientRecord } from './latestRecipients';
import { transactionType, type TransactionData } from './TransactionData';

const { DONATIONS, TRANSFERS, REDEEMS, REDEEMS_TRUSTLY, REDEEMS_PAYPAL } = transactionType;
const { header, ...kinds } = messages.app.transactionReceipt;

type Value = TransactionData['value'];

export type ReceiptParty = {
  organizationData?: Charity;
  recipientData?: RecipientRecord;
  bankAccountData?: BankAccount;
};

const isWithdrawal = (type: string) => type === REDEEMS || type === REDEEMS_TRUSTLY || type === REDEEMS_PAYPAL;

/** The texts of a payment's receipt; other types have none. */
export function getReceiptTexts({ type, points }: Value) {
  const toRecipient = { description: undefined, targetHeading: header.recipient };
  if (type === DONATIONS) return { ...toRecipient, ...kinds.donation };
  if (type === TRANSFERS) return { ...toRecipient, ...(Number(points) ? kinds.transferPoints : kinds.transfer) };
  if (!isWithdrawal(type)) return undefined;
  return { targetHeading: header.bankAccount, ...(type === REDEEMS ? kinds.redeemMoney : kinds.redeemTrustlyMoney) };
}

export function getTransactionTargetName({ target, value: { type } }: TransactionData, party: ReceiptParty) {
  if (type === DONATIONS) return party.organizationData?.name || party.organizationData?.email;
  const { name } = (type === TRANSFERS ? party.recipientData : party.bankAccountData) ?? {};
  return name || (target && 'account_email' in target ? target.account_email : undefined);
}

/** What is paid out of an amount, all in the base currency. */
export function getFeeUsedAmount(amount: number, fee: number) {
  // The threshold itself, typed in another currency, may come back a hair below.
  const isFree = ExchangeCurrencyHelper.floatify(amount) >= Number(AppConfig.WITHDRAW_SERVICE_FEE_MIN_VALUE);
  return isFree ? amount : Math.max(amount - fee, 0);
}

type Writing = { money: Pick<Money, 'fromBase' | 'fromBaseRounded' | 'toBase' | 'format'>; fee: number; coins: string };

export function getTransactionAmounts({ type, cash, points }: Value, { money, fee, coins }: Writing) {
  // In whole cents, as the form has named it: half a cent would be rounded the other way here.
  const namedFee = money.toBase(money.fromBaseRounded(fee));
  const paid = isWithdrawal(type) ? getFeeUsedAmount(Math.abs(cash), namedFee) : cash;
  return [cash && money.format(money.fromBase(paid).toFixed(2)), Number(points) && `${points} ${coins}`]
    .filter(Boolean)
    .join(', ');
}

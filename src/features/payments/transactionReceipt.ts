import type { BankAccount } from '#/api/records/bank';
import type { Charity } from '#/api/records/charity';
import { AppConfig } from '#/core/config/AppConfig';
import { lookupTable } from '#/core/data/lookupTable';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import type { Money } from '#/features/balance/useMoney';
import messages, { type TextDescriptor } from '#/i18n/messages';
import type { RecipientRecord } from './latestRecipients';
import { transactionType, type TransactionData } from './TransactionData';

const { DONATIONS, TRANSFERS, REDEEMS, REDEEMS_TRUSTLY, REDEEMS_PAYPAL, DONATION_CAMPAIGN, REFERRAL } = transactionType;
const { header, ...kinds } = messages.app.transactionReceipt;

type Value = TransactionData['value'];

export type ReceiptParty = {
  organizationData?: Charity;
  recipientData?: RecipientRecord;
  bankAccountData?: BankAccount;
};

type Texts = Record<'title' | 'tableHeaderTitle' | 'targetHeading', TextDescriptor> & {
  description?: TextDescriptor;
  /** The service keeps its fee. */
  hasFee: boolean;
};

const toRecipient = { targetHeading: header.recipient, hasFee: false };
const toAccount = { targetHeading: header.bankAccount, hasFee: true };

/** Who gives to a campaign is thanked on its sheet, and a referral is only received: these two have no receipt. */
const RECEIPT_TEXTS = lookupTable<Texts | undefined>({
  [DONATIONS]: { ...toRecipient, ...kinds.donation },
  [TRANSFERS]: { ...toRecipient, ...kinds.transfer },
  [REDEEMS]: { ...toAccount, ...kinds.redeemMoney },
  [REDEEMS_TRUSTLY]: { ...toAccount, ...kinds.redeemTrustlyMoney },
  [REDEEMS_PAYPAL]: { ...toAccount, ...kinds.redeemTrustlyMoney },
  [DONATION_CAMPAIGN]: undefined,
  [REFERRAL]: undefined,
} satisfies Record<Value['type'], Texts | undefined>);

export const getReceiptTexts = ({ type, points }: Value): Texts | undefined =>
  type === TRANSFERS && Number(points) ? { ...toRecipient, ...kinds.transferPoints } : RECEIPT_TEXTS[type];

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
  const paid = RECEIPT_TEXTS[type]?.hasFee ? getFeeUsedAmount(Math.abs(cash), namedFee) : cash;
  return [cash && money.format(money.fromBase(paid).toFixed(2)), Number(points) && `${points} ${coins}`]
    .filter(Boolean)
    .join(', ');
}

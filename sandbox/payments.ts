import { balanceIdOf, balanceOf, newEntry, withoutNoise, type HistoryEntry } from './ledger';
import { grants, marketFor, marketOf } from './markets';
import { Refusal } from './Refusal';
import type { Market } from './seed/markets';
import type { User } from './seed/users';
import type { SandboxState } from './state';

type Fields = Record<string, unknown>;

/** What a transaction's token holds. It is signed, but by the app: nothing in it is taken on trust. */
export type Transaction = { source?: Fields; target?: Fields; value?: Fields };

/** Cash is in the base currency. Both amounts are what leaves the user's balance. */
type Order = {
  state: SandboxState;
  user: User;
  market: Market;
  target: Fields;
  value: Fields;
  cash: number;
  points: number;
};

/** Withdrawals of less pay the service fee. */
const FEE_THRESHOLD = 50;
const WITHDRAWALS: Record<string, string | undefined> = {
  ermolo: 'redeems',
  trustly: 'redeems_trustly',
  paypal: 'redeems_paypal',
};

function requireThat(condition: unknown, code: string, message: string): asserts condition {
  if (!condition) throw new Refusal(code, message);
}

const isOwn = (user: User, { balance_id, account_id }: Fields) =>
  balance_id === balanceIdOf(user) && account_id === user.id;

/** The last name of those who have given none. */
const NO_NAME = 'Flitt';

/** As the app names the user, for that is how it tells a transfer's direction. */
const nameOf = ({ first_name, last_name, id }: User) =>
  first_name || (last_name && last_name !== NO_NAME) ? `${first_name} ${last_name}` : `${NO_NAME} #${id}`;

/** A transfer names its parties as they are called now, or as they were when they left. */
export function withNames({ users }: SandboxState, { parties, ...entry }: HistoryEntry) {
  const nameNow = (party?: number) => users.filter(({ id }) => id === party).map(nameOf)[0];
  return { ...entry, from: nameNow(parties?.from) ?? entry.from, to: nameNow(parties?.to) ?? entry.to };
}

const rateOf = ({ state, user }: Order) =>
  state.exchangeRates.find(({ currency }) => currency === user.currency)?.rate ?? 1;

/** Minimums are judged as the user reads them: in their own money, in whole cents. */
const inCents = (order: Order, base: number) => Math.floor(base * rateOf(order) * 100 + 1e-6);

const requireAtLeast = (amount: number, minimum: unknown) =>
  requireThat(amount > 0 && amount >= Number(minimum ?? 0), 'amount_too_low', 'The amount is below the minimum.');

const requireVerified = ({ email_verified, phone_verified }: User) =>
  requireThat(email_verified && phone_verified, 'account_not_verified', 'Verify your email and phone number first.');

const debit = ({ user, value, cash, points }: Order, details: Partial<HistoryEntry>) =>
  newEntry(user.id, String(value.type), { cash: 0 - cash, points: 0 - points, ...details });

function transfer(order: Order) {
  const { state, user, market, target, cash, points } = order;
  requireVerified(user);
  const recipient = state.users.find(({ email }) => email === String(target.account_email).toLowerCase());
  requireThat(recipient, 'profile_user_not_found', 'There is no account with this e-mail address.');
  requireThat(recipient !== user, 'transfer_to_self', "You can't send Coins or cash to yourself.");
  const takesMoney = grants(marketOf(state, recipient.id), 'SHOW_CASH');
  requireThat(!cash || takesMoney, 'recipient_without_money', 'This person can only receive Coins.');
  if (points) requireAtLeast(points, market.BALANCE_TRANSFER_COINS_MIN);
  else requireAtLeast(inCents(order, cash), inCents(order, Number(market.BALANCE_TRANSFER_CASH_MIN ?? 0)));

  const details = { from: nameOf(user), to: nameOf(recipient), parties: { from: user.id, to: recipient.id } };
  return [debit(order, details), newEntry(recipient.id, 'transfers', { cash, points, ...details })];
}

function withdrawal(order: Order) {
  const { state, user, market, target, value, cash } = order;
  requireVerified(user);
  const account = state.bankAccounts.find(({ id, owner }) => id === value.account_id && owner === user.id);
  requireThat(
    account && isOwn(user, target) && WITHDRAWALS[account.type] === value.type,
    'bank_account_not_found',
    'This payout account is not yours.',
  );
  const smallFee = Number(market.REDEEMS_FEE ?? 0);
  requireAtLeast(inCents(order, cash), inCents(order, Math.max(smallFee, Number(market.BALANCE_REDEEM_CASH_MIN ?? 0))));

  const fee = withoutNoise(cash) < FEE_THRESHOLD ? smallFee : 0;
  return [debit(order, { to: account.name, fee, paid_out: withoutNoise(cash - fee) })];
}

function donation(order: Order) {
  const { state, market, target, cash } = order;
  const charity = state.charities.find(({ email, disabled }) => email === target.account_email && !disabled);
  requireThat(charity, 'charity_not_found', 'This organization takes no donations.');
  // This minimum is the same figure in every currency.
  requireAtLeast(inCents(order, cash) / 100, market.BALANCE_DONATION_CASH_MIN);
  return [debit(order, { to: charity.name })];
}

export const isCampaignOpen = ({ campaign: { active, end_date } }: SandboxState) =>
  active && Date.parse(end_date) > Date.now();

function campaignDonation(order: Order) {
  const { state, user, target, value, points } = order;
  const { _id, company } = state.campaign;
  const isMeant = value.donation_campaign_id === _id && target.account_email === company.email;
  requireThat(isMeant && isCampaignOpen(state), 'campaign_not_found', 'This campaign has ended.');

  const { receipt_id } = value;
  const receipt = state.history.filter(
    (entry) => entry.owner === user.id && receipt_id && entry.receipt_id === receipt_id,
  );
  requireThat(receipt.length, 'receipt_not_found', 'This drop-off is not yours.');
  requireThat(
    receipt.every(({ type }) => type !== 'donation_campaign'),
    'already_donated',
    'You have already donated the Coins of this drop-off.',
  );
  requireAtLeast(points, 1);
  return [debit(order, { to: company.name, donation_campaign_id: _id, receipt_id })];
}

const KINDS = new Map([
  ['transfers', transfer],
  ['donations', donation],
  ['donation_campaign', campaignDonation],
  ...Object.values(WITHDRAWALS).map((type) => [type, withdrawal] as const),
]);

/** The ledger's entries for a transaction, the payer's first. Books nothing, and throws the refusal if there is one. */
export function entriesFor(state: SandboxState, user: User, { source, target, value }: Transaction): HistoryEntry[] {
  requireThat(source && isOwn(user, source), 'wrong_source', 'This balance is not yours.');
  const kind = KINDS.get(String(value?.type));
  requireThat(kind && target && value, 'invalid_transaction', 'This is no transaction.');

  const cash = Number(value.cash) * (kind === withdrawal ? -1 : 1);
  const points = Number(value.points);
  requireThat(cash >= 0 && points >= 0 && !(cash && points), 'invalid_amount', 'The amount is not valid.');

  const balance = balanceOf(state, user);
  const isCovered = cash <= Math.max(balance.cash, 0) + 1e-9 && points <= Math.max(balance.points, 0);
  requireThat(isCovered, 'insufficient_funds', 'Your balance does not cover this amount.');

  // The whole balance, converted there and back, may differ from it by a hair.
  const spent = cash && balance.cash - cash < 1e-9 ? balance.cash : cash;
  const market = marketFor(state, value.country_code);
  return kind({ state, user, market, target, value, cash: spent, points });
}

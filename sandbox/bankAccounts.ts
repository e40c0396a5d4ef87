import { Refusal } from './Refusal';
import type { BankAccount } from './seed/banks';
import type { SandboxState } from './state';

export type NewAccount = Omit<BankAccount, 'id'>;

/** Also what is still on its way to the list counts. */
export function refuseIfKnown(state: SandboxState, { owner, account, clearing }: NewAccount) {
  const known = [...state.bankAccounts, ...state.accountOrders.flatMap(({ chosen }) => chosen?.account ?? [])];
  if (known.some((one) => one.owner === owner && one.account === account && one.clearing === clearing)) {
    throw new Refusal('bank_already_exist', 'You have added this account already.');
  }
}

/** No id is given twice, so a payment to a deleted account can't reach another. */
export function addAccount(state: SandboxState, account: NewAccount): BankAccount {
  const added = { id: ++state.lastAccountId, ...account };
  state.bankAccounts.push(added);
  return added;
}

/** The user's accounts, with those that have come from the selection page by now. */
export function accountsOf(state: SandboxState, owner: number): BankAccount[] {
  const due = state.accountOrders.filter(({ chosen }) => chosen && chosen.dueAt <= Date.now());
  state.accountOrders = state.accountOrders.filter((order) => !due.includes(order));
  for (const { chosen } of due) addAccount(state, chosen!.account);
  return state.bankAccounts.filter((account) => account.owner === owner);
}

/** Of an account at Trustly the service tells only the last digits. */
export const accountDocument = ({ owner: _owner, ...account }: BankAccount) =>
  account.type === 'trustly' ? { ...account, account: account.account?.slice(-4) } : account;

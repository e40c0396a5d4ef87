import { changedResult, reduceFrom, stateAfter } from '#test/stateAfter';
import type { BankAccount } from '#/api/records/bank';
import { BankAccountsActions as Actions } from './bankAccountsSlice';

const accounts = (...ids: number[]) => ids.map((id) => ({ id }) as BankAccount);
const filled = stateAfter(Actions.getAccountsSuccess(changedResult(accounts(1, 2, 3))));

test.each([
  ['a deletion', [Actions.deleteAccount({ id: 2 }), Actions.deleteAccountSuccess({ data: { id: 2 } })], [1, 3]],
  ['the deletion of an unknown account', [Actions.deleteAccountSuccess({ data: { id: 9 } })], [1, 2, 3]],
  ['a creation', [Actions.createAccount({}), Actions.createAccountSuccess({ data: { id: 4 } })], [1, 2, 3]],
  [
    'an unchanged answer',
    [Actions.getAccounts(), Actions.getAccountsSuccess({ data: [], isChanged: false })],
    [1, 2, 3],
  ],
  ['an empty refresh', [Actions.refresh(), Actions.refreshSuccess({ data: [] })], []],
  ['a failed refresh', [Actions.refresh(), Actions.refreshError(new Error('Down'))], [1, 2, 3]],
])('the accounts after %s', (_name, actions, ids) => {
  expect(reduceFrom(filled, ...actions).bankAccounts).toMatchObject({
    data: accounts(...ids),
    inProgress: false,
    isRefreshing: false,
  });
});

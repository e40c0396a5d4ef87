import { stateAfter } from '#test/stateAfter';
import { UserActions } from '#/core/user/userSlice';
import type { TransactionData } from './TransactionData';
import { TransactionActions } from './transactionSlice';

const run = TransactionActions.run({} as TransactionData);
const failure = new Error('No cover');

test.each([
  ['a failure is kept as it came', [run, TransactionActions.runError(failure)], false, failure],
  ['a new run forgets the failure before it', [TransactionActions.buildFail('No'), run], true, ''],
  ['a logout unlocks the forms', [run, UserActions.logout()], false, ''],
])('%s', (_name, actions, inProgress, error) => {
  expect(stateAfter(...actions).transaction).toEqual({ inProgress, error });
});

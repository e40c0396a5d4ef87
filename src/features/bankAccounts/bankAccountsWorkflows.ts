import { put, select } from 'typed-redux-saga';
import { createBankAccount, createTrustlyBankAccount, deleteBankAccount, getBankAccounts } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { outcomesOf } from '#/core/store/requestActions';
import { every, latest } from '#/core/workflow/watch';
import { isInProgress } from './bankAccountsSelectors';
import { BankAccountsActions as Actions } from './bankAccountsSlice';
import { trustlyWaitWatchers } from './trustly/trustlyWaitWorkflows';

export function* getBankAccountsSaga() {
  if (!(yield* select(isInProgress()))) yield* put(Actions.getAccounts());
}

const getAccountsSaga = endpointSagaCreator({
  endpoint: getBankAccounts,
  ...outcomesOf(Actions, 'getAccounts'),
  reloadAction: Actions.getAccounts,
});

export const refreshSaga = endpointSagaCreator({
  endpoint: getBankAccounts,
  ...outcomesOf(Actions, 'refresh'),
  reloadAction: Actions.refresh,
});

const deleteAccountSaga = endpointSagaCreator({
  endpoint: deleteBankAccount,
  extractResult: (_response, data) => ({ id: Number(data?.id) }),
  ...outcomesOf(Actions, 'deleteAccount'),
});

const createAccountSaga = endpointSagaCreator({
  endpoint: createBankAccount,
  ...outcomesOf(Actions, 'createAccount'),
});

const createTrustlyAccountSaga = endpointSagaCreator({
  endpoint: createTrustlyBankAccount,
  ...outcomesOf(Actions, 'createTrustlyAccount'),
});

export const bankAccountsWatchers = () => [
  latest(Actions.getAccountsData, getBankAccountsSaga),
  latest(Actions.getAccounts, getAccountsSaga),
  every(Actions.refresh, refreshSaga),
  every(Actions.deleteAccount, deleteAccountSaga),
  every(Actions.createAccount, createAccountSaga),
  every(Actions.createTrustlyAccount, createTrustlyAccountSaga),
  ...trustlyWaitWatchers(),
];

import { put, select } from 'typed-redux-saga';
import { createBankAccount, createTrustlyBankAccount, deleteBankAccount, getBankAccounts } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { every, latest } from '#/core/workflow/watch';
import { isInProgress } from './bankAccountsSelectors';
import { BankAccountsActions as Actions } from './bankAccountsSlice';
import { trustlyWaitWatchers } from './trustly/trustlyWaitWorkflows';

export function* getBankAccountsSaga() {
  if (!(yield* select(isInProgress()))) yield* put(Actions.getAccounts());
}

const getAccountsSaga = endpointSagaCreator({
  endpoint: getBankAccounts,
  success: Actions.getAccountsSuccess,
  fail: Actions.getAccountsFail,
  error: Actions.getAccountsError,
  reloadAction: Actions.getAccounts,
});

export const refreshSaga = endpointSagaCreator({
  endpoint: getBankAccounts,
  success: Actions.refreshSuccess,
  fail: Actions.refreshFail,
  error: Actions.refreshError,
  reloadAction: Actions.refresh,
});

const deleteAccountSaga = endpointSagaCreator({
  endpoint: deleteBankAccount,
  extractResult: (_response, data) => ({ id: Number(data?.id) }),
  success: Actions.deleteAccountSuccess,
  fail: Actions.deleteAccountFail,
  error: Actions.deleteAccountError,
});

const createAccountSaga = endpointSagaCreator({
  endpoint: createBankAccount,
  success: Actions.createAccountSuccess,
  fail: Actions.createAccountFail,
  error: Actions.createAccountError,
});

const createTrustlyAccountSaga = endpointSagaCreator({
  endpoint: createTrustlyBankAccount,
  success: Actions.createTrustlyAccountSuccess,
  fail: Actions.createTrustlyAccountFail,
  error: Actions.createTrustlyAccountError,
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

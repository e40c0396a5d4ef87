import { put, select } from 'typed-redux-saga';
import { createBankAccount, createTrustlyBankAccount, deleteBankAccount, getBankAccounts } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { requestSaga } from '#/api/rest/requestSaga';
import { outcomesOf } from '#/core/store/requestActions';
import { every, latest } from '#/core/workflow/watch';
import { isInProgress } from './bankAccountsSelectors';
import { BankAccountsActions as Actions } from './bankAccountsSlice';
import { trustlyWaitWatchers } from './trustly/trustlyWaitWorkflows';

export function* getBankAccountsSaga() {
  if (!(yield* select(isInProgress()))) yield* put(Actions.getAccounts());
}

const getAccountsSaga = requestSaga(Actions, 'getAccounts', getBankAccounts, { isReloaded: true });

export const refreshSaga = requestSaga(Actions, 'refresh', getBankAccounts, { isReloaded: true });

const deleteAccountSaga = endpointSagaCreator({
  endpoint: deleteBankAccount,
  ...outcomesOf(Actions, 'deleteAccount'),
  extractResult: (_response, data) => ({ id: Number(data?.id) }),
});

const createAccountSaga = requestSaga(Actions, 'createAccount', createBankAccount);

const createTrustlyAccountSaga = requestSaga(Actions, 'createTrustlyAccount', createTrustlyBankAccount);

export const bankAccountsWatchers = () => [
  latest(Actions.getAccountsData, getBankAccountsSaga),
  latest(Actions.getAccounts, getAccountsSaga),
  every(Actions.refresh, refreshSaga),
  every(Actions.deleteAccount, deleteAccountSaga),
  every(Actions.createAccount, createAccountSaga),
  every(Actions.createTrustlyAccount, createTrustlyAccountSaga),
  ...trustlyWaitWatchers(),
];

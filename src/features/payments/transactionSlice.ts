import type { Reducer } from '@reduxjs/toolkit';
import type { TransactionReply } from '#/api/records/transaction';
import { actionSet } from '#/core/store/actionSet';
import { fetchDone } from '#/core/store/fetchState';
import { change, request, requestOnce } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import type { TransactionData } from './TransactionData';

export type TransactionState = {
  inProgress: boolean;
  /** As the last failure carried it. */
  error: unknown;
};

export const getInitialState = (): TransactionState => ({ inProgress: false, error: '' });

export const { actions: TransactionActions, types: TransactionTypes } = actionSet('Transaction/', {
  ...requestOnce('run')<TransactionData, TransactionData>(),
  ...request('build')<object, TransactionReply>(),
  ...change('execute')<object, TransactionReply>(),
});

export function onTransactionStart(state: TransactionState) {
  state.inProgress = true;
  state.error = '';
}

export function onTransactionSuccess(state: TransactionState) {
  state.inProgress = false;
  state.error = '';
}

export function onTransactionFailOrError(state: TransactionState, { error }: { error: unknown }) {
  state.inProgress = false;
  state.error = error;
}

export const transactionReducer: Reducer<TransactionState> = sliceReducer(
  getInitialState(),
  onRequest(TransactionActions, ['run', 'build', 'execute'], {
    start: onTransactionStart,
    success: onTransactionSuccess,
    fail: onTransactionFailOrError,
    error: onTransactionFailOrError,
  }),
  // A payment that the logout cuts off never reports back, and would lock the next user's forms.
  on(UserActions.logout, fetchDone),
);

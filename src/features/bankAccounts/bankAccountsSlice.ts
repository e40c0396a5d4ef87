import type { Reducer } from '@reduxjs/toolkit';
import type { BankAccount } from '#/api/records/bank';
import { actionSet } from '#/core/store/actionSet';
import {
  errorText,
  fetchDone,
  fetchSteps,
  unfetched,
  type FetchResult,
  type FetchState,
} from '#/core/store/fetchState';
import { change, request } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type BankAccountShape = BankAccount;

/** A fetch, a creation and a deletion share `inProgress`; pulling to refresh has its own flag. */
export type BankAccountsState = FetchState<BankAccount[]> & { editMode: boolean; isRefreshing: boolean };

type Accounts = FetchResult<BankAccount[]>;
type AccountId = Pick<BankAccount, 'id'>;

export const getInitialState = (overrides?: Partial<BankAccountsState>): BankAccountsState => ({
  ...unfetched([]),
  editMode: false,
  isRefreshing: false,
  ...overrides,
});
export const initialState = getInitialState();

export const { actions: BankAccountsActions, types: BankAccountsTypes } = actionSet('BankAccounts/', {
  getAccountsData: () => ({}),
  ...request('getAccounts')<object | undefined, Accounts>(),
  ...request('refresh')<object | undefined, Accounts>(),
  ...change('createAccount')<object>(),
  ...change('createTrustlyAccount')<object>(),
  ...change('deleteAccount')<AccountId, FetchResult<AccountId>>(),
  turnOnEditMode: () => ({}),
  turnOffEditMode: () => ({}),
  toggleEditMode: () => ({}),
});

// A new account comes into the list with the next fetch.
export const createAccountSuccess = fetchDone;
export const createTrustlyAccountSuccess = fetchDone;

export function deleteAccountSuccess(state: BankAccountsState, { data }: { data: FetchResult<AccountId> }) {
  state.data = state.data.filter(({ id }) => id !== data.data.id);
  state.inProgress = false;
}

export function refresh(state: BankAccountsState) {
  state.isRefreshing = true;
  state.error = '';
}

export function refreshSuccess(state: BankAccountsState, { data }: { data: Accounts }) {
  state.data = data.data;
  state.isRefreshing = false;
}

export function refreshFail(state: BankAccountsState, { error }: { error: unknown }) {
  state.error = error;
  state.isRefreshing = false;
}

export function refreshError(state: BankAccountsState, { error }: { error: unknown }) {
  refreshFail(state, { error: String(errorText(error) ?? '') });
}

export function turnOnEditMode(state: BankAccountsState) {
  state.editMode = true;
}

export function turnOffEditMode(state: BankAccountsState) {
  state.editMode = false;
}

export function toggleEditMode(state: BankAccountsState) {
  state.editMode = !state.editMode;
}

export const bankAccountsReducer: Reducer<BankAccountsState> = sliceReducer(
  initialState,
  onRequest(BankAccountsActions, 'getAccounts', fetchSteps),
  onRequest(BankAccountsActions, 'refresh', {
    start: refresh,
    success: refreshSuccess,
    fail: refreshFail,
    error: refreshError,
  }),
  onRequest(BankAccountsActions, 'createAccount', { ...fetchSteps, success: createAccountSuccess }),
  onRequest(BankAccountsActions, 'createTrustlyAccount', { ...fetchSteps, success: createTrustlyAccountSuccess }),
  onRequest(BankAccountsActions, 'deleteAccount', { ...fetchSteps, success: deleteAccountSuccess }),
  on(BankAccountsActions.turnOnEditMode, turnOnEditMode),
  on(BankAccountsActions.turnOffEditMode, turnOffEditMode),
  on(BankAccountsActions.toggleEditMode, toggleEditMode),
  on(UserActions.logout, () => initialState),
);

export default bankAccountsReducer;

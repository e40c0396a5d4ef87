import type { Reducer } from '@reduxjs/toolkit';
import type { Bank } from '#/api/records/bank';
import { actionSet } from '#/core/store/actionSet';
import { fetchSteps, unfetched, type FetchResult, type FetchState } from '#/core/store/fetchState';
import { request } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type BankShape = Bank;

export type BanksState = FetchState<Bank[]>;

export const getInitialState = (overrides?: Partial<BanksState>): BanksState => ({ ...unfetched([]), ...overrides });
export const initialState = getInitialState();

export const { actions: BanksActions, types: BanksTypes } = actionSet('Banks/', {
  getBanksData: () => ({}),
  ...request('getBanks')<{ etag?: string | null } | undefined, FetchResult<Bank[]>>(),
});

export const banksReducer: Reducer<BanksState> = sliceReducer(
  initialState,
  onRequest(BanksActions, 'getBanks', fetchSteps),
  on(UserActions.logout, () => initialState),
);

import type { Reducer } from '@reduxjs/toolkit';
import { actionSet } from '../store/actionSet';
import { on, sliceReducer } from '../store/sliceReducer';
import { UserActions } from '../user/userSlice';

export type TokenState = {
  isRenewTokenProgress: boolean;
  isRenewTokenSuccess: boolean;
  renewTokenError: unknown;
};

export const getInitialState = (overrides?: Partial<TokenState>): TokenState => ({
  isRenewTokenProgress: false,
  isRenewTokenSuccess: false,
  renewTokenError: '',
  ...overrides,
});

const initialState = getInitialState();

const outcome = (data?: unknown) => ({ data });
const failure = (error?: unknown) => ({ error });

export const { actions: TokenActions, types: TokenTypes } = actionSet('Token/', {
  checkAuthToken: () => ({}),
  checkAuthTokenSuccess: outcome,
  checkAuthTokenFail: outcome,
  checkAuthTokenError: outcome,
  renewToken: () => ({}),
  renewTokenSuccess: (newToken?: string) => ({ data: newToken }),
  renewTokenFail: outcome,
  renewTokenError: outcome,
  setAuthToken: (userData: { accessToken: string }) => ({ userData }),
  setAuthTokenSuccess: (token?: string) => ({ token }),
  setAuthTokenError: failure,
  removeAuthToken: () => ({}),
  removeAuthTokenSuccess: () => ({}),
  removeAuthTokenError: failure,
});

export const tokenReducer: Reducer<TokenState> = sliceReducer(
  initialState,
  on(TokenActions.renewToken, () => getInitialState({ isRenewTokenProgress: true })),
  on(TokenActions.renewTokenSuccess, () => getInitialState({ isRenewTokenSuccess: true })),
  on([TokenActions.renewTokenFail, TokenActions.renewTokenError], (_state, { data }) =>
    getInitialState({ renewTokenError: data }),
  ),
  on(UserActions.logout, () => initialState),
);

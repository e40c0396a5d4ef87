import type { Reducer } from '@reduxjs/toolkit';
import { actionSet } from '../store/actionSet';
import { on, sliceReducer } from '../store/sliceReducer';
import type { AppleCredential, SocialToken } from '../user/accountRequests';
import { UserActions } from '../user/userSlice';

export type TokenState = {
  isRenewTokenProgress: boolean;
  isRenewTokenSuccess: boolean;
  renewTokenError: unknown;
  /** What Google or Facebook gave for a user without an account yet. This slice is never saved. */
  socialToken: SocialToken | null;
  /** The same of Apple. */
  appleCredential: AppleCredential | null;
};

export const getInitialState = (overrides?: Partial<TokenState>): TokenState => ({
  isRenewTokenProgress: false,
  isRenewTokenSuccess: false,
  renewTokenError: '',
  socialToken: null,
  appleCredential: null,
  ...overrides,
});

const signal = () => ({});
const outcome = (data?: unknown) => ({ data });
const failure = (error?: unknown) => ({ error });

export const { actions: TokenActions, types: TokenTypes } = actionSet('Token/', {
  checkAuthToken: signal,
  checkAuthTokenSuccess: outcome,
  checkAuthTokenFail: outcome,
  checkAuthTokenError: outcome,
  renewToken: signal,
  renewTokenSuccess: (newToken?: string) => ({ data: newToken }),
  renewTokenFail: outcome,
  renewTokenError: outcome,
  setAuthToken: (userData: { accessToken?: string }) => ({ userData }),
  setAuthTokenSuccess: (token?: string) => ({ token }),
  setAuthTokenError: failure,
  removeAuthToken: signal,
  removeAuthTokenSuccess: signal,
  removeAuthTokenError: failure,
});

const initialState = getInitialState();

export const tokenReducer: Reducer<TokenState> = sliceReducer(
  initialState,
  on(TokenActions.renewToken, (state) => {
    Object.assign(state, { isRenewTokenProgress: true, isRenewTokenSuccess: false, renewTokenError: '' });
  }),
  on(TokenActions.renewTokenSuccess, (state) => {
    Object.assign(state, { isRenewTokenProgress: false, isRenewTokenSuccess: true, renewTokenError: '' });
  }),
  on([TokenActions.renewTokenFail, TokenActions.renewTokenError], (state, { data }) => {
    Object.assign(state, { isRenewTokenProgress: false, isRenewTokenSuccess: false, renewTokenError: data });
  }),
  on(UserActions.userExistsSuccess, (state, { data }) => {
    state.socialToken = data.token ?? null;
    state.appleCredential = data.appleAuthRequestResponse ?? null;
  }),
  on(UserActions.logout, () => initialState),
);

import type { Reducer } from '@reduxjs/toolkit';
import { actionSet } from '../store/actionSet';
import { on, sliceReducer } from '../store/sliceReducer';
import type { AppleCredential, SocialToken } from '../user/accountRequests';
import { UserActions } from '../user/userSlice';

const defaults = {
  isRenewTokenProgress: false,
  isRenewTokenSuccess: false,
  renewTokenError: '' as unknown,
  /** What Google or Facebook gave for a user without an account yet. This slice is never saved. */
  socialToken: null as SocialToken | null,
  /** The same of Apple. */
  appleCredential: null as AppleCredential | null,
};

export type TokenState = typeof defaults;

export const getInitialState = (overrides?: Partial<TokenState>): TokenState => ({ ...defaults, ...overrides });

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

import type { Reducer } from '@reduxjs/toolkit';
import type { BalancePayload } from '#/api/proto/tobrin/gamification/v1/level';
import type { Balance } from '#/api/records/balance';
import { actionSet } from '#/core/store/actionSet';
import { errorText, type FetchResult } from '#/core/store/fetchState';
import { request } from '#/core/store/requestActions';
import { on, setFields, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

/** When the wait for an account from Trustly ends, and which accounts the user had before, once a list has come. */
export type TrustlyWait = { until: number; knownIds?: number[] };

const initialState = {
  inProgress: false,
  inRefresh: false,
  /** A bag was recycled since the balance was looked at. */
  isNeedUpdate: false,
  /** The user has chosen a bank account at Trustly, and it is awaited. */
  trustly_sa_in_progress: false,
  error: '' as unknown,
  balanceId: 0,
  accountId: 0,
  currency: 'SEK',
  cash: 0,
  points: 0,
  co2: 0,
  /** As the update stream has told it last. */
  xp: 0,
  pendingCO2: 0,
  pendingCash: 0,
  pendingPoints: 0,
  pendingTreasure: 0,
  donations: 0,
  redeems: 0,
  scans: 0,
  transfers: 0,
  privateStations: 0,
  /** Saved and restored, a date is a text. */
  timestampCreated: new Date(0) as Date | string,
  timestampModified: new Date(0) as Date | string,
  isRedDotOnRewardsTab: false,
  bonuses: { countLeft: null, allowDateScan: null } as { countLeft?: number | null; allowDateScan?: string | null },
  currentUserXp: 0,
};

/** Cash is in the service's base currency, CO2 in grams. */
export type BalanceState = typeof initialState &
  Partial<Omit<Balance, keyof typeof initialState>> & {
    trustlyWait?: TrustlyWait;
    /** What the marketing service was told last. */
    lastBrazeBalanceData?: Record<string, unknown>;
  };

/** A balance that a component is given. */
export type BalanceShape = Pick<
  BalanceState,
  'inProgress' | 'balanceId' | 'accountId' | 'cash' | 'points' | 'co2' | 'donations' | 'redeems' | 'scans' | 'transfers'
> & { error: string; currency?: 'SEK' };

export const getInitialState = (overrides?: Partial<BalanceState>): BalanceState => ({ ...initialState, ...overrides });

export const { actions: BalanceActions, types: BalanceTypes } = actionSet('Balance/', {
  ...request('getBalance')<object | undefined, FetchResult<Balance>>(),
  ...request('refresh')<object | undefined, FetchResult<Balance>>(),
  setBalanceFromStorage: (data: Partial<BalanceState>) => ({ data }),
  setBalanceData: (data: BalancePayload) => ({ data }),
  setCurrentUserXp: (xp: number) => ({ xp }),
  setIsNeedUpdate: (data: boolean) => ({ data }),
  incrementPrivateStation: () => ({}),
  setIsRedDotOnRewardsTab: (data: boolean) => ({ data }),
  changeTrustlyInProgressStatus: (status: boolean) => ({ status }),
  setTrustlyWait: (wait: TrustlyWait) => ({ wait }),
  setLastBrazeBalanceData: (data: Record<string, unknown>) => ({ data }),
});

/** A field that a newer record lacks keeps its value. */
function takeOver(state: BalanceState, record: Partial<BalanceState> = {}) {
  Object.assign(state, Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)));
}

const textOf = (error: unknown) => String(errorText(error) ?? '');

export const balanceReducer: Reducer<BalanceState> = sliceReducer(
  getInitialState(),
  on(BalanceActions.getBalance, setFields({ inProgress: true, error: '' })),
  on(BalanceActions.getBalanceSuccess, (state, { data }) => {
    takeOver(state, data.data);
    state.inProgress = false;
    state.inRefresh = false;
  }),
  on(BalanceActions.getBalanceFail, (state, { error }) => {
    state.error = error;
    state.inProgress = false;
    state.inRefresh = false;
  }),
  on(BalanceActions.getBalanceError, (state, { error }) => {
    state.error = textOf(error);
    state.inProgress = false;
    state.inRefresh = false;
  }),

  on(BalanceActions.refresh, setFields({ inRefresh: true, error: '' })),
  on(BalanceActions.refreshSuccess, (state, { data }) => {
    takeOver(state, data.data);
    state.inRefresh = false;
  }),
  on(BalanceActions.refreshFail, (state, { error }) => {
    state.error = error;
    state.inRefresh = false;
  }),
  on(BalanceActions.refreshError, (state, { error }) => {
    state.error = textOf(error);
    state.inRefresh = false;
  }),

  on(BalanceActions.setBalanceFromStorage, (state, { data }) => takeOver(state, data)),
  on(BalanceActions.setBalanceData, (state, { data }) => {
    state.cash = data.totalCash;
    state.points = data.totalPoints;
    state.co2 = data.totalCo2;
    state.xp = data.totalXp;
    state.currentUserXp = data.totalXp;
    state.pendingCO2 = data.totalPendingCo2;
    state.pendingCash = data.totalPendingCash;
    state.pendingPoints = data.totalPendingPoints;
    state.treasure = data.treasure;
  }),
  on(BalanceActions.setCurrentUserXp, (state, { xp }) => {
    state.xp = xp;
    state.currentUserXp = xp;
  }),

  on(BalanceActions.setIsNeedUpdate, setFieldToData('isNeedUpdate')),
  on(BalanceActions.incrementPrivateStation, (state) => {
    state.privateStations += 1;
  }),
  on(BalanceActions.setIsRedDotOnRewardsTab, setFieldToData('isRedDotOnRewardsTab')),
  on(BalanceActions.changeTrustlyInProgressStatus, (state, { status }) => {
    state.trustly_sa_in_progress = status;
    delete state.trustlyWait;
  }),
  on(BalanceActions.setTrustlyWait, (state, { wait }) => {
    state.trustlyWait = wait;
  }),
  on(BalanceActions.setLastBrazeBalanceData, setFieldToData('lastBrazeBalanceData')),
  on(UserActions.logout, () => getInitialState()),
);

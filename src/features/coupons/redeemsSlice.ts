import type { Reducer } from '@reduxjs/toolkit';
import type { NextPossibleRedeem, NextPossibleRedeems } from '#/api/records/nextPossibleRedeem';
import type { Redeem } from '#/api/records/redeem';
import type { Voucher } from '#/api/records/voucher';
import { actionSet } from '#/core/store/actionSet';
import {
  clearFetchError,
  errorText,
  fetchSteps,
  unfetched,
  type FetchResult,
  type FetchState,
} from '#/core/store/fetchState';
import { change, failWithInfo, request, requestOnce } from '#/core/store/requestActions';
import { on, onRequest, setField, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type RedeemShape = Redeem;
export type NextPossibleRedeemEntry = NextPossibleRedeem;

/** Without a limit the service sends one short page. */
export const ALL_REDEEMS = { limit: 1000 };

/** What is sent to take a coupon: its record, with its id under the service's name. */
export type RedeemRequest = Partial<Omit<Voucher, 'id'>> & { voucher_type_id: string; deviceUID: string };

/** Of the store's coupons, and of the cashback coupons. */
type NextRedeemsField = 'nextPossibleRedeems' | 'nextPossibleRedeemsReceipts';

export type RedeemsState = FetchState<Redeem[]> &
  Record<NextRedeemsField, NextPossibleRedeems> &
  Record<`${NextRedeemsField}InProgress` | `${NextRedeemsField}UpdateNeeded`, boolean> &
  Record<`${NextRedeemsField}InProgressError`, unknown> & {
    /** Which attempt the next automatic review of a receipt is. */
    userRedeemMLTries: number;
  };

export const getInitialState = (overrides?: Partial<RedeemsState>): RedeemsState => ({
  ...unfetched([]),
  nextPossibleRedeems: {},
  nextPossibleRedeemsInProgress: false,
  nextPossibleRedeemsInProgressError: '',
  nextPossibleRedeemsUpdateNeeded: true,
  nextPossibleRedeemsReceipts: {},
  nextPossibleRedeemsReceiptsInProgress: false,
  nextPossibleRedeemsReceiptsInProgressError: '',
  nextPossibleRedeemsReceiptsUpdateNeeded: true,
  userRedeemMLTries: 1,
  ...overrides,
});

const {
  actions: { setUserRedeemMlTries, ...actions },
  types,
} = actionSet('Redeems/', {
  ...request('getRedeems')<{ limit?: number } | undefined, FetchResult<Redeem[]>>(),
  ...requestOnce('redeemVoucher')<RedeemRequest, FetchResult<Redeem>>(),
  redeemVoucherFail: failWithInfo,
  /** Of a coupon whose answer got lost, which may be there all the same. */
  followCoupon: (order: RedeemRequest, lost: { key: string; firstSentAt: number }) => ({ order, ...lost }),
  ...change('updateRedeem')<Pick<Redeem, 'id'> & Partial<Redeem>, FetchResult<Redeem>>(),
  // `voucherId` is the redeem's own id here.
  ...change('markAsDoneRedeem')<{ voucherId: string }, FetchResult<{ _id: string }>>(),
  clearRedeemError: () => ({}),

  ...request('getNextPossibleRedeems')<object | undefined, NextPossibleRedeems>(),
  ...request('getNextPossibleRedeemsBrand')<{ brandId: string }, NextPossibleRedeems>(),
  ...request('getNextPossibleRedeemsReceipts')<object | undefined, NextPossibleRedeems>(),
  setNextPossibleRedeemUpdateNeeded: (value: boolean) => ({ value }),
  setNextPossibleRedeemReceiptsUpdateNeeded: (value: boolean) => ({ value }),

  ...request('getTrustlySelectAccountUrl')<object | undefined>(),
  // Spelled so that "ML" is one word of the type.
  setUserRedeemMlTries: (value: number) => ({ value }),
});

export const RedeemsActions = { ...actions, setUserRedeemMLTries: setUserRedeemMlTries };
export const RedeemsTypes = types;

function nextRedeemsSteps(field: NextRedeemsField) {
  const fail = (state: RedeemsState, { error }: { error: unknown }) => {
    state[`${field}InProgress`] = false;
    state[`${field}InProgressError`] = errorText(error);
  };
  return {
    start: (state: RedeemsState) => {
      state[`${field}InProgress`] = true;
      state[`${field}InProgressError`] = '';
    },
    success: (state: RedeemsState, { data }: { data: NextPossibleRedeems }) => {
      state[field] = data;
      state[`${field}UpdateNeeded`] = false;
      state[`${field}InProgress`] = false;
    },
    fail,
    error: fail,
  };
}

export const redeemsReducer: Reducer<RedeemsState> = sliceReducer(
  getInitialState(),
  onRequest(RedeemsActions, 'getRedeems', fetchSteps),
  onRequest(RedeemsActions, 'redeemVoucher', {
    ...fetchSteps,
    success: (state, { data: { data: redeem } }) => {
      // A repeat brings the one that was bought, which the list may hold by now. Money leaves no code to show.
      const others = state.data.filter(({ id }) => id !== redeem.id);
      if (redeem.couponMethod !== 'money') state.data = [...others, redeem];
      state.inProgress = false;
    },
  }),
  onRequest(RedeemsActions, 'updateRedeem', {
    ...fetchSteps,
    success: (state, { data: { data: updated } }) => {
      state.data = state.data.map((redeem) => (redeem.id === updated.id ? updated : redeem));
      state.inProgress = false;
    },
  }),
  onRequest(RedeemsActions, 'markAsDoneRedeem', {
    ...fetchSteps,
    success: (state, { data: { data: used } }) => {
      state.data = state.data.filter(({ id }) => id !== used._id);
      state.inProgress = false;
    },
  }),
  on(RedeemsActions.clearRedeemError, clearFetchError),

  onRequest(RedeemsActions, 'getNextPossibleRedeems', nextRedeemsSteps('nextPossibleRedeems')),
  onRequest(RedeemsActions, 'getNextPossibleRedeemsBrand', {
    ...nextRedeemsSteps('nextPossibleRedeems'),
    success: (state, { data }) => {
      Object.assign(state.nextPossibleRedeems, data);
      state.nextPossibleRedeemsInProgress = false;
    },
  }),
  onRequest(RedeemsActions, 'getNextPossibleRedeemsReceipts', nextRedeemsSteps('nextPossibleRedeemsReceipts')),
  on(RedeemsActions.setNextPossibleRedeemUpdateNeeded, setField('nextPossibleRedeemsUpdateNeeded')),
  on(RedeemsActions.setNextPossibleRedeemReceiptsUpdateNeeded, setField('nextPossibleRedeemsReceiptsUpdateNeeded')),

  on(RedeemsActions.setUserRedeemMLTries, setField('userRedeemMLTries')),
  on(UserActions.logout, () => getInitialState()),
);

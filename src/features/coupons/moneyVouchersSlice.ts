import type { Reducer } from '@reduxjs/toolkit';
import type { NextPossibleRedeems } from '#/api/records/nextPossibleRedeem';
import type { Voucher } from '#/api/records/voucher';
import { actionSet } from '#/core/store/actionSet';
import { cleanList, errorText, fetchSteps, unfetched, type FetchResult } from '#/core/store/fetchState';
import { request } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type MoneyVoucherShape = Voucher;

const initialState = {
  ...unfetched<Voucher[]>([]),
  nextPossibleRedeems: {} as NextPossibleRedeems,
  nextPossibleRedeemsInProgress: false,
};

export type MoneyVouchersState = typeof initialState;

export const getInitialState = (overrides?: Partial<MoneyVouchersState>) => ({ ...initialState, ...overrides });

export const { actions: MoneyVouchersActions, types: MoneyVouchersTypes } = actionSet('MoneyVouchers/', {
  getMoneyVouchersData: () => ({}),
  ...request('getMoneyVouchers')<{ etag?: string | null } | undefined, FetchResult<Voucher[]>>(),
  cleanMoneyVouchers: () => ({}),
  ...request('getMoneyVouchersValidation')<{ deviceUID: string } | undefined, FetchResult<NextPossibleRedeems>>(),
});

function failValidation(state: MoneyVouchersState, { error }: { error: unknown }) {
  state.nextPossibleRedeemsInProgress = false;
  state.error = errorText(error);
}

export const moneyVouchersReducer: Reducer<MoneyVouchersState> = sliceReducer(
  getInitialState(),
  onRequest(MoneyVouchersActions, 'getMoneyVouchers', fetchSteps),
  on(MoneyVouchersActions.cleanMoneyVouchers, cleanList),
  onRequest(MoneyVouchersActions, 'getMoneyVouchersValidation', {
    start: (state) => {
      state.nextPossibleRedeemsInProgress = true;
      state.error = '';
    },
    success: (state, { data }) => {
      state.nextPossibleRedeems = data.data;
      state.nextPossibleRedeemsInProgress = false;
    },
    fail: failValidation,
    error: failValidation,
  }),
  on(UserActions.logout, () => getInitialState()),
);

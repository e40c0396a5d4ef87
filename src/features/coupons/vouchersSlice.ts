import type { Reducer } from '@reduxjs/toolkit';
import type { ShareLink, Voucher } from '#/api/records/voucher';
import { actionSet } from '#/core/store/actionSet';
import {
  cleanList,
  clearFetchError,
  fetchSteps,
  unfetched,
  type FetchResult,
  type FetchState,
} from '#/core/store/fetchState';
import { failWithInfo, request } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type VoucherShape = Voucher;

/** All requests share `inProgress`. */
export type VouchersState = FetchState<Voucher[]> & {
  /** The last answer about a share link. */
  url: FetchResult<unknown> | null;
  /** The last answer to a validation. */
  valideVoucher?: FetchResult<unknown>;
};

export const getInitialState = (overrides?: Partial<VouchersState>): VouchersState => ({
  ...unfetched([]),
  url: null,
  ...overrides,
});

export const { actions: VouchersActions, types: VouchersTypes } = actionSet('Vouchers/', {
  getVouchersData: (data?: { isRemoveEtag?: boolean }) => ({ data }),
  ...request('getVouchers')<{ etag?: string | null } | undefined, FetchResult<Voucher[]>>(),
  cleanVouchers: () => ({}),
  ...request('getVoucherShareUrl')<object, FetchResult<ShareLink | undefined>>(),
  getVoucherShareUrlFail: failWithInfo,
  ...request('rollbackShareUrl')<{ voucherId: string }, FetchResult<unknown>>(),
  rollbackShareUrlFail: failWithInfo,
  ...request('validateVoucher')<{ voucherId: string; deviceUID?: string }, FetchResult<unknown>>(),
  validateVoucherFail: failWithInfo,
  clearVoucherError: () => ({}),
});

const keepAnswer =
  (field: 'url' | 'valideVoucher') =>
  (state: VouchersState, { data }: { data: FetchResult<unknown> }) => {
    state[field] = data;
    state.inProgress = false;
  };

export const vouchersReducer: Reducer<VouchersState> = sliceReducer(
  getInitialState(),
  onRequest(VouchersActions, 'getVouchers', fetchSteps),
  onRequest(VouchersActions, ['getVoucherShareUrl', 'rollbackShareUrl'], { ...fetchSteps, success: keepAnswer('url') }),
  onRequest(VouchersActions, 'validateVoucher', { ...fetchSteps, success: keepAnswer('valideVoucher') }),
  on(VouchersActions.cleanVouchers, cleanList),
  on(VouchersActions.clearVoucherError, clearFetchError),
  on(UserActions.logout, () => getInitialState()),
);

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
import { change, failWithInfo, request, requestOnce } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type VoucherShape = Voucher;

/** All requests share `inProgress`. */
export type VouchersState = FetchState<Voucher[]> & {
  /** The last answer about a share link. */
  url: FetchResult<unknown> | null;
  /** Links that are paid for and that the service gives once, until the user has saved them. By the coupon's id. */
  sharedUrls: Record<string, string | undefined>;
  /** The last answer to a validation. */
  valideVoucher?: FetchResult<unknown>;
};

export const getInitialState = (overrides?: Partial<VouchersState>): VouchersState => ({
  ...unfetched([]),
  url: null,
  sharedUrls: {},
  ...overrides,
});

export const { actions: VouchersActions, types: VouchersTypes } = actionSet('Vouchers/', {
  getVouchersData: (data?: { isRemoveEtag?: boolean }) => ({ data }),
  ...request('getVouchers')<{ etag?: string | null } | undefined, FetchResult<Voucher[]>>(),
  cleanVouchers: () => ({}),
  ...requestOnce('getVoucherShareUrl')<{ voucher_type_id: string; deviceUID?: string }, FetchResult<ShareLink>>(),
  getVoucherShareUrlFail: failWithInfo,
  keepSharedUrl: (couponId: string, url: string) => ({ couponId, url }),
  forgetSharedUrl: (couponId: string) => ({ couponId }),
  ...change('rollbackShareUrl')<{ voucherId: string }, FetchResult<unknown>>(),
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
  on(VouchersActions.keepSharedUrl, ({ sharedUrls }, { couponId, url }) => {
    sharedUrls[couponId] = url;
  }),
  on(VouchersActions.forgetSharedUrl, ({ sharedUrls }, { couponId }) => {
    delete sharedUrls[couponId];
  }),
  on(VouchersActions.cleanVouchers, cleanList),
  on(VouchersActions.clearVoucherError, clearFetchError),
  on(UserActions.logout, () => getInitialState()),
);

import type { Reducer } from '@reduxjs/toolkit';
import type { Brand } from '#/api/records/brand';
import { actionSet } from '#/core/store/actionSet';
import { cleanList, fetchSteps, unfetched, type FetchResult, type FetchState } from '#/core/store/fetchState';
import { request } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type BrandShape = Brand;

export type BrandsState = FetchState<Brand[]>;

export const getInitialState = (overrides?: Partial<BrandsState>): BrandsState => ({ ...unfetched([]), ...overrides });

export const { actions: BrandsActions, types: BrandsTypes } = actionSet('Brands/', {
  getBrandsData: () => ({}),
  ...request('getBrands')<{ etag?: string | null } | undefined, FetchResult<Brand[] | undefined>>(),
  cleanBrands: () => ({}),
});

export const brandsReducer: Reducer<BrandsState> = sliceReducer(
  getInitialState(),
  onRequest(BrandsActions, 'getBrands', {
    ...fetchSteps,
    // No etag is kept: the list always comes whole.
    success: (state, { data }) => {
      state.inProgress = false;
      if (data.data) state.data = data.data;
    },
  }),
  on(BrandsActions.cleanBrands, cleanList),
  on(UserActions.logout, () => getInitialState()),
);

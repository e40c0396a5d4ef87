import type { Reducer } from '@reduxjs/toolkit';
import type { CampaignAnswer, Charity, CharityCampaign } from '#/api/records/charity';
import { actionSet } from '#/core/store/actionSet';
import {
  fetchError,
  fetchFail,
  fetchSteps,
  unfetched,
  type FetchResult,
  type FetchState,
  type Resolve,
} from '#/core/store/fetchState';
import { request } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type CharityShape = Charity;

export type CharitiesState = FetchState<Charity[]> & { charityButtonCampaign: CharityCampaign | null };

export const getInitialState = (overrides?: Partial<CharitiesState>): CharitiesState => ({
  ...unfetched([]),
  charityButtonCampaign: null,
  ...overrides,
});
export const initialState = getInitialState();

export const { actions: CharitiesActions, types: CharitiesTypes } = actionSet('Charities/', {
  getDonationsData: (resolve?: Resolve<Charity[]>) => ({ resolve }),
  ...request('getCharities')<{ etag?: string | null } | undefined, FetchResult<Charity[]>>(),
  cleanCharities: () => ({}),
  ...request('getCharityButtonDetails')<object | undefined, CampaignAnswer>(),
});

export function cleanCharities(state: CharitiesState) {
  state.data = [];
  state.etag = null;
}

export function getCharityButtonDetailsSuccess(state: CharitiesState, { data: answer }: { data: CampaignAnswer }) {
  state.charityButtonCampaign = answer?.data ? { ...answer.data, _id: answer._id } : null;
}

export const charitiesReducer: Reducer<CharitiesState> = sliceReducer(
  initialState,
  onRequest(CharitiesActions, 'getCharities', fetchSteps),
  on(CharitiesActions.cleanCharities, cleanCharities),
  onRequest(CharitiesActions, 'getCharityButtonDetails', {
    success: getCharityButtonDetailsSuccess,
    fail: fetchFail,
    error: fetchError,
  }),
  on(UserActions.logout, () => initialState),
);

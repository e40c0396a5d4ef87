import type { Reducer } from '@reduxjs/toolkit';
import type { StationType } from '#/api/records/stationType';
import { actionSet } from '#/core/store/actionSet';
import { fetchSteps, unfetched, type FetchResult, type FetchState } from '#/core/store/fetchState';
import { request } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type StationTypesState = FetchState<StationType[]>;

const initialState: StationTypesState = unfetched([]);

export const { actions: StationTypesActions, types: StationTypesTypes } = actionSet('Stations/', {
  /** Fetches them unless they are here already. */
  getStationTypesData: () => ({}),
  ...request('getStationTypes')<{ etag?: string | null } | undefined, FetchResult<StationType[]>>(),
});

export const stationTypesReducer: Reducer<StationTypesState> = sliceReducer(
  initialState,
  onRequest(StationTypesActions, 'getStationTypes', fetchSteps),
  on(UserActions.logout, () => initialState),
);

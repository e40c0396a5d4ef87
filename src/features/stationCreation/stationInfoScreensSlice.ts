import type { Reducer } from '@reduxjs/toolkit';
import type { StationInfoScreen } from '#/api/records/stationInfoScreen';
import { actionSet } from '#/core/store/actionSet';
import { on, sliceReducer } from '#/core/store/sliceReducer';
import { StoreEntity } from '#/core/store/StoreEntity';
import { UserActions } from '#/core/user/userSlice';

const infoScreens = new StoreEntity({
  entityName: 'infoScreens',
  entityInitialValue: {} as Partial<Record<string, StationInfoScreen>>,
  actionsPrefix: 'StationInfoScreens/',
  withEtag: true,
});

export type StationInfoScreensState = typeof infoScreens.initialState;

export const getInitialState = (overrides?: Partial<StationInfoScreensState>): StationInfoScreensState => ({
  ...infoScreens.initialState,
  ...overrides,
});
export const initialState = getInitialState();

export const { actions: StationInfoScreensActions, types: StationInfoScreensTypes } = actionSet(
  'StationInfoScreens/',
  infoScreens.actionDefinitions,
);

export const stationInfoScreensReducer: Reducer<StationInfoScreensState> = sliceReducer(
  initialState,
  infoScreens.actions,
  on(UserActions.logout, () => initialState),
);

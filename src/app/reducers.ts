import type { StateFromReducersMapObject } from '@reduxjs/toolkit';
import { appInfoReducer } from '#/core/appInfo/appInfoSlice';
import { appSettingsReducer } from '#/core/appSettings/appSettingsSlice';
import { deviceReducer } from '#/core/device/deviceSlice';
import { infiniteScrollReducer } from '#/core/infiniteScroll/infiniteScrollSlice';

/** One key per slice. */
export const reducers = {
  appInfo: appInfoReducer,
  appSettings: appSettingsReducer,
  device: deviceReducer,
  infiniteScroll: infiniteScrollReducer,
};

export type RootState = StateFromReducersMapObject<typeof reducers>;

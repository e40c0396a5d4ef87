import type { StateFromReducersMapObject } from '@reduxjs/toolkit';
import { analyticsReducer } from '#/core/analytics/analyticsSlice';
import { appReducer } from '#/core/app/appSlice';
import { appErrorNotificationReducer } from '#/core/appErrorNotification/appErrorNotificationSlice';
import { appInfoReducer } from '#/core/appInfo/appInfoSlice';
import { appNotificationReducer } from '#/core/appNotification/appNotificationSlice';
import { appSettingsReducer } from '#/core/appSettings/appSettingsSlice';
import { appTrophyNotificationReducer } from '#/core/appTrophyNotification/appTrophyNotificationSlice';
import { deviceReducer } from '#/core/device/deviceSlice';
import { infiniteScrollReducer } from '#/core/infiniteScroll/infiniteScrollSlice';
import { tokenReducer } from '#/core/token/tokenSlice';
import { userReducer } from '#/core/user/userSlice';
import { guidesReducer } from '#/features/guides/guidesSlice';

/** One key per slice. */
export const reducers = {
  analytics: analyticsReducer,
  app: appReducer,
  appErrorNotification: appErrorNotificationReducer,
  appInfo: appInfoReducer,
  appNotification: appNotificationReducer,
  appSettings: appSettingsReducer,
  appTrophyNotification: appTrophyNotificationReducer,
  device: deviceReducer,
  guides: guidesReducer,
  infiniteScroll: infiniteScrollReducer,
  token: tokenReducer,
  user: userReducer,
};

export type RootState = StateFromReducersMapObject<typeof reducers>;

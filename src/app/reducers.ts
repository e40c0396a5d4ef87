import type { StateFromReducersMapObject } from '@reduxjs/toolkit';
import { analyticsReducer } from '#/core/analytics/analyticsSlice';
import { appReducer } from '#/core/app/appSlice';
import { appErrorNotificationReducer } from '#/core/appErrorNotification/appErrorNotificationSlice';
import { appInfoReducer } from '#/core/appInfo/appInfoSlice';
import { appNotificationReducer } from '#/core/appNotification/appNotificationSlice';
import { appSettingsReducer } from '#/core/appSettings/appSettingsSlice';
import { appTrophyNotificationReducer } from '#/core/appTrophyNotification/appTrophyNotificationSlice';
import { deviceReducer } from '#/core/device/deviceSlice';
import { formReducer } from '#/core/form/formSlice';
import { infiniteScrollReducer } from '#/core/infiniteScroll/infiniteScrollSlice';
import { tokenReducer } from '#/core/token/tokenSlice';
import { userReducer } from '#/core/user/userSlice';
import { balanceReducer } from '#/features/balance/balanceSlice';
import { challengesReducer } from '#/features/challenges/challengesSlice';
import { lotteriesReducer } from '#/features/challenges/lotteriesSlice';
import { guidesReducer } from '#/features/guides/guidesSlice';
import { household } from '#/features/household/householdSlice';
import { levelsReducer } from '#/features/levels/levelsSlice';
import { missionsReducer } from '#/features/missions/missionsSlice';
import { problemReportReducer } from '#/features/problemReport/problemReportSlice';
import { floatingRewardsReducer } from '#/features/rewards/floatingRewardsSlice';
import { overlayGamificationReducer } from '#/features/rewards/overlayGamificationSlice';
import { scannerReducer } from '#/features/scanner/scannerSlice';
import { stationReducer } from '#/features/stations/stationSlice';
import { stationsReducer } from '#/features/stations/stationsSlice';
import { stationTypesReducer } from '#/features/stations/stationTypesSlice';
import { streaksReducer } from '#/features/streaks/streaksSlice';

/** One key per slice. */
export const reducers = {
  analytics: analyticsReducer,
  app: appReducer,
  appErrorNotification: appErrorNotificationReducer,
  appInfo: appInfoReducer,
  appNotification: appNotificationReducer,
  appSettings: appSettingsReducer,
  appTrophyNotification: appTrophyNotificationReducer,
  balance: balanceReducer,
  challenges: challengesReducer,
  device: deviceReducer,
  floatingRewards: floatingRewardsReducer,
  form: formReducer,
  guides: guidesReducer,
  household,
  infiniteScroll: infiniteScrollReducer,
  levels: levelsReducer,
  lotteries: lotteriesReducer,
  missions: missionsReducer,
  overlayGamification: overlayGamificationReducer,
  problemReport: problemReportReducer,
  scanner2: scannerReducer,
  station: stationReducer,
  stations: stationsReducer,
  stationTypes: stationTypesReducer,
  streaks: streaksReducer,
  token: tokenReducer,
  user: userReducer,
};

export type RootState = StateFromReducersMapObject<typeof reducers>;

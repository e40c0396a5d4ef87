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
import { phasesReducer } from '#/core/store/phases';
import { tokenReducer } from '#/core/token/tokenSlice';
import { userReducer } from '#/core/user/userSlice';
import { balanceReducer } from '#/features/balance/balanceSlice';
import { bankAccountsReducer } from '#/features/bankAccounts/bankAccountsSlice';
import { banksReducer } from '#/features/bankAccounts/banksSlice';
import { brandsReducer } from '#/features/brands/brandsSlice';
import { receiptsReducer } from '#/features/cashback/receiptsSlice';
import { challengesReducer } from '#/features/challenges/challengesSlice';
import { lotteriesReducer } from '#/features/challenges/lotteriesSlice';
import { trophiesReducer } from '#/features/challenges/trophiesSlice';
import { charitiesReducer } from '#/features/charities/charitiesSlice';
import { moneyVouchersReducer } from '#/features/coupons/moneyVouchersSlice';
import { redeemsReducer } from '#/features/coupons/redeemsSlice';
import { vouchersReducer } from '#/features/coupons/vouchersSlice';
import { guidesReducer } from '#/features/guides/guidesSlice';
import { household } from '#/features/household/householdSlice';
import { impactReducer } from '#/features/impact/impactSlice';
import { levelsReducer } from '#/features/levels/levelsSlice';
import { missionsReducer } from '#/features/missions/missionsSlice';
import { crowdsourcedPackagesReducer } from '#/features/packageData/crowdsourcedPackagesSlice';
import { newPackageReducer } from '#/features/packageData/newPackageSlice';
import { transactionReducer } from '#/features/payments/transactionSlice';
import { problemReportReducer } from '#/features/problemReport/problemReportSlice';
import { floatingRewardsReducer } from '#/features/rewards/floatingRewardsSlice';
import { overlayGamificationReducer } from '#/features/rewards/overlayGamificationSlice';
import { scannerReducer } from '#/features/scanner/scannerSlice';
import { shoppingList } from '#/features/shoppingLists/shoppingListSlice';
import { stationInfoScreensReducer } from '#/features/stationCreation/stationInfoScreensSlice';
import { stationReducer } from '#/features/stations/stationSlice';
import { stationsReducer } from '#/features/stations/stationsSlice';
import { stationTypesReducer } from '#/features/stations/stationTypesSlice';
import { streaksReducer } from '#/features/streaks/streaksSlice';
import { surveyReducer } from '#/features/survey/surveySlice';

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
  bankAccounts: bankAccountsReducer,
  banks: banksReducer,
  brands: brandsReducer,
  challenges: challengesReducer,
  charities: charitiesReducer,
  crowdsourcedPackages: crowdsourcedPackagesReducer,
  device: deviceReducer,
  floatingRewards: floatingRewardsReducer,
  form: formReducer,
  guides: guidesReducer,
  household,
  impact: impactReducer,
  infiniteScroll: infiniteScrollReducer,
  levels: levelsReducer,
  lotteries: lotteriesReducer,
  missions: missionsReducer,
  moneyVouchers: moneyVouchersReducer,
  newPackage: newPackageReducer,
  overlayGamification: overlayGamificationReducer,
  phases: phasesReducer,
  problemReport: problemReportReducer,
  receipts: receiptsReducer,
  redeems: redeemsReducer,
  scanner2: scannerReducer,
  shoppingList,
  station: stationReducer,
  stationInfoScreens: stationInfoScreensReducer,
  stations: stationsReducer,
  stationTypes: stationTypesReducer,
  streaks: streaksReducer,
  survey: surveyReducer,
  token: tokenReducer,
  transaction: transactionReducer,
  trophies: trophiesReducer,
  user: userReducer,
  vouchers: vouchersReducer,
};

export type RootState = StateFromReducersMapObject<typeof reducers>;

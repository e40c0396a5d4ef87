import type { Reducer } from '@reduxjs/toolkit';
import type { CountryListEntry } from '../appInfo/AppInfoRecord';
import { AppConfig } from '../config/AppConfig';
import { MOMENT_MAP_LANGUAGES, SUPPORTED_APP_LANGUAGES, SUPPORTED_APP_REGIONS } from '../config/locales';
import { ISActions } from '../infiniteScroll/infiniteScrollSlice';
import { getSystemLocale } from '../locale/getSystemLocale';
import { actionSet } from '../store/actionSet';
import { on, sliceReducer, type Steps } from '../store/sliceReducer';
import { UserActions } from '../user/userSlice';
import { privateRecyclingBag, type SelectedRecyclingBag } from './privateRecyclingBag';

/** What the sign-in screens remember of the last signed-in user. */
export type SavedUserData = {
  email?: string | null;
  fullname?: string | null;
  img?: unknown;
  lastLoginMethod?: string | null;
};

export type AppSettingsState = {
  locale: string;
  selectedCountry: string;
  /** The entry last chosen in a country list; on the global market, the user's real country. */
  selectedSecondaryCountry: Partial<CountryListEntry>;
  firstRun: boolean;
  getStartedSelectsPassed: boolean;
  howDoesItWorkAlreadySeen: boolean;
  verifyNumberAlreadySeen: boolean;
  lastDateNewsShown: string | null;
  lastDatePhoneVerifySeen: string | null;
  lastDatePushNotificationsScreenSeen: string | null;
  lastDateOverlimitSeen: string | null;
  lastNewNewsCheckDate: string | null;
  newNewsExists: boolean;
  isRateModalWasShown: boolean;
  isIntroducingHouseholdModalWasShown: boolean;
  savedUserEmail: string | null;
  savedUserData: SavedUserData | null;
  tutorialPreScanSeen: boolean;
  tutorialPreScanTooltipSeen: boolean;
  tutorialRecyclingBagTooltipSeen: boolean;
  isShoppingProductTooltipsSeen: boolean;
  isShoppingDashboardTooltipSeen: boolean;
  isShoppingListTooltipSeen: boolean;
  isFetchedShoppingLists: boolean;
  isBarcodelessTooltipVisible: boolean;
  tutorialReceiptsSeen: boolean;
  tobrinOnboardingSeen: boolean;
  onboardingIOSTrackScreenSeen: boolean;
  collectedScansCompanies: Record<string, number>;
  pushNotificationsModalSeen: boolean;
  pushNotificationsRegistrationModalSeen: boolean;
  onboardingRegistrationModalSeen: boolean;
  isOverlimitInfoModal: boolean;
  newsCenterPushNotificationsBlockWasShown: boolean;
  firstScan: boolean;
  firstConnectedBrandScan: boolean;
  firstTimeReachLimits: boolean;
  firstTimeCreateStation: boolean;
  firstTimeCreateStationTooltip: boolean;
  isHouseHoldAccountBannerSeen: boolean;
  localPoints: number | null;
  pendingLocalPoints: number;
  isScannerTooltipEnable: boolean;
  scannerTooltipCount: number;
  countryMismatchShown: { date: string | null; wasVisible: boolean | null };
  selectedRecyclingBag: SelectedRecyclingBag;
  isReceiptReceived: boolean;
  countryChangedToDefaultIp: unknown;
  selectedRewardTab: string | null;
  appFlyerCampaignId: string | null;
  appFlyerExistingUserCampaignId: string | null;
  selectedCashbackTab: string;
  /** The user's attributes as analytics last received them. */
  lastSavedUserObject: Record<string, unknown>;
  /** When the app information was last fetched. */
  lastOpenTime: string;
  prevLastOpenTime: string;
};

const now = () => new Date().toISOString();
const twoWeeksAgo = () => new Date(Date.now() - 14 * 24 * 60 * 60 * 1000).toISOString();

const device = getSystemLocale();

const initialState: AppSettingsState = {
  locale: SUPPORTED_APP_LANGUAGES.includes(device.language) ? device.language : AppConfig.DEFAULT_APP_LOCALE_LANGUAGE,
  selectedCountry: SUPPORTED_APP_REGIONS.includes(device.region) ? device.region : AppConfig.DEFAULT_APP_LOCALE_REGION,
  selectedSecondaryCountry: {},
  firstRun: true,
  getStartedSelectsPassed: false,
  howDoesItWorkAlreadySeen: false,
  verifyNumberAlreadySeen: false,
  lastDateNewsShown: null,
  lastDatePhoneVerifySeen: null,
  lastDatePushNotificationsScreenSeen: null,
  lastDateOverlimitSeen: null,
  lastNewNewsCheckDate: null,
  newNewsExists: false,
  isRateModalWasShown: false,
  isIntroducingHouseholdModalWasShown: false,
  savedUserEmail: null,
  savedUserData: null,
  tutorialPreScanSeen: false,
  tutorialPreScanTooltipSeen: false,
  tutorialRecyclingBagTooltipSeen: false,
  isShoppingProductTooltipsSeen: false,
  isShoppingDashboardTooltipSeen: false,
  isShoppingListTooltipSeen: false,
  isFetchedShoppingLists: false,
  isBarcodelessTooltipVisible: true,
  tutorialReceiptsSeen: false,
  tobrinOnboardingSeen: false,
  onboardingIOSTrackScreenSeen: false,
  collectedScansCompanies: {},
  pushNotificationsModalSeen: false,
  pushNotificationsRegistrationModalSeen: false,
  onboardingRegistrationModalSeen: false,
  isOverlimitInfoModal: false,
  newsCenterPushNotificationsBlockWasShown: false,
  firstScan: false,
  firstConnectedBrandScan: false,
  firstTimeReachLimits: false,
  firstTimeCreateStation: false,
  firstTimeCreateStationTooltip: true,
  isHouseHoldAccountBannerSeen: false,
  localPoints: null,
  pendingLocalPoints: 0,
  isScannerTooltipEnable: true,
  scannerTooltipCount: 0,
  countryMismatchShown: { date: null, wasVisible: null },
  selectedRecyclingBag: privateRecyclingBag(),
  isReceiptReceived: false,
  countryChangedToDefaultIp: null,
  selectedRewardTab: null,
  appFlyerCampaignId: null,
  appFlyerExistingUserCampaignId: null,
  selectedCashbackTab: 'available',
  lastSavedUserObject: {},
  lastOpenTime: twoWeeksAgo(),
  prevLastOpenTime: twoWeeksAgo(),
};

/** The setters that write their argument into one field and do nothing else. */
const SETTERS = {
  setLocale: 'locale',
  setSecondaryCountry: 'selectedSecondaryCountry',
  setGetStartedSelectsPassed: 'getStartedSelectsPassed',
  setVerifyNumberAlreadySeen: 'verifyNumberAlreadySeen',
  setLastDateNewsShown: 'lastDateNewsShown',
  setLastDatePhoneVerifySeen: 'lastDatePhoneVerifySeen',
  setLastDatePushNotificationsScreenSeen: 'lastDatePushNotificationsScreenSeen',
  setLastDateOverlimitSeen: 'lastDateOverlimitSeen',
  setLastNewNewsCheckDate: 'lastNewNewsCheckDate',
  setNewNewsExists: 'newNewsExists',
  setIsRateModalWasShown: 'isRateModalWasShown',
  setIntroducingHouseholdModalWasShown: 'isIntroducingHouseholdModalWasShown',
  setSavedUserEmail: 'savedUserEmail',
  setTutorialPreScanSeen: 'tutorialPreScanSeen',
  setTutorialPreScanTooltipSeen: 'tutorialPreScanTooltipSeen',
  setIsShoppingProductTooltipsSeen: 'isShoppingProductTooltipsSeen',
  setIsShoppingDashboardTooltipSeen: 'isShoppingDashboardTooltipSeen',
  setIsShoppingListTooltipSeen: 'isShoppingListTooltipSeen',
  setIsFetchedShoppingLists: 'isFetchedShoppingLists',
  setBarcodelessTooltipVisible: 'isBarcodelessTooltipVisible',
  setTutorialReceiptsSeen: 'tutorialReceiptsSeen',
  setTobrinOnboardingSeen: 'tobrinOnboardingSeen',
  setOnboardingIosTrackScreenSeen: 'onboardingIOSTrackScreenSeen',
  setPushNotificationsModalSeen: 'pushNotificationsModalSeen',
  setPushNotificationsRegistrationModalSeen: 'pushNotificationsRegistrationModalSeen',
  setOnboardingRegistrationModalSeen: 'onboardingRegistrationModalSeen',
  setIsOverlimitInfoModal: 'isOverlimitInfoModal',
  setNewsCenterPushNotificationsBlockWasShown: 'newsCenterPushNotificationsBlockWasShown',
  setFirstScan: 'firstScan',
  setFirstConnectedBrandScan: 'firstConnectedBrandScan',
  setFirstTimeReachLimits: 'firstTimeReachLimits',
  setFirstCreateStation: 'firstTimeCreateStation',
  setFirstCreateStationTooltip: 'firstTimeCreateStationTooltip',
  setHouseHoldAccountBannerSeen: 'isHouseHoldAccountBannerSeen',
  setLocalPoints: 'localPoints',
  setPendingLocalPoints: 'pendingLocalPoints',
  setScannerTooltip: 'isScannerTooltipEnable',
  setScannerTooltipCount: 'scannerTooltipCount',
  setCountryMismatchShown: 'countryMismatchShown',
  setSelectedRecyclingBag: 'selectedRecyclingBag',
  setIsReceiptReceived: 'isReceiptReceived',
  setCountryChangedToDefaultIp: 'countryChangedToDefaultIp',
  setSelectedRewardTab: 'selectedRewardTab',
  setAppFlyerCampaignId: 'appFlyerCampaignId',
  setAppFlyerExistingUserCampaignId: 'appFlyerExistingUserCampaignId',
  setSelectedCashbackTab: 'selectedCashbackTab',
  setLastSavedUserObject: 'lastSavedUserObject',
} as const satisfies Record<string, keyof AppSettingsState>;

type Setters = typeof SETTERS;

const setters = Object.fromEntries(
  Object.keys(SETTERS).map((name) => [name, (value: unknown) => ({ value })]),
) as unknown as { [Name in keyof Setters]: <Value extends AppSettingsState[Setters[Name]]>(value: Value) => { value: Value } };

export const { actions: AppSettingsActions, types: AppSettingsTypes } = actionSet('AppSettings/', {
  ...setters,
  setCountry: (countryCode: string, useDefaultLanguage?: boolean) => ({ countryCode, useDefaultLanguage }),
  setSavedUserData: (data: SavedUserData | null) => ({ data }),
  setLastOpenTime: (value: Date | string | number) => ({ value }),
  hideRedDot: (value?: string) => ({ value }),
  resetLastDatePhoneVerifySeen: () => ({}),
  updateLastNewNewsCheckDate: (key: string) => ({ key }),
  resetScansCompany: (companyId: string) => ({ companyId }),
  cleanScansCompany: () => ({}),
});

const setterSteps = Object.assign(
  {},
  ...Object.entries(SETTERS).map(([name, field]) =>
    on<AppSettingsState, (typeof AppSettingsActions)[keyof Setters]>(AppSettingsActions[name as keyof Setters], (state, { value }) => {
      Object.assign(state, { [field]: value });
    }),
  ),
) as Steps<AppSettingsState>;

export const appSettingsReducer: Reducer<AppSettingsState> = sliceReducer(
  initialState,
  setterSteps,
  on(AppSettingsActions.setCountry, (state, { countryCode }) => {
    state.selectedCountry = countryCode;
    state.firstRun = false;
  }),
  on(AppSettingsActions.setSavedUserData, (state, { data }) => {
    state.savedUserData = data;
  }),
  on(AppSettingsActions.setLastOpenTime, (state, { value }) => {
    if (state.lastOpenTime) state.prevLastOpenTime = state.lastOpenTime;
    state.lastOpenTime = new Date(value).toISOString();
  }),
  on(AppSettingsActions.hideRedDot, (state) => {
    state.lastOpenTime = state.prevLastOpenTime = now();
  }),
  on(AppSettingsActions.resetLastDatePhoneVerifySeen, (state) => {
    state.lastDatePhoneVerifySeen = null;
  }),
  on(AppSettingsActions.resetScansCompany, (state, { companyId }) => {
    delete state.collectedScansCompanies[companyId];
  }),
  on(AppSettingsActions.cleanScansCompany, (state) => {
    state.collectedScansCompanies = {};
  }),
  on(UserActions.logout, (state) => {
    state.verifyNumberAlreadySeen = false;
    state.collectedScansCompanies = {};
    state.lastSavedUserObject = {};
    state.lastOpenTime = state.prevLastOpenTime = twoWeeksAgo();
  }),
  on([ISActions.getIsDataSuccess, ISActions.refreshIsSuccess], (state, { key }) => {
    if (key === 'news') state.lastNewNewsCheckDate = now();
  }),
);

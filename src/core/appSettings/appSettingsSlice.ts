import type { Reducer } from '@reduxjs/toolkit';
import { ISActions } from '../infiniteScroll/infiniteScrollSlice';
import { actionSet } from '../store/actionSet';
import { type CaseReducers, on, setFields, setFieldToData, sliceReducer } from '../store/sliceReducer';
import { serviceTime } from '../time/serviceClock';
import { UserActions } from '../user/userSlice';
import { initialAppSettings, twoWeeksAgo, type AppSettingsState, type SavedUserData } from './initialAppSettings';

const now = () => new Date(serviceTime()).toISOString();

/** The setters that write their argument into one field and do nothing else. */
const SETTERS = {
  setLocale: 'locale',
  setLocaleBeforeMove: 'localeBeforeMove',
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
) as unknown as {
  [Name in keyof Setters]: (value: AppSettingsState[Setters[Name]]) => { value: AppSettingsState[Setters[Name]] };
};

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

const setterSteps: CaseReducers<AppSettingsState> = Object.fromEntries(
  Object.entries(SETTERS).map(([name, field]) => [
    AppSettingsActions[name as keyof Setters].type,
    (state: AppSettingsState, { value }: { value: unknown }) => {
      Object.assign(state, { [field]: value });
    },
  ]),
);

export const appSettingsReducer: Reducer<AppSettingsState> = sliceReducer(
  initialAppSettings,
  setterSteps,
  on(AppSettingsActions.setCountry, (state, { countryCode }) => {
    state.selectedCountry = countryCode;
    state.firstRun = false;
  }),
  on(AppSettingsActions.setSavedUserData, setFieldToData('savedUserData')),
  on(AppSettingsActions.setLastOpenTime, (state, { value }) => {
    if (state.lastOpenTime) state.prevLastOpenTime = state.lastOpenTime;
    state.lastOpenTime = new Date(value).toISOString();
  }),
  on(AppSettingsActions.hideRedDot, (state) => {
    state.lastOpenTime = state.prevLastOpenTime = now();
  }),
  on(AppSettingsActions.resetLastDatePhoneVerifySeen, setFields({ lastDatePhoneVerifySeen: null })),
  on(AppSettingsActions.resetScansCompany, (state, { companyId }) => {
    delete state.collectedScansCompanies[companyId];
  }),
  on(AppSettingsActions.cleanScansCompany, setFields({ collectedScansCompanies: {} })),
  on(UserActions.logout, (state) => {
    state.verifyNumberAlreadySeen = false;
    state.isOverlimitInfoModal = false;
    state.collectedScansCompanies = {};
    state.lastSavedUserObject = {};
    state.lastOpenTime = state.prevLastOpenTime = twoWeeksAgo();
  }),
  on([ISActions.getIsDataSuccess, ISActions.refreshIsSuccess], (state, { key }) => {
    if (key === 'news') state.lastNewNewsCheckDate = now();
  }),
);

import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { COUNTRY_MAP, LANGUAGES } from '../config/locales';
import { DOMAINS, type MarketEntry } from '../config/markets';
import { createPropertySelectorCreator } from '../store/propertySelector';
import { shared } from '../store/shared';

export const selectRoot = () => (state: RootState) => state.appSettings;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isFirstRun = createPropertySelector('firstRun');
export const selectAppFlyerCampaignId = createPropertySelector('appFlyerCampaignId');
export const selectAppFlyerExistingUserCampaignId = createPropertySelector('appFlyerExistingUserCampaignId');
export const selectCashbackTab = createPropertySelector('selectedCashbackTab');
export const selectCollectedScansCompanies = createPropertySelector('collectedScansCompanies');
export const selectCountryChangedToDefaultIp = createPropertySelector('countryChangedToDefaultIp');
export const selectCountryMismatchShown = createPropertySelector('countryMismatchShown');
export const selectFirstConnectedBrandScan = createPropertySelector('firstConnectedBrandScan');
export const selectFirstScan = createPropertySelector('firstScan');
export const selectFirstTimeCreateStation = createPropertySelector('firstTimeCreateStation');
export const selectFirstTimeCreateStationTooltip = createPropertySelector('firstTimeCreateStationTooltip');
export const selectFirstTimeReachLimit = createPropertySelector('firstTimeReachLimits');
export const selectIsBarcodelessTooltipVisible = createPropertySelector('isBarcodelessTooltipVisible');
export const selectIsFetchedShoppingLists = createPropertySelector('isFetchedShoppingLists');
export const selectIsHouseHoldAccountBannerSeen = createPropertySelector('isHouseHoldAccountBannerSeen');
export const selectIsIntroducingHouseholdModalWasShown = createPropertySelector('isIntroducingHouseholdModalWasShown');
export const selectIsOverlimitInfoModal = createPropertySelector('isOverlimitInfoModal');
export const selectIsRateModalWasShown = createPropertySelector('isRateModalWasShown');
export const selectIsReceiptReceived = createPropertySelector('isReceiptReceived');
export const selectIsScannerTooltipEnable = createPropertySelector('isScannerTooltipEnable');
export const selectIsShoppingDashboardTooltipSeen = createPropertySelector('isShoppingDashboardTooltipSeen');
export const selectIsShoppingListTooltipSeen = createPropertySelector('isShoppingListTooltipSeen');
export const selectIsShoppingProductTooltipsSeen = createPropertySelector('isShoppingProductTooltipsSeen');
export const selectLastDateOverlimitSeen = createPropertySelector('lastDateOverlimitSeen');
export const selectLastDatePhoneVerifySeen = createPropertySelector('lastDatePhoneVerifySeen');
export const selectLastDatePushNotificationsScreenSeen = createPropertySelector('lastDatePushNotificationsScreenSeen');
export const selectLastNewNewsCheckDate = createPropertySelector('lastNewNewsCheckDate');
export const selectLastOpenTime = createPropertySelector('lastOpenTime');
export const selectLastSavedEmail = createPropertySelector('savedUserEmail');
export const selectLastSavedUserObject = createPropertySelector('lastSavedUserObject');
export const selectLocale = createPropertySelector('locale');
export const selectLocaleBeforeMove = createPropertySelector('localeBeforeMove');
export const selectLocalPoints = createPropertySelector('localPoints');
export const selectNewNewsExists = createPropertySelector('newNewsExists');
export const selectNewsCenterPushNotificationsBlockWasShown = createPropertySelector(
  'newsCenterPushNotificationsBlockWasShown',
);
export const selectOnboardingIOSTrackScreenSeen = createPropertySelector('onboardingIOSTrackScreenSeen');
export const selectOnboardingRegistrationModalSeen = createPropertySelector('onboardingRegistrationModalSeen');
export const selectPendingLocalPoints = createPropertySelector('pendingLocalPoints');
export const selectPrevLastOpenTime = createPropertySelector('prevLastOpenTime');
export const selectPushNotificationsModalSeen = createPropertySelector('pushNotificationsModalSeen');
export const selectPushNotificationsRegistrationModalSeen = createPropertySelector(
  'pushNotificationsRegistrationModalSeen',
);
export const selectSavedUserData = createPropertySelector('savedUserData');
export const selectScannerTooltipCount = createPropertySelector('scannerTooltipCount');
export const selectSelectedRecyclingBag = createPropertySelector('selectedRecyclingBag');
export const selectSelectedRewardTab = createPropertySelector('selectedRewardTab');
export const selectSelectedSecondaryCountry = createPropertySelector('selectedSecondaryCountry');
export const selectTobrinOnboardingSeen = createPropertySelector('tobrinOnboardingSeen');
export const selectTutorialPreScanSeen = createPropertySelector('tutorialPreScanSeen');
export const selectTutorialPreScanTooltipSeen = createPropertySelector('tutorialPreScanTooltipSeen');
export const selectTutorialReceiptsSeen = createPropertySelector('tutorialReceiptsSeen');
export const selectTutorialRecyclingBagTooltipSeen = createPropertySelector('tutorialRecyclingBagTooltipSeen');
export const selectVerifyNumberAlreadySeen = createPropertySelector('verifyNumberAlreadySeen');

const findMarket = (code: string) => DOMAINS.find(({ countryCode }) => countryCode === code);

/** The market in force; Sweden for a code that this build doesn't serve. */
export const selectSelectedCountry = shared(() =>
  createSelector(
    [selectRoot()],
    ({ selectedCountry }) => (findMarket(selectedCountry) ?? findMarket('SE')) as MarketEntry,
  ),
);

export const selectCountryCode = shared(() =>
  createSelector([selectSelectedCountry()], ({ countryCode }) => COUNTRY_MAP[countryCode] ?? 'SE'),
);

const isCountry = (code: string) =>
  shared(() => createSelector([selectCountryCode()], (countryCode) => countryCode === code));

export const selectIsGlobalSelected = isCountry('GLOBAL');
export const isUK = isCountry('UK');
export const isUS = isCountry('US');

/** The country that the server hears of and that rewards go by. */
export const selectAppCountry = shared(() =>
  createSelector([selectCountryCode(), selectSelectedSecondaryCountry()], (countryCode, { countryCode: own }) =>
    countryCode === 'GLOBAL' ? own || countryCode : countryCode,
  ),
);

/** The entry of `LANGUAGES` for the language in force. */
export const selectSelectedLanguage = shared(() =>
  createSelector([selectLocale()], (locale) => LANGUAGES.find(({ value }) => value === locale)),
);

export const selectCountries = shared(() =>
  createSelector([selectRoot()], ({ selectedCountry }) =>
    DOMAINS.map(({ country, countryCode, defaultLanguage, img }) => ({
      label: country,
      value: countryCode,
      language: defaultLanguage,
      img,
      selected: countryCode === selectedCountry,
    })),
  ),
);

const COLLECTED_SCANS_GOAL = 10;

/** The first company whose packages the user has scanned often enough. */
export const selectCollectedScansCompany = shared(() =>
  createSelector(
    [selectCollectedScansCompanies()],
    (companies) => Object.keys(companies).find((id) => (companies[id] ?? 0) >= COLLECTED_SCANS_GOAL) ?? null,
  ),
);

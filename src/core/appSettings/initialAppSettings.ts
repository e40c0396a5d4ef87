import type { CountryListEntry } from '../appInfo/AppInfoRecord';
import { AppConfig } from '../config/AppConfig';
import { MOMENT_MAP_LANGUAGES, SUPPORTED_APP_LANGUAGES, SUPPORTED_APP_REGIONS } from '../config/locales';
import { dayjs } from '../dates/dayjs';
import { getSystemLocale } from '../locale/getSystemLocale';
import { privateRecyclingBag } from './privateRecyclingBag';

/** What the sign-in screens remember of the last signed-in user. */
export type SavedUserData = {
  email?: string | null;
  fullname?: string | null;
  img?: unknown;
  lastLoginMethod?: string | null;
};

export const twoWeeksAgo = () => dayjs().subtract(2, 'weeks').toISOString();

const { language, region } = getSystemLocale();
const locale = SUPPORTED_APP_LANGUAGES.includes(language) ? language : AppConfig.DEFAULT_APP_LOCALE_LANGUAGE;
dayjs.locale(MOMENT_MAP_LANGUAGES[locale]);

/** What the app remembers on this phone, whoever is signed in. */
export const initialAppSettings = {
  locale,
  /** What the user read before the app last moved to a country without that language. */
  localeBeforeMove: null as string | null,
  selectedCountry: SUPPORTED_APP_REGIONS.includes(region) ? region : AppConfig.DEFAULT_APP_LOCALE_REGION,
  /** The entry last chosen in a country list; on the global market, the user's real country. */
  selectedSecondaryCountry: {} as Partial<CountryListEntry>,
  firstRun: true,
  getStartedSelectsPassed: false,
  howDoesItWorkAlreadySeen: false,
  verifyNumberAlreadySeen: false,
  lastDateNewsShown: null as string | null,
  lastDatePhoneVerifySeen: null as string | null,
  lastDatePushNotificationsScreenSeen: null as string | null,
  lastDateOverlimitSeen: null as string | null,
  lastNewNewsCheckDate: null as string | null,
  newNewsExists: false,
  isRateModalWasShown: false,
  isIntroducingHouseholdModalWasShown: false,
  savedUserEmail: null as string | null,
  savedUserData: null as SavedUserData | null,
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
  collectedScansCompanies: {} as Record<string, number>,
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
  localPoints: null as number | null,
  pendingLocalPoints: 0,
  isScannerTooltipEnable: true,
  scannerTooltipCount: 0,
  countryMismatchShown: { date: null as string | null, wasVisible: null as boolean | null },
  selectedRecyclingBag: privateRecyclingBag(),
  isReceiptReceived: false,
  countryChangedToDefaultIp: null as unknown,
  selectedRewardTab: null as string | null,
  appFlyerCampaignId: null as string | null,
  appFlyerExistingUserCampaignId: null as string | null,
  selectedCashbackTab: 'available',
  /** The user's attributes as analytics last received them. */
  lastSavedUserObject: {} as Record<string, unknown>,
  /** When the app information was last fetched. */
  lastOpenTime: twoWeeksAgo(),
  prevLastOpenTime: twoWeeksAgo(),
};

export type AppSettingsState = typeof initialAppSettings;

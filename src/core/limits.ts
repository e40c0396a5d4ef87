import { deviceFacts } from '#/platform/deviceFacts';
import { settings } from './config/settings';

export { TRANSLATION_NOT_TEXT_FOUND } from '#/i18n/messages';

// Lists and refreshes
export const IS_ELEMENTS_LIMIT = 20;
export const HISTORY_REFRESH_MINUTES_INTERVAL = 30;
export const EXPLORER_TAB_HIGHLIGHT_ITEMS_COUNT = 5;

// Scans
export const CONFIRM_SCAN_TIMEOUT = 120000;
export const CONFIRM_SCAN_SUCCESS_NAVIGATION_DELAY = 1500;
/** Recycling bags that a user may use at a time. */
export const GROUP_MAX_LIMIT = 5;

// Position and stations: minutes, metres, degrees
export const ANDROID_LOCATION_CACHE_INTERVAL = 5;
export const LTF_FAST = 4000;
export const STATION_DISTANCE_FOR_REPORT = 500;
export const STATION_DISTANCE_NEAR_USER = 1000;
export const STATION_DISTANCE_FOR_SCAN = 500;
export const STATION_SEARCH_TOP_OFFSET = 0.0025;
export const CLUSTER_PADDING = 0;

// Levels of the trophies that the phone itself keeps
export const RECYCLE_TIMES_AMOUNT = [5, 25, 50] as const;
export const RECYCLE_PACKAGES_AMOUNT_1 = 10;
export const RECYCLE_PACKAGES_AMOUNT_2 = 100;
export const RECYCLE_PACKAGES_AMOUNT_3 = 500;
export const SAVED_CO2_AMOUNT_1 = 500;
export const SAVED_CO2_AMOUNT_2 = 5000;
export const SAVED_CO2_AMOUNT_3 = 10000;

const BALANCE_MINIMUM_DEFAULTS = {
  BALANCE_TRANSFER_COINS_MIN: 1,
  BALANCE_TRANSFER_CASH_MIN: 20,
  BALANCE_REDEEM_CASH_MIN: 20,
  BALANCE_DONATION_CASH_MIN: 1,
};

/** The smallest amounts that the balance forms take, for the country whose parameters came last. Read them at use. */
export const balanceMinimums = { ...BALANCE_MINIMUM_DEFAULTS };

/** Takes over the server's minimums; one that is missing or no number gets its default. */
export function setBalanceMinimums(params: { readonly [name: string]: unknown }): void {
  for (const [name, fallback] of Object.entries(BALANCE_MINIMUM_DEFAULTS)) {
    const value = parseFloat(String(params[name]));
    balanceMinimums[name as keyof typeof balanceMinimums] = Number.isFinite(value) ? value : fallback;
  }
}

// Layout
export const ASPECT_RATIO_16_9 = 16 / 9;

export const SIDES = { TOP: 'top', BOTTOM: 'bottom', LEFT: 'left', RIGHT: 'right' } as const;

export const DEVICE_TYPES = { ANDROID: 'android', IPHONE: 'iphone', IPHONE_MONOBROW: 'iphoneMonobrow' } as const;

// Names and links
export const APP_CHANNEL_RELEASE = 'Release';
export const APP_CHANNEL_STAGING = 'Staging';
/** The device slice's key for the bank-identity app. */
export const APP_BANKID_NAME = 'BankId';
export const ONBOARDING_CAMPAIGN_DEFAULT = 'default';

/** The app's own page in the store. */
export const LINK_TO_OUR_APPLICATION =
  deviceFacts.os === 'ios'
    ? `itms-apps://itunes.apple.com/se/app/id${settings.appStoreId}`
    : 'market://details?id=se.ermoloven.ermoloven';
export const SOCIAL_MEDIA_URL_INSTAGRAM = settings.instagramUrl;
export const SOCIAL_MEDIA_URL_TIKTOK = settings.tiktokUrl;

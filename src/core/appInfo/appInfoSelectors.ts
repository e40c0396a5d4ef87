import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { deviceFacts } from '#/platform/deviceFacts';
import { selectCountryCode } from '../appSettings/appSettingsSelectors';
import { createPropertySelectorCreator } from '../store/propertySelector';
import { shared } from '../store/shared';
import type { AppInfoRecord, CountryListEntry, LegalText, MarketParams, PlatformVersions } from './AppInfoRecord';

export const selectRoot = () => (state: RootState) => state.appInfo;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectAppInfo = createPropertySelector('appInfo');
export const selectAppInfoInProgress = createPropertySelector('appInfoInProgress');
export const selectEtag = createPropertySelector('etag');
export const selectExchangeRates = createPropertySelector('exchangeRates');
export const selectPointsRates = createPropertySelector('pointsRates');

// Country lists
const selectGlobalCountryList = createPropertySelector('globalCountryList');

export const selectAppGlobalCountryList = shared(() =>
  createSelector([selectGlobalCountryList()], (countries = []) => countries.filter(({ active }) => active)),
);

type CountryRow = CountryListEntry | { isSeparator: true };

/** The countries with a market of their own in their order, a separator, then all countries. */
export const selectSortedAppGlobalCountryList = shared(() =>
  createSelector([selectAppGlobalCountryList()], (countries): CountryRow[] => [
    ...countries.filter((country) => !country.is_global).sort((a, b) => a.order - b.order),
    { isSeparator: true },
    ...countries,
  ]),
);

/** Reads the record of the market in force. */
const fromAppInfo = <Value>(read: (appInfo: AppInfoRecord) => Value) =>
  shared(() => createSelector([selectAppInfo()], read));

// Legal texts
const NO_TEXT: LegalText = {};

export const selectTermsOfUse = fromAppInfo(({ termsOfUse }) => termsOfUse ?? NO_TEXT);
export const selectTermsOfUseLink = fromAppInfo(({ termsOfUse }) => termsOfUse?.link ?? '');
export const selectTermsOfUseLastUpdate = fromAppInfo(({ termsOfUse }) => termsOfUse?.data_updated ?? null);
export const selectPrivacyPolicy = fromAppInfo(({ privacyPolicy }) => privacyPolicy ?? NO_TEXT);
export const selectPrivacyPolicyLink = fromAppInfo(({ privacyPolicy }) => privacyPolicy?.link ?? '');

// Market
const NO_LANGUAGES: string[] = [];

export const selectAllowedLanguages = fromAppInfo(({ allowedLanguages }) => allowedLanguages ?? NO_LANGUAGES);
export const selectDefaultLanguage = fromAppInfo(({ defaultLanguage }) => defaultLanguage || 'en');
export const selectAllowedPhoneCountryCodes = fromAppInfo((appInfo) => appInfo.allowedPhoneCountryCodes);
export const selectAppInfoParamsByCountry = fromAppInfo((appInfo) => appInfo.paramsByCountry);

export const selectDefaultPhoneCode = shared(() =>
  createSelector(
    [selectAppInfoParamsByCountry(), selectCountryCode()],
    (paramsByCountry, countryCode) => paramsByCountry?.[countryCode]?.defaultPhoneCode,
  ),
);

// Versions; a browser has none to update
const ofThisPlatform = (versions?: Partial<PlatformVersions>) =>
  deviceFacts.os === 'web' ? undefined : versions?.[deviceFacts.os];

export const selectLatestAppVersion = fromAppInfo(({ version }) => ofThisPlatform(version));
export const selectPrevSoftAppVersion = shared(() =>
  createSelector([selectRoot()], ({ softVersion }) => ofThisPlatform(softVersion)),
);

// Server parameters
const param = <Name extends keyof MarketParams>(name: Name) => fromAppInfo(({ params }) => params[name]);
const numberParam = (name: keyof MarketParams) => fromAppInfo(({ params }) => Number(params[name]));

const MINUTE = 60000;

/** In milliseconds. */
export const selectVoucherTimeout = fromAppInfo(({ params }) => (Number(params.VOUCHER_TIMEOUT) || 15) * MINUTE);
export const selectAppInfoParamScanPointsLimit = param('SCAN_POINTS_LIMIT');
export const selectScanAmountInfo = param('AMOUNT_SCANS');
export const selectAppInfoParamsMoneyVoucherPerMonth = param('MONEY_VOUCHER_LIMIT_PER_MONTH');
/** A market that names no fee has none. Undefined while there is no app information. */
export const selectAppInfoParamsServiceFee = fromAppInfo(
  ({ params, paramsByCountry }) => params.REDEEMS_FEE ?? (paramsByCountry && 0),
);
export const selectMLEndpoint = param('ML_ENDPOINT');
export const selectMLEndpointToken = param('ML_ENDPOINT_TOKEN');
export const selectStationDistanceForScan = numberParam('STATION_DISTANCE_FOR_SCAN');
export const selectMaxDistanceForCreateStation = numberParam('MAX_DISTANCE_FOR_CREATE_STATION');
export const selectMLStationThresholdReject = numberParam('ML_STATION_THRESHOLD_REJECT');
export const selectMLStationThresholdApprove = numberParam('ML_STATION_THRESHOLD_APPROVE');
/** A market that names no limit has none. */
export const selectRedeemTransferLimitWeeks = fromAppInfo(
  ({ params }) => Number(params.REDEEM_TRANSFER_LIMIT_WEEKS) || 0,
);

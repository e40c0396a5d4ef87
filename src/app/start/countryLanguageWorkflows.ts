import { call, put, select } from 'typed-redux-saga';
import Api from '#/api/rest/Api';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { selectAppInfoParamsByCountry } from '#/core/appInfo/appInfoSelectors';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { COUNTRY_MAP, MOMENT_MAP_LANGUAGES } from '#/core/config/locales';
import { DOMAINS, getEndpointUrlByPlatformAndCountry } from '#/core/config/markets';
import { dayjs } from '#/core/dates/dayjs';
import { every, latest, outlivingLogout } from '#/core/workflow/watch';
import { choosePrivateBag } from '#/features/household/householdSteps';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { checkAvailabilityOfSelectedLocale } from '#/features/signIn/checkAvailabilityOfSelectedLocale';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import { refreshDataAfterAppInfo } from './networkWorkflows';
import { requestAppInfoAndCountries } from './waitForAppInfo';

export function* changeLanguage({ value }: ReturnType<typeof AppSettingsActions.setLocale>) {
  if (!value) return;
  yield* put(ScannerActions2.setIsBrandsRequest(false));
  dayjs.locale(MOMENT_MAP_LANGUAGES[value]);
  updateAPIHeaders({ 'Accept-Language': value });
  yield* call(requestAppInfoAndCountries);
}

/** Until the app information is there only the choice itself is kept; the start goes by it. */
export function* changeCountry({ countryCode }: ReturnType<typeof AppSettingsActions.setCountry>) {
  const serverCode = COUNTRY_MAP[countryCode];
  const paramsByCountry = yield* select(selectAppInfoParamsByCountry());
  if (!paramsByCountry || !serverCode) return;

  // The global market has no shared bags, and so no way back from one.
  if (serverCode === 'GLOBAL') yield* choosePrivateBag(null);
  MixpanelService.setUserProperty({ appCountryCode: serverCode });
  const params = paramsByCountry[serverCode];
  if (params) yield* put(AppInfoActions.setParams(params));
  const market = DOMAINS.find((entry) => entry.countryCode === countryCode);
  if (market) Api.setUrl(getEndpointUrlByPlatformAndCountry(market));
  updateAPIHeaders({ 'Accept-Country': yield* select(selectAppCountry()) });
  yield* call(checkAvailabilityOfSelectedLocale);
  yield* call(requestAppInfoAndCountries);
}

export const countryLanguageWatchers = () => [
  outlivingLogout(every(AppSettingsActions.setLocale, changeLanguage)),
  outlivingLogout(latest(AppSettingsActions.setCountry, changeCountry)),
  // Offers, prices and texts are the market's and the language's own.
  latest([AppSettingsActions.setLocale, AppSettingsActions.setCountry], refreshDataAfterAppInfo),
];

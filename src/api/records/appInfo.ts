import type { AccessLevel, AppInfoRecord, MarketParams, Rates } from '#/core/appInfo/AppInfoRecord';
import { setBalanceMinimums } from '#/core/limits';
import { asList, optionalList, type ServedList } from './lists';
import { type ItemAnswer } from './normalizer';

type AccessLevelDocument = Omit<AccessLevel, 'id' | 'startDate' | 'endDate'> & {
  system_id: string;
  start_date?: string | null;
  end_date?: string | null;
};

type MarketDocument = Omit<MarketParams, 'accessLevels' | 'allowedLanguages' | 'allowedPhoneCountryCodes'> & {
  languages?: ServedList<string>;
  phoneCodes?: ServedList<string>;
  accessAndCampaign?: ServedList<AccessLevelDocument>;
};

type RateDocument = { currency: string; rate: number };

type AppInfoDocument = {
  privacy_policy?: AppInfoRecord['privacyPolicy'];
  term_of_user?: AppInfoRecord['termsOfUse'];
  exchange_rate?: ServedList<RateDocument>;
  points_rate?: ServedList<RateDocument>;
  /** By market code. */
  params?: Record<string, MarketDocument | null> | null;
};

const toAccessLevel = ({ system_id, start_date, end_date, ...rest }: AccessLevelDocument): AccessLevel => ({
  id: system_id,
  startDate: start_date,
  endDate: end_date,
  ...rest,
});

function normalizeCountry(market: MarketDocument | null | undefined): MarketParams {
  const { languages, phoneCodes, accessAndCampaign, intercom_articles, ...rest } = market ?? {};
  return {
    allowedLanguages: optionalList(languages),
    allowedPhoneCountryCodes: optionalList(phoneCodes),
    accessLevels: Object.fromEntries(asList(accessAndCampaign).map((level) => [level.system_id, toAccessLevel(level)])),
    intercom_articles: optionalList(intercom_articles),
    ...rest,
  };
}

const toRates = (list: ServedList<RateDocument>): Rates =>
  Object.fromEntries(asList(list).map(({ currency, rate }) => [currency, rate]));

/** Also puts the market's smallest amounts into force. */
export const normalizeAppInfo = (
  { result }: ItemAnswer<AppInfoDocument>,
  country: string,
): { result: AppInfoRecord } => {
  const { privacy_policy, term_of_user, exchange_rate, points_rate, params, ...rest } = result;
  const market = normalizeCountry(params?.[country]);
  const { accessLevels, allowedLanguages, allowedPhoneCountryCodes, defaultLanguage, app_version } = market;
  const paramsByCountry = Object.entries(params ?? {}).map(([code, one]) => [code, normalizeCountry(one)]);
  const record: AppInfoRecord = {
    privacyPolicy: privacy_policy,
    termsOfUse: term_of_user,
    exchangeRates: toRates(exchange_rate),
    pointsRates: toRates(points_rate),
    params: market,
    accessLevels,
    allowedLanguages,
    allowedPhoneCountryCodes,
    defaultLanguage,
    paramsByCountry: Object.fromEntries(paramsByCountry),
    ...rest,
    version: app_version,
  };
  setBalanceMinimums(market);
  return { result: record };
};

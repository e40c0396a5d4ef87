import type { AccessLevel, AppInfoRecord, MarketParams, Rates } from '#/core/appInfo/AppInfoRecord';
import { setBalanceMinimums } from '#/core/limits';
import { onSuccess, type ItemAnswer } from './normalizer';

type AccessLevelDocument = Omit<AccessLevel, 'id' | 'startDate' | 'endDate'> & {
  system_id: string;
  start_date?: string | null;
  end_date?: string | null;
};

type MarketDocument = Omit<MarketParams, 'accessLevels' | 'allowedLanguages' | 'allowedPhoneCountryCodes'> & {
  languages?: string[];
  phoneCodes?: string[];
  accessAndCampaign?: AccessLevelDocument[];
};

type RateDocument = { currency: string; rate: number };

type AppInfoDocument = {
  privacy_policy?: AppInfoRecord['privacyPolicy'];
  term_of_user?: AppInfoRecord['termsOfUse'];
  exchange_rate: RateDocument[];
  points_rate: RateDocument[];
  /** By market code. */
  params: Record<string, MarketDocument>;
};

const toAccessLevel = ({ system_id, start_date, end_date, ...rest }: AccessLevelDocument): AccessLevel => ({
  id: system_id,
  startDate: start_date,
  endDate: end_date,
  ...rest,
});

const normalizeCountry = ({
  languages,
  phoneCodes,
  accessAndCampaign = [],
  ...rest
}: MarketDocument = {}): MarketParams => ({
  allowedLanguages: languages,
  allowedPhoneCountryCodes: phoneCodes,
  accessLevels: Object.fromEntries(accessAndCampaign.map((level) => [level.system_id, toAccessLevel(level)])),
  ...rest,
});

const toRates = (list: RateDocument[]): Rates => Object.fromEntries(list.map(({ currency, rate }) => [currency, rate]));

/** Also puts the market's smallest amounts into force. */
export const normalizeAppInfo = onSuccess(
  ({ result }: ItemAnswer<AppInfoDocument>, country): { result?: AppInfoRecord } => {
    const { privacy_policy, term_of_user, exchange_rate, points_rate, params, ...rest } = result;
    const market = normalizeCountry(params[country]);
    const { accessLevels, allowedLanguages, allowedPhoneCountryCodes, defaultLanguage, app_version } = market;
    const paramsByCountry = Object.entries(params).map(([code, one]) => [code, normalizeCountry(one)]);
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
  },
);

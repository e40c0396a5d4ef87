import type { CountryListEntry, MarketParams } from '#/core/appInfo/AppInfoRecord';
import { COUNTRY_MAP, LANGUAGES } from '#/core/config/locales';
import { DOMAINS } from '#/core/config/markets';

const GLOBAL = 'GLOBAL';
const DEFAULT_COUNTRY = 'SE';

export type CountryRow = CountryListEntry | { isSeparator: true };

type ParamsByCountry = Record<string, MarketParams> | undefined;

/** The market that serves a country of the list. */
export const marketOf = ({ countryCode, is_global }: CountryListEntry) =>
  !is_global && DOMAINS.some((market) => market.countryCode === countryCode) ? countryCode : GLOBAL;

/** The codes of the languages that a country's users may choose; nothing when the service names none. */
export const allowedLanguages = (countryCode: string, params: ParamsByCountry) =>
  params?.[COUNTRY_MAP[countryCode] ?? GLOBAL]?.allowedLanguages;

export const languageRows = (codes: readonly string[] = []) => LANGUAGES.filter(({ value }) => codes.includes(value));

/** The first of the user's languages that the country offers. */
export const preselectLanguage = (
  { defaultLanguage }: CountryListEntry,
  codes: string[],
  ofUser: (string | undefined)[],
) => ofUser.find((code) => code && codes.includes(code)) ?? (defaultLanguage || 'en_global');

/** The country in which the phone is set up. */
export const preselectCountry = (rows: CountryRow[], region: string) => {
  const find = (code: string) =>
    rows.find((row): row is CountryListEntry => !('isSeparator' in row) && row.countryCode === code);
  return find(region) ?? find(DEFAULT_COUNTRY);
};

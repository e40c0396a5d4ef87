import type { MarketParams } from '#/core/appInfo/AppInfoRecord';
import { COUNTRY_MAP } from '#/core/config/locales';
import { getSystemLocale } from '#/core/locale/getSystemLocale';

/** Markets call theirs "en", "en_GB" or "en_global". */
const isEnglish = (code: string) => code.startsWith('en');

/**
 * The language for a user who moves to another market: the same where that market has it. Else the phone's, for the one
 * before may have had no better one for them.
 */
export function fittingLanguage(
  countryCode: string,
  current: string,
  paramsByCountry?: Record<string, MarketParams>,
): string {
  const { allowedLanguages: allowed, defaultLanguage } = paramsByCountry?.[COUNTRY_MAP[countryCode] ?? ''] ?? {};
  if (!allowed || allowed.includes(current)) return current;
  const ofPhone = getSystemLocale().language;
  if (allowed.includes(ofPhone)) return ofPhone;
  return (isEnglish(current) && allowed.find(isEnglish)) || defaultLanguage || current;
}

import type { MarketParams } from '#/core/appInfo/AppInfoRecord';
import { COUNTRY_MAP } from '#/core/config/locales';
import { getSystemLocale } from '#/core/locale/getSystemLocale';

/** Markets call theirs "en", "en_GB" or "en_global". */
const isEnglish = (code: string) => code.startsWith('en');

/**
 * The language for a user who moves to another market: the same where that market has it. Else the one that they read
 * before, or the phone's, for the last market may have had no better one for them.
 */
export function fittingLanguage(
  countryCode: string,
  [current, earlier]: [string, string | null],
  paramsByCountry?: Record<string, MarketParams>,
): string {
  const { allowedLanguages: allowed, defaultLanguage } = paramsByCountry?.[COUNTRY_MAP[countryCode] ?? ''] ?? {};
  if (!allowed) return current;
  const known = [current, earlier, getSystemLocale().language].find((one) => one && allowed.includes(one));
  return known || (isEnglish(current) && allowed.find(isEnglish)) || defaultLanguage || current;
}

import { localization } from '#/platform/localization';
import type { PreferredLocale } from '#/platform/localization/types';
import { AppConfig } from '../config/AppConfig';

const { DEFAULT_APP_LOCALE_LANGUAGE, DEFAULT_APP_LOCALE_REGION } = AppConfig;

const LANGUAGE_CODES: Record<string, string | undefined> = { nn: 'no', nb: 'no' };
const REGION_CODES: Record<string, string | undefined> = { GB: 'UK' };

export type SystemLocaleReport = {
  language: string;
  region: string;
  defaultLanguage: string;
  defaultRegion: string;
  /** What the phone says, before defaults and mapping. */
  deviceCountryCode: string | null;
  devicePrimaryLanguageCode?: string;
  devicePrimaryLanguageTag?: string;
  availableLocales: PreferredLocale[];
};

type Send = (report: SystemLocaleReport) => void;

const waiting: SystemLocaleReport[] = [];
let send: Send = (report) => void waiting.push(report);

/** Analytics takes the reports from here, those of calls before it started included. */
export function sendSystemLocaleReports(to: Send): void {
  send = to;
  waiting.splice(0).forEach((report) => to(report));
}

/** The phone's language and region in the app's codes, whether the app supports them or not. */
export function getSystemLocale(): { language: string; region: string } {
  const availableLocales = localization.preferredLocales();
  const deviceCountryCode = localization.country();
  const primary = availableLocales[0];

  const deviceLanguage = primary?.languageCode || DEFAULT_APP_LOCALE_LANGUAGE;
  const deviceRegion = deviceCountryCode || DEFAULT_APP_LOCALE_REGION;
  const language = LANGUAGE_CODES[deviceLanguage] ?? deviceLanguage;
  const region = REGION_CODES[deviceRegion] ?? deviceRegion;

  send({
    language,
    region,
    defaultLanguage: DEFAULT_APP_LOCALE_LANGUAGE,
    defaultRegion: DEFAULT_APP_LOCALE_REGION,
    deviceCountryCode,
    devicePrimaryLanguageCode: primary?.languageCode,
    devicePrimaryLanguageTag: primary?.languageTag,
    availableLocales,
  });
  return { language, region };
}

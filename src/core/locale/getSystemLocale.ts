import { localization } from '#/platform/localization';
import { AppConfig } from '../config/AppConfig';

const { DEFAULT_APP_LOCALE_LANGUAGE, DEFAULT_APP_LOCALE_REGION } = AppConfig;

const LANGUAGE_CODES: Record<string, string | undefined> = { nn: 'no', nb: 'no' };
const REGION_CODES: Record<string, string | undefined> = { GB: 'UK' };

function readSystemLocale() {
  const availableLocales = localization.preferredLocales();
  const deviceCountryCode = localization.country();
  const primary = availableLocales[0];
  const language = primary?.languageCode || DEFAULT_APP_LOCALE_LANGUAGE;
  const region = deviceCountryCode || DEFAULT_APP_LOCALE_REGION;
  return {
    language: LANGUAGE_CODES[language] ?? language,
    region: REGION_CODES[region] ?? region,
    defaultLanguage: DEFAULT_APP_LOCALE_LANGUAGE,
    defaultRegion: DEFAULT_APP_LOCALE_REGION,
    // What the phone says, before defaults and mapping
    deviceCountryCode,
    devicePrimaryLanguageCode: primary?.languageCode,
    devicePrimaryLanguageTag: primary?.languageTag,
    availableLocales,
  };
}

type SystemLocaleReport = ReturnType<typeof readSystemLocale>;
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
  const report = readSystemLocale();
  send(report);
  return { language: report.language, region: report.region };
}

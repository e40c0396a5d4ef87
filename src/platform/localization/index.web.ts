import { isOnSandboxPage } from '../shared/sandboxPage';
import type { Localization } from './types';

export type * from './types';

/** None for what a system without a language has its browser say, as "C". */
function localesOf(tag: string) {
  try {
    return [new Intl.Locale(tag)];
  } catch {
    return [];
  }
}

const locales = () => (globalThis.navigator?.languages ?? []).flatMap(localesOf);

/** Where the phone on the sandbox's page is from for visitors who read English: most of their countries have no money. */
const COUNTRY_OF_DRAWN_PHONE = 'SE';

const speaksEnglish = () => locales()[0]?.language === 'en';

export const localization: Localization = {
  preferredLocales: () => locales().map((locale) => ({ languageCode: locale.language, languageTag: locale.baseName })),
  country: () =>
    isOnSandboxPage && speaksEnglish()
      ? COUNTRY_OF_DRAWN_PHONE
      : (locales().find(({ region }) => region)?.region ?? null),
  declareLanguage: (locale) => globalThis.document?.documentElement.setAttribute('lang', locale.split('_', 1)[0]!),
};

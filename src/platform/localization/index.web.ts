import { isOnSandboxPage } from '../shared/sandboxPage';
import type { Localization } from './types';

export type * from './types';

const locales = () => (globalThis.navigator?.languages ?? []).map((tag) => new Intl.Locale(tag));

/** Where the phone on the sandbox's page is from for visitors who read English: most of their countries have no money. */
const COUNTRY_OF_DRAWN_PHONE = 'SE';

const speaksEnglish = () => locales()[0]?.language === 'en';

export const localization: Localization = {
  preferredLocales: () => locales().map((locale) => ({ languageCode: locale.language, languageTag: locale.baseName })),
  country: () =>
    isOnSandboxPage && speaksEnglish()
      ? COUNTRY_OF_DRAWN_PHONE
      : (locales().find(({ region }) => region)?.region ?? null),
  declareLanguage: (code) => globalThis.document?.documentElement.setAttribute('lang', code),
};

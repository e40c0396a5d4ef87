import type { Localization } from './types';

export type * from './types';

const locales = () => (globalThis.navigator?.languages ?? []).map((tag) => new Intl.Locale(tag));

export const localization: Localization = {
  preferredLocales: () => locales().map((locale) => ({ languageCode: locale.language, languageTag: locale.baseName })),
  country: () => locales().find(({ region }) => region)?.region ?? null,
  declareLanguage: (code) => globalThis.document?.documentElement.setAttribute('lang', code),
};

import { getLocales } from 'expo-localization';
import type { Localization } from './types';

export type * from './types';

export const localization: Localization = {
  preferredLocales: () =>
    getLocales().map(({ languageCode, languageTag }) => ({
      languageCode: languageCode ?? languageTag.split('-', 1)[0]!,
      languageTag,
    })),
  country: () => getLocales()[0]?.regionCode ?? null,
  declareLanguage: () => undefined, // a phone's screen reader goes by the phone's language and by the text
};

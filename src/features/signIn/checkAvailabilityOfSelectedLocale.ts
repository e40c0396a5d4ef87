import { put, select } from 'typed-redux-saga';
import { selectAllowedLanguages, selectDefaultLanguage } from '#/core/appInfo/appInfoSelectors';
import { selectLocale } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { LANGUAGES } from '#/core/config/locales';

/** Changes to the market's own language when it doesn't offer the chosen one. */
export function* checkAvailabilityOfSelectedLocale() {
  const allowed = yield* select(selectAllowedLanguages());
  // Without the app information nobody knows what the market offers.
  if (!allowed.length || allowed.includes(yield* select(selectLocale()))) return;
  const language = yield* select(selectDefaultLanguage());
  if (LANGUAGES.some(({ value }) => value === language)) yield* put(AppSettingsActions.setLocale(language));
}

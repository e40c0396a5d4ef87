import { selectLocale } from '../appSettings/appSettingsSelectors';
import { MOMENT_MAP_LANGUAGES } from '../config/locales';
import { useSelect } from '../store/useSelect';

/** Writes numbers as the app's language does: "12,500", "12 500". */
export function useDigitGroups() {
  const language = MOMENT_MAP_LANGUAGES[useSelect(selectLocale)];
  return (number: number) => number.toLocaleString(language);
}

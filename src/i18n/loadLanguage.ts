import { createLanguage, type Language } from './createLanguage';
import { loadLocaleData } from './loadLocaleData';
import { intlDefualt } from './messages';

/** The language object of a locale code, or nothing for a code that has no texts. */
export async function loadLanguage(code: string): Promise<Language | undefined> {
  if (code === 'en' || code === 'en_global') return intlDefualt;
  const catalog = await loadLocaleData(code);
  return catalog && createLanguage(code.split('_', 1)[0]!, catalog);
}

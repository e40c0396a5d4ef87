import { createIntl, type IntlShape } from 'react-intl';
import type { TextCatalog } from './descriptorTree';
import { cache, intlDefualt } from './messages';

/** One line a language, such as `da: () => import('./catalogs/da')`: it loads when the user first chooses it. */
const CATALOGS: Record<string, (() => Promise<{ default: TextCatalog }>) | undefined> = {};

/** The language object of a locale code, or nothing for a code that has no texts. */
export async function loadLanguage(code: string): Promise<IntlShape | undefined> {
  if (code === 'en' || code === 'en_global') return intlDefualt;
  const catalog = await CATALOGS[code]?.();
  return catalog && createIntl({ locale: code.split('_', 1)[0]!, messages: catalog.default }, cache);
}

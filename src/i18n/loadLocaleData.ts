import { loadPatiently } from '#/platform/lazyComponent/loadPatiently';
import en from './catalogs/en';
import type { TextCatalog } from './descriptorTree';

/** A catalog loads when its language is first chosen. */
const CATALOGS = new Map<string, () => Promise<{ default: TextCatalog }>>([
  ['en_GB', () => import('./catalogs/en_GB')],
  ['sv', () => import('./catalogs/sv')],
]);

/** The texts of a locale code, or nothing for a code that has none. */
export async function loadLocaleData(code: string): Promise<TextCatalog | undefined> {
  if (code === 'en' || code === 'en_global') return en;
  const load = CATALOGS.get(code);
  return load && (await loadPatiently(load)).default;
}

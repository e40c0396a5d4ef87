import { loadWithRetries } from '#/platform/lazyComponent/loadWithRetries';
import en from './catalogs/en';
import type { TextCatalog } from './descriptorTree';

/** A catalog loads when its language is first chosen. */
const CATALOGS = new Map<string, () => Promise<{ default: TextCatalog }>>([
  ['ar', () => import('./catalogs/ar')],
  ['da', () => import('./catalogs/da')],
  ['de', () => import('./catalogs/de')],
  ['en_GB', () => import('./catalogs/en_GB')],
  ['es', () => import('./catalogs/es')],
  ['fi', () => import('./catalogs/fi')],
  ['fr', () => import('./catalogs/fr')],
  ['it', () => import('./catalogs/it')],
  ['nl', () => import('./catalogs/nl')],
  ['no', () => import('./catalogs/no')],
  ['pl', () => import('./catalogs/pl')],
  ['pt', () => import('./catalogs/pt')],
  ['ro', () => import('./catalogs/ro')],
  ['ru', () => import('./catalogs/ru')],
  ['sv', () => import('./catalogs/sv')],
  ['tr', () => import('./catalogs/tr')],
]);

/** The texts of a locale code, or nothing for a code that has none. */
export async function loadLocaleData(code: string): Promise<TextCatalog | undefined> {
  if (code === 'en' || code === 'en_global') return en;
  const load = CATALOGS.get(code);
  return load && (await loadWithRetries(load)).default;
}

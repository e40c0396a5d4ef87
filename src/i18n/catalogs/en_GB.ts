import { APP_LINK_HOST, SUPPORT_EMAIL, UK_BRAND, WEB_SITE } from '../addresses';
import type { TextCatalog, TextId } from '../descriptorTree';
import en from './en';

const BRAND = new Map([
  [SUPPORT_EMAIL, UK_BRAND.supportEmail],
  [APP_LINK_HOST, UK_BRAND.appLinkHost],
  [WEB_SITE, UK_BRAND.webSite],
  ['Tobrin', UK_BRAND.name],
]);
const NAMES = [...BRAND.keys()].sort((one, other) => other.length - one.length);
const PATTERN = new RegExp(NAMES.map((name) => name.replace(/\W/g, '\\$&')).join('|'), 'g');

/** All at once, the longest first: one address may hold another. */
const rebranded = (text: string) => text.replace(PATTERN, (name) => BRAND.get(name)!);

/**
 * The English texts under the name and the addresses of the UK's brand. Each is rewritten when it is read: the first
 * screen would have to wait for all of them.
 */
const en_GB = new Proxy<TextCatalog>(en, { get: (texts, id) => rebranded(texts[id as TextId] ?? '') });

export default en_GB;

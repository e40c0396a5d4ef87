import { APP_LINK_HOST, SUPPORT_EMAIL, UK_BRAND, WEB_SITE } from '../addresses';
import type { TextCatalog, TextId } from '../descriptorTree';
import en from './en';

const rebranded = (text: string) =>
  text
    .replaceAll(SUPPORT_EMAIL, UK_BRAND.supportEmail)
    .replaceAll(APP_LINK_HOST, UK_BRAND.appLinkHost)
    .replaceAll(WEB_SITE, UK_BRAND.webSite)
    .replaceAll('Tobrin', UK_BRAND.name);

/**
 * The English texts under the name and the addresses of the UK's brand. Each is rewritten when it is read: the first
 * screen would have to wait for all of them.
 */
const en_GB = new Proxy<TextCatalog>(en, { get: (texts, id) => rebranded(texts[id as TextId] ?? '') });

export default en_GB;

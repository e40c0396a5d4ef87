import { APP_LINK_HOST, SUPPORT_EMAIL, UK_BRAND, WEB_SITE } from '../addresses';
import type { TextCatalog } from '../descriptorTree';
import en from './en';

const rebranded = (text: string) =>
  text
    .replaceAll(SUPPORT_EMAIL, UK_BRAND.supportEmail)
    .replaceAll(APP_LINK_HOST, UK_BRAND.appLinkHost)
    .replaceAll(WEB_SITE, UK_BRAND.webSite)
    .replaceAll('Tobrin', UK_BRAND.name);

/** The English texts under the name and the addresses of the UK's brand. */
const en_GB = Object.fromEntries(Object.entries(en).map(([id, text]) => [id, rebranded(text)])) as TextCatalog;

export default en_GB;

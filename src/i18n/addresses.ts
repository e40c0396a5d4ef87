/** The service's own addresses, the same in every language. */
export const SUPPORT_EMAIL = 'support@tobrin.example';
export const WEB_SITE = 'tobrin.example';
export const APP_LINK_HOST = 'link.tobrin.example';

/** Norway has a site of its own. */
export const NORWEGIAN_SITE = 'no.tobrin.example';

/** In the United Kingdom the service goes by another name. */
export const UK_BRAND = {
  name: 'Mazurel',
  supportEmail: 'support@mazurel.example',
  webSite: 'mazurel.example',
  appLinkHost: 'link.mazurel.example',
};

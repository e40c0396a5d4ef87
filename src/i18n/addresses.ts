/** The service's own addresses, the same in every language. */
export const SUPPORT_EMAIL = 'support@tobrin.example';
export const WEB_SITE = 'tobrin.example';
export const APP_LINK_HOST = 'link.tobrin.example';

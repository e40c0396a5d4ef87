import { settings } from '../config/settings';

const PACKAGE_ID = 'se.ermoloven.ermoloven';
const OWN_SCHEMES = ['ermolo://', 'gettobrin://', 'getmazurel://'];

const { linkHosts, attributionTemplateId } = settings;
const WEB_PREFIXES = [
  ...linkHosts.map((host) => `https://${host}/`),
  ...(attributionTemplateId ? [`${attributionTemplateId}/`] : []),
];

const without = (url: string, prefixes: string[]) => prefixes.reduce((rest, prefix) => rest.replace(prefix, ''), url);

export const checkIsOurDeepLinkUrl = (url: string): boolean =>
  [...OWN_SCHEMES, PACKAGE_ID].some((start) => url.startsWith(start));

const hostOf = (url: string) => /^https:\/\/([^/?#\\]+)/i.exec(url)?.[1]?.toLowerCase() ?? '';

/** Whether the phone's system opens this app for a link. */
export const isOwnLink = (url: string) => checkIsOurDeepLinkUrl(url) || linkHosts.includes(hostOf(url));

/** The path that the deep-link table knows a link by. A link of someone else comes back unchanged. */
export function deepLinkUrlRefiner(url: string): string {
  if (url.startsWith('https://')) return without(url, WEB_PREFIXES);
  return checkIsOurDeepLinkUrl(url) ? without(url, [...OWN_SCHEMES, `${PACKAGE_ID}://`]) : url;
}

import { deepLinkUrlRefiner } from '#/core/links/deepLinkUrlRefiner';

const ECHO_MS = 3000;

let tapped = { link: '', at: -Infinity };

export function noteTappedLink(url: string) {
  tapped = { link: deepLinkUrlRefiner(url), at: Date.now() };
}

/**
 * The marketing service opens the app by a tapped push's link, so the system hands that link over a second time.
 * A one-time code in it would be sent twice.
 */
export const isEchoOfPush = (url: string) =>
  deepLinkUrlRefiner(url) === tapped.link && Date.now() - tapped.at < ECHO_MS;

import { deepLinkUrlRefiner } from '#/core/links/deepLinkUrlRefiner';

const ECHO_MS = 3000;

let tapped = { link: '', at: -Infinity };

export function noteTappedLink(url: string) {
  tapped = { link: deepLinkUrlRefiner(url), at: Date.now() };
}

/**
 * One tap on a push may be told by several services, and by the system as a link too. A one-time code in it would be
 * sent twice.
 */
export const isEchoOfPush = (url: string) =>
  deepLinkUrlRefiner(url) === tapped.link && Date.now() - tapped.at < ECHO_MS;

import type { WaitingLink } from './types';

/** Who comes back later has something else in mind. */
const WORTH_FOLLOWING = 24 * 60 * 60_000;

/** Moments by link. */
type Kept = Record<string, number>;

/** Keeps links from one run to the next, each with the moment when it has begun to wait. */
export function createLinkKeeper(read: () => string | null | undefined, write: (text: string) => void) {
  function readKept(): Kept {
    try {
      return Object(JSON.parse(read() ?? '{}'));
    } catch {
      return {};
    }
  }
  return {
    keepLinks(links: Pick<WaitingLink, 'url'>[]) {
      const before = readKept();
      const kept: Kept = Object.fromEntries(links.map(({ url }) => [url, before[url] ?? Date.now()]));
      try {
        write(JSON.stringify(kept));
      } catch {
        // A full phone: the link then waits in this run only.
      }
    },
    keptLinks: () =>
      Object.entries(readKept()).flatMap(([url, since]) => (Date.now() - since < WORTH_FOLLOWING ? url : [])),
  };
}

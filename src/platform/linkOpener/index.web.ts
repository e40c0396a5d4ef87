import { createListeners } from '../shared/listeners';
import { createLinkKeeper } from './createLinkKeeper';
import type { LinkOpener } from './types';
import { tabStorage } from '../shared/browserStorage';
import { hearPage, tellPage } from '../shared/sandboxPage';
import { showOutgoing } from '../shared/showOutgoing';
import { standIn } from '../shared/standIn';

export type * from './types';

/** Others, such as `javascript:`, `data:` and `file:`, could reach into the app or the machine. */
const SCHEMES_FOR_PAGES = ['http:', 'https:'];
const SCHEMES_FOR_APPS = ['mailto:', 'tel:', 'sms:'];
const SCHEMES_FOR_STORES = ['market:', 'itms-apps:'];

const schemeOf = (url: string) => (URL.canParse(url) ? new URL(url).protocol : '');

const listeners = createListeners<string>();

/** Opens the app by a link while it runs. */
export const simulateLink = listeners.tell;
hearPage('link', simulateLink);

const { recorded, record } = standIn('linkOpener', { simulateLink });
export { recorded as recordedLinks };

/** A link to the app stands behind the "#" of its address, and is taken from there so that a reload forgets it. */
function takeLinkFromAddress(): string | null {
  const link = globalThis.location?.hash.slice(1);
  if (!link) return null;
  history.replaceState(history.state, '', location.pathname + location.search);
  return link;
}

const launchLink = takeLinkFromAddress();

const KEPT = 'links';

// Ahead of `backSteps`, which may take the address out of the history at once.
addEventListener(
  'popstate',
  () => {
    const link = takeLinkFromAddress();
    if (link) listeners.tell(link);
  },
  { capture: true },
);

export const linkOpener: LinkOpener = {
  canOpen: async (url) => [...SCHEMES_FOR_PAGES, ...SCHEMES_FOR_APPS, ...SCHEMES_FOR_STORES].includes(schemeOf(url)),
  async open(url) {
    const scheme = schemeOf(url);
    if (!(await linkOpener.canOpen(url))) throw new Error(`No app opens "${scheme}" links`);
    void record('open')(url);
    if (SCHEMES_FOR_STORES.includes(scheme)) {
      return showOutgoing({ kind: 'store', url }, `A phone opens its app store here: ${url}`);
    }
    tellPage('outgoing', { kind: 'link', url });
    if (SCHEMES_FOR_PAGES.includes(scheme)) globalThis.open?.(url, '_blank', 'noopener');
    else globalThis.location?.assign(url);
  },
  openInBrowser: (url) => linkOpener.open(url),
  launchLink: async () => launchLink,
  ...createLinkKeeper(
    () => tabStorage?.getItem(KEPT),
    (text) => tabStorage?.setItem(KEPT, text),
  ),
  subscribe: listeners.add,
};

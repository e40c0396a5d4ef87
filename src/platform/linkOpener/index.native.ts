import { startActivityAsync } from 'expo-intent-launcher';
import { Linking, Platform } from 'react-native';
import { appState } from '../appState';
import { deviceStore } from '../keyValueStore';
import { createLinkKeeper } from './createLinkKeeper';
import type { LinkOpener } from './types';

export type * from './types';

const isIphone = Platform.OS === 'ios';

/** The last link that the listeners have heard of since the app was left. */
let heard: string | null = null;
appState.subscribe((state) => {
  if (state === 'background') heard = null;
});

const KEPT = 'links';
const { keepLinks, keptLinks } = createLinkKeeper(
  () => deviceStore.get(KEPT),
  (text) => deviceStore.set(KEPT, text),
);

let hasAsked = false;

export const linkOpener: LinkOpener = {
  canOpen: (url) => Linking.canOpenURL(url),
  open: async (url) => void (await Linking.openURL(url)),
  // Android would hand the address back to this app, which takes none that comes with a type. Browsers do.
  async openInBrowser(url) {
    if (isIphone) await Linking.openURL(url);
    else await startActivityAsync('android.intent.action.VIEW', { data: url, type: 'text/html' });
  },
  async launchLink() {
    // An iPhone goes on telling the first screen's link. That of a later one comes to the listeners alone.
    if (isIphone && hasAsked) return null;
    hasAsked = true;
    const link = await Linking.getInitialURL();
    // Android tells of a screen that it makes anew for a link in both ways.
    return link === heard ? null : link;
  },
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      heard = url;
      listener(url);
    });
    return () => subscription.remove();
  },
  keepLinks: (links) => keepLinks(links.filter(({ isSecret }) => !isSecret)),
  keptLinks,
};

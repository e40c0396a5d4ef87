// Follows ForwardingCookieHandler.kt, RNCWebViewManagerImpl.kt, RNCWebViewImpl.m
import type { PartContext } from '.';
import type { ViewNode } from './views';

/** The cookies of web pages. All pages share theirs, but for an iPhone's private ones, which are those of a view. */
export function createWebPages({ phone: { platform, cookies, systemWebView }, reportFault }: PartContext) {
  const isAndroid = platform === 'android';
  const ofViews = new Map<number, Set<string>>();
  return {
    modules: {
      Networking: {
        clearCookies(done: (hasHad: boolean) => void) {
          if (isAndroid) cookies.clear();
          done(true);
        },
      },
    },
    onCreate({ viewName, tag, props }: ViewNode) {
      if (viewName !== 'RNCWebView') return;
      if (systemWebView.isOff) reportFault('No WebView installed');
      if (!props.incognito) return;
      if (isAndroid) cookies.clear();
      else ofViews.set(tag, new Set());
    },
    cookiesOf: ({ tag }: ViewNode) => ofViews.get(tag) ?? cookies,
  };
}

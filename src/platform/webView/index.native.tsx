import { useEffect, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { WebView as NativeWebView, type WebViewMessageEvent, type WebViewNavigation } from 'react-native-webview';
import { appState } from '../appState';
import { showsPages } from '../shared/showsPages';
import { useWebProcess } from '../shared/useWebProcess';
import { waitForForeground } from '../shared/waitForForeground';
import { originOf } from './originOf';
import type { WebViewProps } from './types';

export type * from './types';

/** Pages write links to Android's apps in a form of their own: `intent://sign#Intent;scheme=bank;end`. */
const toPlainLink = (link: string) => link.replace(/^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);.*/is, '$2:$1');

/** Where BankID has pages start it. Android, and now and then an iPhone, would show a page about it instead. */
const BANK_ID = 'https://app.bankid.com';

/** For a page to begin to load again, in milliseconds. */
const TIMEOUT = 3000;

/** Has the page drawn for half a second, and leaves it as it is. */
const REDRAW = 'document.body.animate({ opacity: [0.99, 1] }, 500);';

/** A web page within the app. */
export function WebView({ onMessage, onLoad, onAppLink, renderFailure, isPrivate, ...props }: WebViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  const opened = originOf(props.source.uri);
  /** Where each page has come to rest. The first may do so elsewhere, should the opened address redirect. */
  const rests = useRef<(string | undefined)[]>([]);
  const { key, restart, ends } = useWebProcess(() => void (rests.current = []));
  /** Runs until a page that is tried again begins to load. */
  const silence = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Back from another app, such as the bank's, some Android phones leave the page white until somebody touches it.
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    return appState.subscribe((state) => state === 'active' && view.current?.injectJavaScript(REDRAW));
  }, []);

  function settle({ nativeEvent: { url } }: { nativeEvent: Pick<WebViewNavigation, 'url'> }) {
    rests.current.push(originOf(url));
    onLoad?.();
  }

  function fail() {
    clearTimeout(silence.current);
    // Android has told before that the page is there.
    if (Platform.OS === 'android') rests.current.pop();
  }

  function retry() {
    view.current?.reload();
    // Android sends no form again, and doesn't say so. Only a new view can go on then.
    silence.current = setTimeout(restart, TIMEOUT);
  }

  // On Android this would forget all pages as soon as one is opened. A new view would know nothing of the old one's.
  const inPrivate = isPrivate &&
    Platform.OS === 'ios' && {
      incognito: true,
      onContentProcessDidTerminate: () => void waitForForeground().then(retry),
    };

  // Every frame has the channel to the app, and keeps it wherever it goes. `url` tells where the sender is.
  function hear({ nativeEvent: { url, data } }: WebViewMessageEvent) {
    const sender = originOf(url);
    if (sender && [opened, rests.current[0]].includes(sender)) onMessage?.(data);
  }

  /** Whether the page, or one of its frames, goes there. */
  function follow({ url }: { url: string }) {
    const origin = originOf(url);
    if ((origin && origin !== BANK_ID) || url.startsWith('about:')) return true;
    onAppLink?.(toPlainLink(url));
    return false;
  }

  if (!showsPages()) return <View style={[StyleSheet.absoluteFill, styles.failure]}>{renderFailure?.(restart)}</View>;
  // Android runs the script in the main frame only, whatever is asked. It would let a page locate whoever lets the app.
  return (
    <NativeWebView<object>
      key={key}
      ref={view}
      {...props}
      {...ends}
      {...inPrivate}
      injectedJavaScriptForMainFrameOnly={false}
      geolocationEnabled={false}
      originWhitelist={EVERYWHERE}
      onShouldStartLoadWithRequest={follow}
      onLoad={settle}
      onLoadProgress={() => clearTimeout(silence.current)}
      onError={fail}
      onMessage={onMessage && hear}
      renderError={() => <View style={[StyleSheet.absoluteFill, styles.failure]}>{renderFailure?.(retry)}</View>}
    />
  );
}

/** Elsewhere the package would ask first whether an app can open a link, and phones say no for most. */
const EVERYWHERE = ['*'];

const styles = StyleSheet.create({ failure: { justifyContent: 'center', backgroundColor: 'white' } });

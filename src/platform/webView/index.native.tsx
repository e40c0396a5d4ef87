import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView as NativeWebView, type WebViewMessageEvent, type WebViewNavigation } from 'react-native-webview';
import { useWebProcess } from '../shared/useWebProcess';
import { originOf } from './originOf';
import type { WebViewProps } from './types';

export type * from './types';

/** Pages write links to Android's apps in a form of their own: `intent://sign#Intent;scheme=bank;end`. */
const toPlainLink = (link: string) => link.replace(/^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);.*/is, '$2:$1');

/** A web page within the app. */
export function WebView({ onMessage, onLoad, onAppLink, renderFailure, ...props }: WebViewProps) {
  const opened = originOf(props.source.uri);
  /** Where the first page has come to rest, should the opened address redirect. */
  const rested = useRef<string>(undefined);
  const { key, restart, ends } = useWebProcess(() => void (rested.current = undefined));

  function settle({ nativeEvent: { url } }: { nativeEvent: Pick<WebViewNavigation, 'url'> }) {
    rested.current ??= originOf(url);
    onLoad?.();
  }

  // Every frame has the channel to the app, and keeps it wherever it goes. `url` tells where the sender is.
  function hear({ nativeEvent: { url, data } }: WebViewMessageEvent) {
    const sender = originOf(url);
    if (sender && [opened, rested.current].includes(sender)) onMessage?.(data);
  }

  /** Whether the page, or one of its frames, goes there. */
  function follow({ url }: { url: string }) {
    if (originOf(url) || url.startsWith('about:')) return true;
    onAppLink?.(toPlainLink(url));
    return false;
  }

  // Android runs the script in the main frame only, whatever is asked. It would let a page locate whoever lets the app.
  return (
    <NativeWebView<object>
      key={key}
      {...props}
      {...ends}
      injectedJavaScriptForMainFrameOnly={false}
      geolocationEnabled={false}
      originWhitelist={EVERYWHERE}
      onShouldStartLoadWithRequest={follow}
      onLoad={settle}
      onMessage={onMessage && hear}
      renderError={() => <View style={[StyleSheet.absoluteFill, styles.failure]}>{renderFailure?.(restart)}</View>}
    />
  );
}

/** Elsewhere the package would ask first whether an app can open a link, and phones say no for most. */
const EVERYWHERE = ['*'];

const styles = StyleSheet.create({ failure: { justifyContent: 'center', backgroundColor: 'white' } });

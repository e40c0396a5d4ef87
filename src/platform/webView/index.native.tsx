import { useRef } from 'react';
import { WebView as NativeWebView, type WebViewMessageEvent, type WebViewNavigation } from 'react-native-webview';
import { originOf } from './originOf';
import type { WebViewProps } from './types';

export type * from './types';

/** A web page within the app. */
export function WebView({ onMessage, onLoad, ...props }: WebViewProps) {
  const opened = originOf(props.source.uri);
  /** Where the first page has come to rest, should the opened address redirect. */
  const rested = useRef<string>(undefined);

  function settle({ nativeEvent: { url } }: { nativeEvent: Pick<WebViewNavigation, 'url'> }) {
    rested.current ??= originOf(url);
    onLoad?.();
  }

  // Every frame has the channel to the app, and keeps it wherever it goes. `url` tells where the sender is.
  function hear({ nativeEvent: { url, data } }: WebViewMessageEvent) {
    const sender = originOf(url);
    if (sender && [opened, rested.current].includes(sender)) onMessage?.(data);
  }

  // Android runs the script in the main frame only, whatever is asked.
  return (
    <NativeWebView<object>
      {...props}
      injectedJavaScriptForMainFrameOnly={false}
      onLoad={settle}
      onMessage={onMessage && hear}
    />
  );
}

import { WebView as NativeWebView, type WebViewMessageEvent } from 'react-native-webview';
import { originOf } from './originOf';
import type { WebViewProps } from './types';

export type * from './types';

/** A web page within the app. */
export function WebView({ onMessage, ...props }: WebViewProps) {
  const origin = originOf(props.source.uri);

  // Every frame has the channel to the app, and keeps it wherever it goes. `url` tells where the sender is.
  function hear({ nativeEvent: { url, data } }: WebViewMessageEvent) {
    if (origin && originOf(url) === origin) onMessage?.(data);
  }

  // Android runs the script in the main frame only, whatever is asked.
  return <NativeWebView<object> {...props} injectedJavaScriptForMainFrameOnly={false} onMessage={onMessage && hear} />;
}

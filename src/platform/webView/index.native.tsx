import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './types';

export type * from './types';

/** A web page within the app. */
export const WebView = (props: WebViewProps) => <NativeWebView<object> {...props} />;

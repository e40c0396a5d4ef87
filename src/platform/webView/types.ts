import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewProps {
  source: { uri: string };
  /** Shows a spinner until the first page is there. */
  startInLoadingState?: boolean;
  /** The page is there. */
  onLoad?: () => void;
  /** Hears the page and its frames, as long as they are at the origin of `source`, or at the one that it redirects to. */
  onMessage?: (text: string) => void;
  /** Takes what the page links to and is no web page, such as `bank://sign`. A browser opens that by itself. */
  onAppLink?: (link: string) => void;
  /** Covers a page that can't be loaded. A browser has its own words for that. */
  renderFailure?: (retry: () => void) => ReactNode;
  /** For a phone, where it runs in the page. A browser lets no script in, and hears what is posted to the app. */
  injectedJavaScript?: string;
  /** Nobody who uses the phone later may be known to the page. An iPhone then forgets it as soon as it is closed. */
  isPrivate?: boolean;
  /** For a phone. */
  applicationNameForUserAgent?: string;
  style?: StyleProp<ViewStyle>;
}

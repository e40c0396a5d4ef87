import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewProps {
  source: { uri: string };
  /** Shows a spinner until the first page is there. */
  startInLoadingState?: boolean;
  /** The page is there. */
  onLoad?: () => void;
  /** Hears the page and its frames, as long as they are at the origin of `source`, or at the one that it redirects to. */
  onMessage?: (text: string) => void;
  /** For a phone, where it runs in the page. A browser lets no script in, and hears what is posted to the app. */
  injectedJavaScript?: string;
  /** For a phone. */
  applicationNameForUserAgent?: string;
  style?: StyleProp<ViewStyle>;
}

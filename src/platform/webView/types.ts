import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewProps {
  source: { uri: string };
  /** Shows a spinner until the first page is there. */
  startInLoadingState?: boolean;
  /** The page is there. */
  onLoad?: () => void;
  style?: StyleProp<ViewStyle>;
}

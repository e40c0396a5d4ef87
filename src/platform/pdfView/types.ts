import type { StyleProp, ViewStyle } from 'react-native';

export interface PdfViewProps {
  /** Of a file, of the web, or "data:application/pdf;base64,…". */
  uri: string;
  accessibilityLabel: string;
  /** The document can't be fetched or read, or it wants a password. */
  onError?: () => void;
  /** Gives the view its size. The pages fill its width and scroll within it. */
  style?: StyleProp<ViewStyle>;
}

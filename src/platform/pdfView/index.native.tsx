import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './types';

export type * from './types';

const FIT_WIDTH = 0;

export const PdfView = ({ uri, accessibilityLabel, onError, style }: PdfViewProps) => (
  <View accessible accessibilityRole="image" accessibilityLabel={accessibilityLabel} style={style}>
    <Pdf
      // The package loses a new source that arrives during a download.
      key={uri}
      source={{ uri }}
      // On unless it is switched off.
      trustAllCerts={false}
      fitPolicy={FIT_WIDTH}
      renderActivityIndicator={() => <ActivityIndicator />}
      onError={() => onError?.()}
      style={styles.pages}
    />
  </View>
);

const styles = StyleSheet.create({ pages: { flex: 1, backgroundColor: 'transparent' } });

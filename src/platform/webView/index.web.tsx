import { useState, type CSSProperties } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { WebViewProps } from './types';

export type * from './types';

/** A page gets no rights over the app that it is shown in, even where it comes from the same address. */
const PAGE_RIGHTS = 'allow-forms allow-popups allow-scripts';

const isWebAddress = (address: string) =>
  URL.canParse(address) && ['http:', 'https:'].includes(new URL(address).protocol);

/** A web page within the app. Other addresses, such as `javascript:` and `data:`, show nothing. */
export function WebView({ source: { uri }, startInLoadingState = false, onLoad, style }: WebViewProps) {
  const [isLoading, setIsLoading] = useState(startInLoadingState);
  if (!isWebAddress(uri)) return <View style={[styles.place, style]} />;
  return (
    <View style={[styles.place, style]}>
      <iframe
        src={uri}
        title={new URL(uri).hostname}
        sandbox={PAGE_RIGHTS}
        referrerPolicy="no-referrer"
        style={fill}
        onLoad={() => {
          setIsLoading(false);
          onLoad?.();
        }}
      />
      {isLoading && <ActivityIndicator style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const fill: CSSProperties = { width: '100%', height: '100%', border: 0, backgroundColor: 'white' };

const styles = StyleSheet.create({ place: { flex: 1 } });

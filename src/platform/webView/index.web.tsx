import { useEffect, useEffectEvent, useRef, useState, type CSSProperties } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { originOf } from './originOf';
import { readTrustedMessage } from './readTrustedMessage.web';
import type { WebViewProps } from './types';

export type * from './types';

/** A page gets no rights over the app that it is shown in, even where it comes from the same address. */
const PAGE_RIGHTS = 'allow-forms allow-popups allow-scripts';

/** A page that is listened to keeps its origin, for its messages are known by that. */
const SENDER_RIGHTS = `${PAGE_RIGHTS} allow-same-origin`;

/** A web page within the app. Other addresses, such as `javascript:` and `data:`, show nothing. */
export function WebView({ source: { uri }, startInLoadingState = false, onLoad, onMessage, style }: WebViewProps) {
  const [isLoading, setIsLoading] = useState(startInLoadingState);
  const frame = useRef<HTMLIFrameElement>(null);
  const origin = originOf(uri);
  const isListening = Boolean(onMessage);
  const loads = useRef(0);
  /** Where the first page has come to rest. Its address can't be read, only that of what it says. */
  const rested = useRef<string>(undefined);

  const hear = useEffectEvent((event: MessageEvent) => {
    const home = rested.current ?? (loads.current < 2 ? event.origin : undefined);
    const text = readTrustedMessage(event, frame.current?.contentWindow, [origin, home]);
    if (text === undefined) return;
    rested.current = home;
    onMessage?.(text);
  });
  useEffect(() => {
    if (!isListening) return;
    const listener = (event: MessageEvent) => hear(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, [isListening]);

  if (!origin) return <View style={[styles.place, style]} />;
  return (
    <View style={[styles.place, style]}>
      <iframe
        ref={frame}
        src={uri}
        title={new URL(uri).hostname}
        sandbox={isListening ? SENDER_RIGHTS : PAGE_RIGHTS}
        referrerPolicy="no-referrer"
        style={fill}
        onLoad={() => {
          loads.current += 1;
          setIsLoading(false);
          onLoad?.();
        }}
      />
      {isLoading && <ActivityIndicator aria-hidden style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const fill: CSSProperties = { width: '100%', height: '100%', border: 0, backgroundColor: 'white' };

const styles = StyleSheet.create({ place: { flex: 1 } });

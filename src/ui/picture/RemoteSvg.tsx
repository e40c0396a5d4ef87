import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { SvgAst, type JsxAST, type XmlProps } from 'react-native-svg';
import { ErrorBoundary } from '#/platform/ErrorBoundary';
import { whenOnlineAgain } from '#/platform/network/whenOnlineAgain';
import { readSvg } from './readSvg';

const FETCH_DELAY = 300;

/** Drawings by address, kept for the whole run. */
const drawings = new Map<string, JsxAST>();

async function fetchDrawing(uri: string) {
  const response = await fetch(uri);
  if (response.ok) drawings.set(uri, await readSvg(await response.text()));
}

type Props = Omit<XmlProps, 'xml' | 'style' | 'onError'> & {
  uri: string;
  style?: StyleProp<ViewStyle>;
  onError?: () => void;
};

/** Draws the SVG file of a web address, in a frame that keeps its place while there is nothing to draw. */
export function RemoteSvg({ uri, style, onError, ...props }: Props) {
  const [settled, setSettled] = useState<{ uri: string; drawing?: JsxAST }>();
  const isSettled = settled?.uri === uri;
  const drawing = isSettled ? settled.drawing : drawings.get(uri);
  const isLoading = !drawing && !isSettled;

  useEffect(() => {
    if (!isLoading) return;
    let isShown = true;
    // A row that only scrolls past fetches nothing.
    const timer = setTimeout(async () => {
      await fetchDrawing(uri).catch(() => undefined);
      if (isShown) setSettled({ uri, drawing: drawings.get(uri) });
    }, FETCH_DELAY);
    return () => {
      isShown = false;
      clearTimeout(timer);
    };
  }, [uri, isLoading]);

  const isLost = isSettled && !drawing;
  const reportLoss = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (!isLost) return;
    reportLoss();
    return whenOnlineAgain(() => setSettled(undefined));
  }, [isLost]);

  /** What can't be drawn is as lost as what can't be read. */
  function lose() {
    drawings.delete(uri);
    setSettled({ uri });
  }

  return (
    <View style={[styles.frame, style]}>
      {isLoading && <ActivityIndicator />}
      {drawing && (
        <ErrorBoundary key={uri} FallbackComponent={Nothing} onError={lose}>
          <SvgAst ast={drawing} override={{ width: '100%', height: '100%', ...props }} />
        </ErrorBoundary>
      )}
    </View>
  );
}

const Nothing = () => null;

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
});

import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { SvgXml, type XmlProps } from 'react-native-svg';

const FETCH_DELAY = 300;

/** Drawings by address, kept for the whole run. */
const drawings = new Map<string, string>();

async function fetchDrawing(uri: string) {
  const response = await fetch(uri);
  const text = await response.text();
  if (response.ok && /<svg[\s>]/i.test(text)) drawings.set(uri, text);
}

type Props = Omit<XmlProps, 'xml' | 'style'> & { uri: string; style?: StyleProp<ViewStyle> };

/** Draws the SVG file of a web address, in a frame that keeps its place while there is nothing to draw. */
export function RemoteSvg({ uri, style, ...props }: Props) {
  const [settled, setSettled] = useState<{ uri: string; xml?: string }>();
  const isSettled = settled?.uri === uri;
  const xml = isSettled ? settled.xml : drawings.get(uri);
  const isLoading = !xml && !isSettled;

  useEffect(() => {
    if (!isLoading) return;
    let isShown = true;
    // A row that only scrolls past fetches nothing.
    const timer = setTimeout(async () => {
      await fetchDrawing(uri).catch(() => undefined);
      if (isShown) setSettled({ uri, xml: drawings.get(uri) });
    }, FETCH_DELAY);
    return () => {
      isShown = false;
      clearTimeout(timer);
    };
  }, [uri, isLoading]);

  return (
    <View style={[styles.frame, style]}>
      {isLoading && <ActivityIndicator />}
      {/* Given as `override`, or a browser's page would carry the text as an attribute too. */}
      {xml && <SvgXml xml={xml} onError={drawNothing} override={{ width: '100%', height: '100%', ...props }} />}
    </View>
  );
}

const drawNothing = () => undefined;

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
});

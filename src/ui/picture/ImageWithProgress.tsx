import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ActivityIndicatorProps, type StyleProp, type ViewStyle } from 'react-native';
import { Loader } from '../Loader';
import { colors } from '../theme/theme';
import { Image, type ImageProps } from './Image';

/** Browsers tell no progress: there, a picture that takes longer than this is downloading. */
const CACHED_WITHIN = 150;

export type ImageWithProgressProps = ImageProps & {
  styleLoader?: StyleProp<ViewStyle>;
  loaderColor?: ActivityIndicatorProps['color'];
  loaderSize?: ActivityIndicatorProps['size'];
};

/** A picture from afar, with a spinner in its place while it downloads. */
export function ImageWithProgress({
  style,
  styleLoader,
  loaderColor = colors.BACKGROUND_BLACK,
  loaderSize = 'small',
  onLoadStart,
  onProgress,
  onLoadEnd,
  ...props
}: ImageWithProgressProps) {
  const [inProgress, setInProgress] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return (
    <View style={[styles.container, style as StyleProp<ViewStyle>]}>
      <Image
        {...props}
        style={[styles.picture, inProgress && styles.hidden]}
        onLoadStart={() => {
          clearTimeout(timer.current);
          timer.current = setTimeout(setInProgress, CACHED_WITHIN, true);
          onLoadStart?.();
        }}
        onProgress={(event) => {
          setInProgress(true);
          onProgress?.(event);
        }}
        onLoadEnd={() => {
          clearTimeout(timer.current);
          setInProgress(false);
          onLoadEnd?.();
        }}
      />
      {inProgress && <Loader color={loaderColor} size={loaderSize} style={[styles.loader, styleLoader]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { justifyContent: 'center', overflow: 'hidden' },
  // Without a size here, a source that names its own would be drawn in that.
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  hidden: { opacity: 0 },
  loader: { position: 'absolute', alignSelf: 'center' },
});

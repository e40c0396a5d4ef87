import { useEffect, useState } from 'react';
import { Image, StyleSheet, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import { isURL } from '#/core/components/imageSource';
import { Illustration } from '../../picture/Illustration';

type Props = { src?: string; alt?: string; style?: StyleProp<ViewStyle> };

/** In its own size, or as wide as there is room. */
export function HtmlPicture({ src = '', alt, style }: Props) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  useEffect(() => {
    if (!isURL(src)) return;
    const keepGuess = () => undefined;
    Image.getSize(src, (width, height) => setSize({ width, height }), keepGuess);
  }, [src]);

  if (!isURL(src)) return null;
  return (
    <Illustration
      source={src}
      accessibilityLabel={alt}
      aspectRatio={size ? size.width / size.height : ASPECT_RATIO_16_9}
      style={[styles.picture, size && { width: size.width }, style as StyleProp<ImageStyle>]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', maxWidth: '100%' },
});

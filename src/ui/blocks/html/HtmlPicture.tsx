import { useEffect, useState } from 'react';
import { Image, StyleSheet, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import { Illustration } from '../../picture/Illustration';
import { pictureLengthOf } from './htmlStyles';
import type { HtmlElement } from './parseHtml';

const DRAWN = /^(https?:|data:image\/)/i;

/** In the size that its tag names or else in its own, and no wider than there is room. */
export function HtmlPicture({ element, style }: { element: HtmlElement; style?: StyleProp<ViewStyle> }) {
  const { src = '', alt } = element.attributes;
  const [size, setSize] = useState<{ width: number; height: number }>();
  useEffect(() => {
    if (!DRAWN.test(src)) return;
    const keepGuess = () => undefined;
    Image.getSize(src, (width, height) => setSize({ width, height }), keepGuess);
  }, [src]);

  if (!DRAWN.test(src)) return null;
  const [width, height] = [pictureLengthOf(element, 'width'), pictureLengthOf(element, 'height')];
  const ownRatio = size ? size.width / size.height : ASPECT_RATIO_16_9;
  const ratio = typeof width === 'number' && typeof height === 'number' ? width / height : ownRatio;
  const shownWidth = width ?? (typeof height === 'number' ? height * ratio : (size?.width ?? '100%'));
  return (
    <Illustration
      source={src}
      accessibilityLabel={alt}
      aspectRatio={ratio}
      style={[styles.picture, { width: shownWidth }, style as StyleProp<ImageStyle>]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { maxWidth: '100%' },
});

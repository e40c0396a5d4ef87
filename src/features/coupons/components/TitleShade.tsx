import type { PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { GradientBox } from '#/ui/GradientBox';

/** Darkens the foot of a card's picture, so that white text can be read on it. */
export const TitleShade = ({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <GradientBox colors={['rgba(0, 0, 0, 0)', '#000000']} locations={[0.3, 1]} style={[styles.shade, style]}>
    {children}
  </GradientBox>
);

const styles = StyleSheet.create({
  shade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 120, alignItems: 'flex-start' },
});

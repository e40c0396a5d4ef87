import type { PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { GradientBox } from '#/ui/GradientBox';
import { H4 } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

/** Darkens the foot of a card's picture, so that white text can be read on it. */
export const TitleShade = ({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <GradientBox colors={['rgba(0, 0, 0, 0)', '#000000']} locations={[0.3, 1]} style={[styles.shade, style]}>
    {children}
  </GradientBox>
);

/** Its own shadow carries a line that stands above the dark. */
export const ShadedTitle = ({ children }: PropsWithChildren) => (
  <H4 numberOfLines={2} style={styles.title}>
    {children}
  </H4>
);

const styles = StyleSheet.create({
  shade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 120, alignItems: 'flex-start' },
  title: {
    color: colors.TEXT_WHITE,
    textShadowColor: 'rgba(0, 0, 0, 0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 6,
  },
});

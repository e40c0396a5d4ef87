import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H4 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

type Props = {
  /** The hint. */
  children?: ReactNode;
  source: PictureSource;
  style?: StyleProp<ViewStyle>;
};

/** Tells, over the camera's picture, what to point it at. */
export const TutorialScannerGUI = ({ children, source, style }: Props) => (
  <View style={[styles.block, style]}>
    <Illustration source={source} />
    <H4 style={styles.hint}>{children}</H4>
  </View>
);

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: sizes.SPACING_S, pointerEvents: 'none' },
  hint: {
    width: 188,
    color: colors.TEXT_WHITE,
    textAlign: 'center',
    textShadowColor: 'rgba(0, 0, 0, 0.5)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
});

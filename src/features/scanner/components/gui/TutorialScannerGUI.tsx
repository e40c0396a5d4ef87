import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H4 } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

type Props = {
  /** The hint. */
  children?: ReactNode;
  source: PictureSource;
  /** A button follows below, which the hint then comes close to. */
  isButtonVisible?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Tells, over the camera's picture, what to point it at. */
export const TutorialScannerGUI = ({ children, source, isButtonVisible = false, style }: Props) => (
  <View style={[styles.block, isButtonVisible && styles.low, style]}>
    <Illustration source={source} />
    <H4 style={styles.hint}>{children}</H4>
  </View>
);

const styles = StyleSheet.create({
  block: {
    ...StyleSheet.absoluteFill,
    bottom: 30,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    pointerEvents: 'box-none',
  },
  low: { bottom: 0 },
  hint: {
    width: 188,
    color: colors.TEXT_WHITE,
    textAlign: 'center',
    textShadowColor: 'rgba(0, 0, 0, 0.5)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
});

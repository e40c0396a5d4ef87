import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H4, H5 } from '#/ui/text/Text';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

/** On a low screen the hint stands between the camera's buttons, without its drawing. */
const [Hint, HINT_WIDTH] = isSmallScreenHeight600 ? [H5, 152] : [H4, 188];

type Props = {
  /** The hint. */
  children?: ReactNode;
  source: PictureSource;
  style?: StyleProp<ViewStyle>;
};

/** Tells, over the camera's picture, what to point it at. */
export const TutorialScannerGUI = ({ children, source, style }: Props) => (
  <View style={[styles.block, style]}>
    {!isSmallScreenHeight600 && <Illustration source={source} />}
    <Hint style={styles.hint}>{children}</Hint>
  </View>
);

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: sizes.SPACING_S, pointerEvents: 'none' },
  hint: {
    width: HINT_WIDTH,
    color: colors.TEXT_WHITE,
    textAlign: 'center',
    textShadowColor: 'rgba(0, 0, 0, 0.5)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
});

import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useWindowSize } from '#/platform/windowSize';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H4, H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** Above the system's bar. In a lower window the hint stands between the camera's buttons, without its drawing. */
const LOWEST_WITH_DRAWING = 640;

type Props = {
  /** The hint. */
  children?: ReactNode;
  source: PictureSource;
  style?: StyleProp<ViewStyle>;
};

/** Tells, over the camera's picture, what to point it at. */
export function TutorialScannerGUI({ children, source, style }: Props) {
  const { bottom } = useSafeAreaInsets();
  const hasDrawing = useWindowSize().height - bottom >= LOWEST_WITH_DRAWING;
  const Hint = hasDrawing ? H4 : H5;
  return (
    <View style={[styles.block, style]}>
      {hasDrawing && <Illustration source={source} />}
      <Hint style={[styles.hint, !hasDrawing && styles.narrow]}>{children}</Hint>
    </View>
  );
}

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
  narrow: { width: 152 },
});

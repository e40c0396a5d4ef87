import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { sizes } from './theme/theme';

/**
 * Holds a screen's last button: what scrolls under it fades out, and stays in reach. On Android a gradient takes every
 * press, whatever its own `pointerEvents` say.
 */
export const GradientBox = ({
  colors = ['rgba(255, 255, 255, 0)', '#FFFFFF'],
  locations = [0, 0.7],
  start,
  end,
  style,
  children,
  ...props
}: Partial<LinearGradientProps>) => (
  <View pointerEvents="box-none" {...props} style={[styles.box, style]}>
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <LinearGradient {...{ colors, locations, start, end }} style={styles.shade} />
    </View>
    {children}
  </View>
);
export default GradientBox;

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'flex-end', padding: sizes.SPACING_BASE },
  shade: { flex: 1 },
});

import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { sizes } from './theme/theme';

/** Holds a screen's last button: what scrolls under it fades out, and stays in reach. */
export const GradientBox = ({
  colors = ['rgba(255, 255, 255, 0)', '#FFFFFF'],
  locations = [0, 0.7],
  style,
  ...props
}: Partial<LinearGradientProps>) => (
  <LinearGradient
    colors={colors}
    locations={locations}
    pointerEvents="box-none"
    {...props}
    style={[styles.box, style]}
  />
);
export default GradientBox;

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'flex-end', padding: sizes.SPACING_BASE },
});

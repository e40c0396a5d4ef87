import { StyleSheet, View, type ViewProps } from 'react-native';
import { SIDES } from '#/core/limits';
import { colors } from '../theme/theme';

export const CURSOR_WIDTH = 16;

/** The tooltip's arrow: points up from a tooltip below its anchor, and down from one above. */
export const Cursor = ({ side = SIDES.BOTTOM, style, ...props }: ViewProps & { side?: 'top' | 'bottom' }) => (
  <View {...props} style={[styles.triangle, styles[side], style]} />
);

const styles = StyleSheet.create({
  triangle: {
    width: 0,
    height: 0,
    borderLeftWidth: CURSOR_WIDTH / 2,
    borderRightWidth: CURSOR_WIDTH / 2,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  bottom: { marginTop: 12, borderBottomWidth: 10, borderBottomColor: colors.BACKGROUND_WHITE },
  top: { marginBottom: 12, borderTopWidth: 10, borderTopColor: colors.BACKGROUND_WHITE },
});

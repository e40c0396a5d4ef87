import { StyleSheet, View, type ColorValue } from 'react-native';
import { Border } from '../layout/Border';
import { circle } from '../theme/scaling';
import { colors, inRow } from '../theme/theme';

/** A line with a round dot on each edge of the card. */
export function SeparatorRowReceipt({ dotColor = colors.BACKGROUND_GREEN_MEDIUM }: { dotColor?: ColorValue }) {
  const dot = [styles.dot, { backgroundColor: dotColor }];
  return (
    <View style={styles.row}>
      <View style={[dot, styles.left]} />
      <Border />
      <View style={[dot, styles.right]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', ...inRow, justifyContent: 'center' },
  dot: { ...circle(16), position: 'absolute', zIndex: 100 },
  left: { left: -8 },
  right: { right: -8 },
});

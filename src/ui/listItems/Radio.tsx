import { StyleSheet, View } from 'react-native';
import { disc } from '../theme/scaling';
import { colors, outlined } from '../theme/theme';

type Props = { selected?: boolean };

/** The circle alone: the row around it takes the presses. */
export const Radio = ({ selected }: Props) => (
  <View style={[styles.circle, selected && styles.selected]}>{selected && <View style={styles.dot} />}</View>
);

const styles = StyleSheet.create({
  circle: { ...disc(20), ...outlined },
  selected: { borderColor: colors.BACKGROUND_GREEN_MEDIUM, backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  dot: { width: 8, height: 8, borderRadius: 24, backgroundColor: colors.BACKGROUND_WHITE },
});

import { StyleSheet, View } from 'react-native';
import { circle } from '../theme/scaling';
import { colors, inRow } from '../theme/theme';

export type StepsProps = {
  steps?: number;
  /** Counted from 1. */
  activeStep?: number;
};

export const Steps = ({ steps = 1, activeStep }: StepsProps) => (
  <View accessible role="img" aria-label={`${activeStep} / ${steps}`} style={styles.row}>
    {Array.from({ length: steps }, (_, index) => (
      <View key={index} style={[styles.dot, index + 1 === activeStep && styles.active]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { height: 40, ...inRow },
  dot: { ...circle(8), marginRight: 8, backgroundColor: colors.BACKGROUND_GREY_DARK },
  active: { backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
});

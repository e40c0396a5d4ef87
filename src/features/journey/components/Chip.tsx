import { StyleSheet } from 'react-native';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import type { AnalyticsTouchableProps } from '#/ui/button/AnalyticsTouchable';
import { H5 } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

type Props = Pick<AnalyticsTouchableProps, 'onPress' | 'analyticsEvent'> & { label: string; isOnDark?: boolean };

/** A small button beside a tab's title. */
export const Chip = ({ label, isOnDark, ...press }: Props) => (
  <AnalyticsTouchable {...press} style={[styles.chip, isOnDark && styles.onDark]}>
    <H5 color={isOnDark ? colors.TEXT_WHITE : colors.TEXT_BLACK}>{label}</H5>
  </AnalyticsTouchable>
);

const styles = StyleSheet.create({
  chip: {
    height: 32,
    justifyContent: 'center',
    marginLeft: 16,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: 'rgba(16, 19, 24, 0.1)',
  },
  onDark: { backgroundColor: 'rgba(255, 255, 255, 0.1)' },
});

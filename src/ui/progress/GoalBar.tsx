import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { silent } from '#/platform/screenReader';
import { colors } from '../theme/theme';
import { ProgressBar, type ProgressBarProps } from './ProgressBar';

const GRADIENTS = { level: ['#00AB5A', '#B0EF80'], task: ['#874FCD', '#A189E5'] } as const;

type Look = { kind: keyof typeof GRADIENTS; label?: string; style?: StyleProp<ViewStyle> };

/** From 0 to 100, also while the two figures don't agree yet. */
export const percentOf = (done: number, goal: number) => Math.min(Math.max((done / goal) * 100 || 0, 0), 100);

export const goalBarLook = ({ kind, label, style }: Look): Omit<ProgressBarProps, 'value'> => ({
  type: 'linearGradient',
  gradientColors: GRADIENTS[kind],
  colorBackground: colors.BACKGROUND_WHITE,
  styleWrapper: [styles.track, style],
  'aria-label': label,
  'aria-hidden': !label,
  ...silent,
});

/** The way to the next level, or through a task. Without a label it is a mere picture. */
export const GoalBar = ({ percent, ...look }: Look & { percent: number }) => (
  <ProgressBar {...goalBarLook(look)} value={`${percent}%`} styleProgressBar={percent > 90 && styles.nearlyFull} />
);

const styles = StyleSheet.create({
  track: { height: 14, borderRadius: 20 },
  nearlyFull: { overflow: 'hidden', borderTopRightRadius: 16, borderBottomRightRadius: 16 },
});

import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../picture/Icon';
import { disc } from '../theme/scaling';
import { colors } from '../theme/theme';
import { AnalyticsTouchable, type AnalyticsTouchableProps } from './AnalyticsTouchable';

type Props = Omit<AnalyticsTouchableProps, 'children' | 'style'> & {
  iconName: IconName;
  /** Whether what the button stands for is on. It can be pressed either way. */
  enabled?: boolean;
  iconColor?: string;
  /** While on. */
  iconActiveColor?: string;
  styleWrapper?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
};

/** A round icon button over the camera's picture. */
export const ButtonRounded = ({
  iconName,
  enabled = false,
  iconColor,
  iconActiveColor,
  styleWrapper,
  iconStyle,
  ...props
}: Props) => {
  const color = enabled ? iconActiveColor || iconColor || colors.TEXT_BLACK : iconColor || colors.TEXT_WHITE;
  return (
    <AnalyticsTouchable {...props} style={[styles.circle, enabled && styles.circleOn, styleWrapper]}>
      <Icon name={iconName} style={[{ fontSize: 24, color }, iconStyle]} />
    </AnalyticsTouchable>
  );
};

const styles = StyleSheet.create({
  circle: { ...disc(48), backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  circleOn: { backgroundColor: colors.BACKGROUND_WHITE },
});

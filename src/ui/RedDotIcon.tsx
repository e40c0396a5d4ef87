import { View, type StyleProp, type ViewStyle } from 'react-native';
import { circle } from './theme/scaling';
import { colors } from './theme/theme';

type Props = { dotSize?: number; style?: StyleProp<ViewStyle> };

/** Tells that something new waits behind a control. */
export const RedDotIcon = ({ dotSize = 8, style }: Props) => (
  <View testID="redDot" pointerEvents="none" style={[circle(dotSize), { backgroundColor: colors.BRAND_RED }, style]} />
);

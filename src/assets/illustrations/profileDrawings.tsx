import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';

type Props = ComponentProps<typeof Svg>;

/** Soft hills, stretched over their box. */
export const Hills = (props: Props) => (
  <Svg viewBox="0 0 390 140" preserveAspectRatio="none" aria-hidden {...props}>
    <Path d="M0 70C60 20 110 20 180 60S330 70 390 10V140H0Z" fill={colors.MAIN_GREEN_300} opacity={0.14} />
    <Path d="M0 100C90 130 150 70 240 80S350 110 390 84V140H0Z" fill={colors.MAIN_GREEN_300} opacity={0.18} />
  </Svg>
);

export const AvatarFrame = (props: Props) => (
  <Svg viewBox="0 0 80 80" aria-hidden {...props}>
    <Circle cx={40} cy={40} r={38} fill="none" stroke={colors.MAIN_GREEN_200} strokeWidth={4} />
  </Svg>
);

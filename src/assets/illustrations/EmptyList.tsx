import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

/** A sheet with nothing on it yet, under a magnifying glass. */
export const EmptyList = () => (
  <Svg width={120} height={120} viewBox="0 0 120 120" aria-hidden>
    <Circle cx={60} cy={60} r={58} fill={colors.MAIN_GREEN_100} />
    <Rect
      x={30}
      y={22}
      width={56}
      height={72}
      rx={9}
      fill={colors.MAIN_WHITE}
      stroke={colors.MAIN_GRAY_300}
      strokeWidth={2}
    />
    <Path d="M42 40h32M42 54h22M42 68h14" stroke={colors.MAIN_GRAY_300} strokeWidth={6} strokeLinecap="round" />
    <Path d="m90 88 12 12" stroke={colors.MAIN_GREEN_400} strokeWidth={8} strokeLinecap="round" />
    <Circle cx={79} cy={77} r={15} fill={colors.MAIN_BLUE_100} stroke={colors.MAIN_GREEN_300} strokeWidth={6} />
  </Svg>
);

import Svg, { Circle, Ellipse, Path } from 'react-native-svg';
import { colors } from '#/ui/theme/theme';

/** A map pin that doesn't know where it is. */
export const LostPinDrawing = () => (
  <Svg width={120} height={120}>
    <Path d="M6 78 40 68l40 12 34-12v36l-34 12-40-12-34 12Z" fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    <Path d="M40 68l40 12v36l-40-12Z" fill={colors.BACKGROUND_HIGHTLIGH_LIGHT} />
    <Path
      d="M14 96q14-8 26-4t18 8M80 96q14-2 26-10"
      fill="none"
      stroke={colors.MAIN_WHITE}
      strokeWidth={4}
      strokeLinecap="round"
    />
    <Ellipse cx={60} cy={92} rx={12} ry={4} fill={colors.MAIN_BLACK} opacity={0.15} />
    <Path d="M60 90C44 70 34 58 34 42a26 26 0 0 1 52 0c0 16-10 28-26 48Z" fill={colors.BRAND_GREEN_MEDIUM} />
    <Circle cx={60} cy={42} r={17} fill={colors.MAIN_WHITE} />
    <Circle cx={54} cy={38} r={2.6} fill={colors.MAIN_BLACK} />
    <Circle cx={66} cy={38} r={2.6} fill={colors.MAIN_BLACK} />
    <Path d="M55 49q5-4 10 0" fill="none" stroke={colors.MAIN_BLACK} strokeWidth={2} strokeLinecap="round" />
  </Svg>
);

import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

/** An open envelope with a heart on its card. */
export const InvitationLetter = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 56 56">
    <Circle cx={28} cy={28} r={28} fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    <Path d="m11 25 17-13 17 13v15H11Z" fill={colors.MAIN_GREEN_400} />
    <Rect x={16} y={12} width={24} height={26} rx={3} fill={colors.MAIN_WHITE} />
    <Path d="M28 28c-8-5-8-11-4-11q3 0 4 3 1-3 4-3c4 0 4 6-4 11Z" fill={colors.BRAND_RED} />
    <Path d="m11 25 17 10 17-10v16a3 3 0 0 1-3 3H14a3 3 0 0 1-3-3Z" fill={colors.MAIN_GREEN_300} />
  </Svg>
);

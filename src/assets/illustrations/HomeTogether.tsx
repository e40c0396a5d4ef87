import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';
import { ToteBag } from './ToteBag';

/** A family of bags under one roof. */
export const HomeTogether = (size: { width: number; height: number }) => (
  <Svg {...size} viewBox="0 0 375 210">
    <Rect width={375} height={210} fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    <Circle cx={322} cy={44} r={20} fill={colors.BRAND_YELLOW} />
    <Path d="M28 62h44a12 12 0 0 0-20-9 17 17 0 0 0-31-1 10 10 0 0 0 7 10Z" fill={colors.MAIN_WHITE} />
    <Path d="M44 150v44M332 160v34" stroke={colors.MAIN_BROWN_300} strokeWidth={6} />
    <Circle cx={44} cy={140} r={26} fill={colors.MAIN_GREEN_300} />
    <Circle cx={332} cy={152} r={19} fill={colors.MAIN_GREEN_300} />
    <Rect x={238} y={36} width={18} height={36} rx={3} fill={colors.MAIN_RED_300} />
    <Path d="M92 194V88l96-58 96 58v106Z" fill={colors.MAIN_WHITE} />
    <Path
      d="m82 94 106-64 106 64"
      fill="none"
      stroke={colors.MAIN_GREEN_400}
      strokeWidth={13}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path d="M188 88c-17-11-17-24-8-25q6 0 8 6 2-6 8-6c9 1 9 14-8 25Z" fill={colors.BRAND_RED} />
    <Path d="M0 192h375v18H0Z" fill={colors.MAIN_GREEN_300} />
    <ToteBag fill={colors.MAIN_PURPLE_200} handle={colors.MAIN_PURPLE_400} transform="translate(102 130) scale(.8)" />
    <ToteBag
      fill={colors.BACKGROUND_WARNING_MEDIUM}
      handle={colors.MAIN_YELLOW_300}
      transform="translate(232 142) scale(.65)"
    />
    <ToteBag fill={colors.MAIN_GREEN_200} handle={colors.MAIN_GREEN_400} transform="translate(157 106) scale(1.1)" />
  </Svg>
);

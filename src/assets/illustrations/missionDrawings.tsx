import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';

type Props = ComponentProps<typeof Svg>;

export const OUTLINE = {
  stroke: colors.MAIN_BLACK,
  strokeWidth: 2,
  strokeLinejoin: 'round',
  strokeLinecap: 'round',
} as const;

const target = (dark: string, light: string, feather: string) =>
  function Target(props: Props) {
    return (
      <Svg viewBox="0 0 48 48" {...props}>
        <Circle cx={22} cy={26} r={20} fill={dark} {...OUTLINE} />
        <Circle cx={22} cy={26} r={14} fill={colors.MAIN_WHITE} />
        <Circle cx={22} cy={26} r={9} fill={light} />
        <Circle cx={22} cy={26} r={4} fill={dark} />
        <Path d="m35 13 1-7 5-4 1 4 4 1-4 5Z" fill={feather} {...OUTLINE} />
        <Path d="m22 26 18-18" {...OUTLINE} />
      </Svg>
    );
  };

export const MissionTarget = target('#874FCD', colors.MAIN_PURPLE_200, colors.MAIN_YELLOW_200);
export const GreyTarget = target(colors.MAIN_GRAY_500, colors.MAIN_GRAY_300, colors.MAIN_GRAY_200);

const chest = (wood: string, shade: string, metal: string) =>
  function Chest(props: Props) {
    return (
      <Svg viewBox="0 0 48 48" {...props}>
        <Path d="M4 23h40v17a3 3 0 0 1-3 3H7a3 3 0 0 1-3-3Z" fill={shade} {...OUTLINE} />
        <Path d="M4 23v-5A11 11 0 0 1 15 7h18a11 11 0 0 1 11 11v5Z" fill={wood} {...OUTLINE} />
        <Path d="M18 12h12M17 37h14" stroke={colors.MAIN_WHITE} strokeWidth={2} strokeLinecap="round" opacity={0.3} />
        <Path d="M10 8.500 15 7v36h-5ZM33 7l5 1.500V43h-5Z" fill={metal} {...OUTLINE} strokeWidth={1.5} />
        <Path d="M3 21h42v5H3Z" fill={metal} {...OUTLINE} strokeWidth={1.5} />
        <Path d="M19 19h10v9a5 5 0 0 1-10 0Z" fill={metal} {...OUTLINE} strokeWidth={1.5} />
        <Path d="M24 24v4" {...OUTLINE} strokeWidth={2.5} />
      </Svg>
    );
  };

export const TreasureChest = chest('#D98A3D', colors.MAIN_BROWN_200, colors.BACKGROUND_WARNING_MEDIUM);
export const GreyChest = chest(colors.MAIN_GRAY_400, colors.MAIN_GRAY_500, colors.MAIN_GRAY_200);

const badge = (fill: string, sign: string) =>
  function Badge(props: Props) {
    return (
      <Svg viewBox="0 0 24 24" {...props}>
        <Circle cx={12} cy={12} r={11} fill={fill} stroke={colors.MAIN_WHITE} strokeWidth={2} />
        <Path d={sign} fill="none" {...OUTLINE} stroke={colors.MAIN_WHITE} strokeWidth={2.4} />
      </Svg>
    );
  };

const CLOCK_HANDS = 'M12 7v5.500l3.500 2';

export const CheckBadge = badge(colors.BACKGROUND_GREEN_MEDIUM, 'm7.500 12.500 3 3 6-6.500');
export const FailedBadge = badge(colors.MAIN_RED_300, 'm8.500 8.500 7 7m0-7-7 7');
export const WaitingBadge = badge(colors.TEXT_GREY_MEDIUM, CLOCK_HANDS);
export const HurryBadge = badge('#B70C2C', CLOCK_HANDS);

export const Hourglass = (props: Props) => (
  <Svg viewBox="0 0 72 72" {...props}>
    <Circle cx={36} cy={36} r={35} fill={colors.MAIN_PURPLE_100} />
    <Path d="M23 16h26c0 13-9 15-9 20s9 7 9 20H23c0-13 9-15 9-20s-9-7-9-20Z" fill={colors.MAIN_WHITE} {...OUTLINE} />
    <Path d="M28 25h16l-8 9ZM26 55c1-6 7-7 10-11 3 4 9 5 10 11Z" fill={colors.BACKGROUND_WARNING_MEDIUM} />
    <Path d="M20 12h32v5H20ZM20 55h32v5H20Z" fill={colors.MAIN_PURPLE_200} {...OUTLINE} />
  </Svg>
);

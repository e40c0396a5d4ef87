/*
 * Draws a cup in two tones of one metal, chosen by level. Handles, stem and rim take the dark
 * tone, the bowl the light one, with a faint dark layer shading its right side. The star and the
 * green base are the same for each metal.
 */
import Svg, { Ellipse, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

const GOLD = { light: colors.MAIN_YELLOW_200, dark: colors.MAIN_YELLOW_300 };
const SILVER = { light: colors.MAIN_GRAY_400, dark: colors.MAIN_GRAY_600 };
const BRONZE = { light: '#E5A265', dark: colors.MAIN_BROWN_200 };

/** Gold for the first prize, silver for the second, bronze for any other. */
export function PrizeCup({ level, size }: { level: number; size: number }) {
  // Levels count from 1: level 2 reads index 1, silver. Level 3 finds nothing and falls back to
  // bronze, and so do 0 and negative levels, since a negative index gives undefined here.
  const { light, dark } = [GOLD, SILVER][level - 1] ?? BRONZE;
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 100 100">
      <Ellipse cx={50} cy={92} rx={28} ry={3} fill={colors.MAIN_BLACK} opacity={0.1} />
      <Path
        d="M29 22H16c0 17 7 25 19 27M71 22h13c0 17-7 25-19 27"
        fill="none"
        stroke={dark}
        strokeWidth={5}
        strokeLinejoin="round"
      />
      <Path d="M45 58h10v12l7 8H38l7-8Z" fill={dark} />
      <Path d="M27 14h46v22c0 15-10 26-23 26S27 51 27 36Z" fill={light} />
      <Path d="M64 14h9v22c0 15-10 26-23 26 9-5 14-14 14-26Z" fill={dark} opacity={0.35} />
      <Rect x={24} y={10} width={52} height={7} rx={3.5} fill={dark} />
      <Path d="m50 25 3.5 7.2 8 1.1-5.8 5.6 1.4 7.9L50 43l-7.1 3.8 1.4-7.9-5.8-5.6 8-1.1Z" fill={colors.MAIN_WHITE} />
      <Rect x={31} y={77} width={38} height={15} rx={3} fill={colors.MAIN_GREEN_400} />
      <Rect x={41} y={82} width={18} height={5} rx={1.5} fill={light} />
      <Path d="m10 56 2 5 5 2-5 2-2 5-2-5-5-2 5-2ZM89 52l1.5 4 4 1.5-4 1.5-1.5 4-1.5-4-4-1.5 4-1.5Z" fill={dark} />
    </Svg>
  );
}

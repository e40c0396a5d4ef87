import type { ComponentProps } from 'react';
import Svg, { Circle, Ellipse, G, Path } from 'react-native-svg';
import { colors } from '../colors';
import { OUTLINE } from './missionDrawings';

type Props = ComponentProps<typeof Svg>;

export const GRAVEL = '#FFFCEB';
export const VERGE = '#A9E08F';

const TUFT = 'm-5 0-3-6m8 6v-9m5 9 3-6';

const platform = (top: string, side: string, ring: string) =>
  function Platform(props: Props) {
    return (
      <Svg viewBox="0 0 100 100" {...props}>
        <Ellipse cx={50} cy={66} rx={48} ry={21} fill={colors.MAIN_BLACK} opacity={0.1} />
        <Path d="M8 48v12c0 12 19 21 42 21s42-9 42-21V48Z" fill={side} {...OUTLINE} />
        <Path d="M22 66v8m18-4v9m20-9v9m18-13v8" {...OUTLINE} opacity={0.2} />
        <Ellipse cx={50} cy={48} rx={42} ry={21} fill={top} {...OUTLINE} />
        <Ellipse cx={50} cy={48} rx={31} ry={14} fill={ring} />
      </Svg>
    );
  };

export const AchievedPlatform = platform('#B0EF80', colors.MAIN_GREEN_300, '#8FDD63');
export const NextPlatform = platform(colors.MAIN_WHITE, colors.MAIN_PURPLE_200, colors.MAIN_PURPLE_100);
export const LockedPlatform = platform(colors.MAIN_BEIGE_100, colors.MAIN_BEIGE_300, colors.MAIN_BEIGE_200);

const SPARKS = 'M8 12q0 7 7 7-7 0-7 7 0-7-7-7 7 0 7-7ZM64 47q0 5 5 5-5 0-5 5 0-5-5-5 5 0 5-5Z';

const sticker = (fill: string, shade: string, sparks = 'none') =>
  function Sticker(props: Props) {
    return (
      <Svg viewBox="0 0 72 72" {...props}>
        <Path d="m33 19 8 15 17 3-12 12 3 18-16-8-16 8 3-18L8 37l17-3Z" fill={fill} {...OUTLINE} />
        <Path d="m33 46 21-8-10 10 3 16-14-7-14 7Z" fill={shade} />
        <Path d="m30 31 3-6" {...OUTLINE} stroke={colors.MAIN_WHITE} />
        <Path d={SPARKS} fill={sparks} />
      </Svg>
    );
  };

export const NextSticker = sticker(colors.MAIN_YELLOW_200, '#F5C22E', colors.MAIN_PURPLE_200);
export const LockedSticker = sticker(colors.MAIN_GRAY_300, colors.MAIN_GRAY_400);

/** Planted on a level that lies behind. */
export const LevelFlag = (props: Props) => (
  <Svg viewBox="0 0 100 100" {...props}>
    <Ellipse cx={44} cy={69} rx={9} ry={3.5} fill={colors.MAIN_GREEN_400} opacity={0.4} />
    <Path d="M44 26c11-6 20 6 33 0v24c-13 6-22-6-33 0Z" fill={colors.MAIN_GREEN_300} {...OUTLINE} />
    <Path d="m54 38 5 5 9-9" fill="none" {...OUTLINE} stroke={colors.MAIN_WHITE} strokeWidth={3} />
    <Path d="M44 23v45" {...OUTLINE} strokeWidth={3} />
    <Circle cx={44} cy={21} r={3.5} fill={colors.MAIN_YELLOW_200} {...OUTLINE} />
  </Svg>
);

type PlantProps = Props & { isDry: boolean };

const leaves = (isDry: boolean) => (isDry ? ['#E3CF7E', '#CDB45E'] : ['#6FCF6B', colors.MAIN_GREEN_300]);

export const Flowers = ({ isDry, ...props }: PlantProps) => (
  <Svg viewBox="0 0 40 40" {...props}>
    <Path d="M13 38V18m15 20V24M13 33l-6-5m21 7 6-4" {...OUTLINE} stroke={leaves(isDry)[1]} strokeWidth={2.5} />
    <Path d="M5 4l5 4 3-6 3 6 5-4v8a8 8 0 0 1-16 0Z" fill={isDry ? '#E3CF7E' : colors.MAIN_RED_200} />
    <Path d="m22 14 4 3 2-5 2 5 4-3v6a6 6 0 0 1-12 0Z" fill={isDry ? '#E3CF7E' : colors.MAIN_PURPLE_200} />
  </Svg>
);

export const Bush = ({ isDry, ...props }: PlantProps) => (
  <Svg viewBox="0 0 40 40" {...props}>
    <Path d="M8 36a8 8 0 0 1-1-16 12 12 0 0 1 23-3 10 10 0 0 1 1 19Z" fill={leaves(isDry)[0]} />
    <Path d="M18 36a8 8 0 0 1 9-11 7 7 0 0 1 11 6q-2 5-7 5Z" fill={leaves(isDry)[1]} />
    <Path d="M11 27h.1M17 17h.1M25 20h.1" {...OUTLINE} stroke={colors.MAIN_WHITE} strokeWidth={3.5} />
  </Svg>
);

export const Fir = ({ isDry, ...props }: PlantProps) => (
  <Svg viewBox="0 0 40 40" {...props}>
    <Path d="M18 32h4v8h-4Z" fill={isDry ? colors.MAIN_BEIGE_300 : colors.MAIN_BROWN_300} />
    <Path d="m20 0 9 13h-4l9 11h-5l8 10H3l8-10H6l9-11h-4Z" fill={leaves(isDry)[0]} />
    <Path d="m20 0 9 13h-4l9 11h-5l8 10H20Z" fill={leaves(isDry)[1]} />
  </Svg>
);

type StretchProps = {
  width: number;
  height: number;
  from: number;
  to: number;
  isDry: boolean;
  isWalked: boolean;
  isLast: boolean;
};

/** The road from the top edge to a platform and on to the lower edge; `from` and `to` are counted from the middle. */
export function RoadStretch({ width, height, from, to, isDry, isWalked, isLast }: StretchProps) {
  const unit = height / 100;
  const [start, end] = [width / 2 + from, width / 2 + to];
  const d = `M${start} -1C${start} ${44 * unit} ${end} ${14 * unit} ${end} ${60 * unit}${isLast ? '' : `V${height + 1}`}`;
  const verge = isDry ? '#EAD88A' : VERGE;
  // Grass and pebbles lie where the road leaves room.
  const side = from + to > 0 ? -1 : 1;
  const at = (x: number, y: number) => `translate(${width / 2 + side * x * unit} ${y * unit}) scale(${unit})`;
  return (
    <Svg width={width} height={height}>
      <G transform={at(to ? 40 : 150, 82)}>
        <Ellipse rx={30} ry={7} fill={verge} opacity={0.4} />
        <Path d={TUFT} {...OUTLINE} stroke={leaves(isDry)[0]} />
        <Path d="M9 2a6 5 0 0 1 12 0Z" fill={isDry ? colors.MAIN_BEIGE_300 : colors.MAIN_WHITE} />
      </G>
      <Path d={TUFT} transform={at(to ? 160 : -140, to ? 12 : 88)} {...OUTLINE} stroke={verge} />
      <Path d={d} fill="none" stroke={verge} strokeWidth={36 * unit} />
      <Path d={d} fill="none" stroke={GRAVEL} strokeWidth={28 * unit} />
      <Path
        d={d}
        fill="none"
        {...OUTLINE}
        stroke={isWalked ? colors.MAIN_GREEN_300 : '#E3CF7E'}
        strokeWidth={4 * unit}
        strokeDasharray={isWalked ? [7 * unit, 10 * unit] : [0.1, 11 * unit]}
      />
    </Svg>
  );
}

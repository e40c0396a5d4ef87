/*
 * Draws the landscapes along a road of levels and the pictures for its tabs. A scene is painted
 * from back to front, sky, hills, trees and then the near ground, so that each layer hides the
 * foot of the one behind. Helpers place firs and clouds by coordinates; firs are keyed by x, so
 * two in one list must not share it. Where a scene spreads OUTLINE, its own stroke or width comes
 * after the spread in order to win.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';
import { OUTLINE } from './missionDrawings';
import { GRAVEL, VERGE } from './roadDrawings';

/**
 * What a scene accepts besides its own settings. hasHouse, ground and isLit are taken out before
 * the rest is spread, so that only Svg props reach the Svg.
 */
type Props = ComponentProps<typeof Svg>;

/** The ground of the journey, on which every scene ends. */
export const MEADOW = '#D3F3C3';
/** The ground of the levels that lie far ahead. */
export const SAND = colors.BACKGROUND_WARNING_LIGHT;

/**
 * With slice the picture grows until it covers its box, and what sticks out is cut evenly on both
 * sides. Trailhead, 375 by 160, loses 20 at the top and 20 at the bottom in a box of 375 by 120.
 * Scenes give their own viewBox, and there is no default size here.
 */
const Scene = (props: Props) => <Svg preserveAspectRatio="xMidYMid slice" {...props} />;

/** Each by the foot of its trunk, and its size. */
const Firs = ({ fill, at }: { fill: string; at: [x: number, y: number, size: number][] }) =>
  at.map(([x, y, size]) => (
    <Path
      key={x}
      d="M0-40l9 14H5l9 11H9l8 10H2v5h-4v-5h-15l8-10h-5l9-11h-4Z"
      fill={fill}
      transform={`translate(${x} ${y}) scale(${size})`}
    />
  ));

/**
 * x y is the left end of the flat base, not the middle. The base runs 27 to the right, the three
 * arcs rise above it, and the round sides reach a little beyond both ends, which matters near the
 * edge of a scene.
 */
const Cloud = ({ x, y }: { x: number; y: number }) => (
  <Path d={`M${x} ${y}a7 7 0 0 1 2-14 11 11 0 0 1 21-2 8 8 0 1 1 4 16Z`} fill={colors.MAIN_WHITE} />
);

/** Where the road of levels begins. */
export const Trailhead = ({ hasHouse = true, ...props }: Props & { hasHouse?: boolean }) => (
  <Scene viewBox="0 0 375 160" {...props}>
    <Rect width={375} height={160} fill="#DDF1FF" />
    <Circle cx={300} cy={84} r={22} fill={colors.MAIN_YELLOW_200} />
    <Cloud x={26} y={80} />
    <Cloud x={226} y={76} />
    <Path d="M0 112 70 72l44 26 40-30 80 46 70-20 71 18v48H0Z" fill="#B5D9F2" />
    <Path d="M0 112q70-22 170 6t205-10v52H0Z" fill="#8FDD63" />
    <Firs
      fill={colors.MAIN_GREEN_400}
      at={[
        [28, 122, 0.9],
        [330, 130, 1.1],
      ]}
    />
    <Firs
      fill={colors.MAIN_GREEN_300}
      at={[
        [54, 128, 1.1],
        [84, 124, 0.7],
        [300, 134, 0.8],
        [358, 128, 0.7],
      ]}
    />
    <Path d="M0 140q90-16 188-6t187 2v25H0Z" fill={MEADOW} />
    {hasHouse && (
      <G>
        <Path d="M168 108h40v28h-40Z" fill={colors.MAIN_BEIGE_100} {...OUTLINE} />
        <Path d="m162 110 26-22 26 22Z" fill={colors.MAIN_RED_200} {...OUTLINE} />
        <Path d="M182 136v-11a6 6 0 0 1 12 0v11Z" fill={colors.MAIN_GREEN_300} {...OUTLINE} />
        <Path d="M179 137h18q8 12 8.5 24h-36q.5-12 9.5-24Z" fill={VERGE} />
        <Path d="M182 137h12q7 12 7.5 24h-28q.5-12 8.5-24Z" fill={GRAVEL} />
      </G>
    )}
  </Scene>
);

/**
 * A repeat is two bumps, 40 and 54 wide, that end 4 higher than they began. Five make 470 across
 * and 20 up, so the mist climbs slowly to the right. The back layer runs from -50 to 420 and the
 * front one from -10 to 460, which covers the view's 375; with four repeats the back layer would
 * stop at 326 and leave a gap. The different starts also keep the bumps of the two layers from
 * lining up.
 */
const BILLOWS = 'a26 26 0 0 1 40-6 34 34 0 0 1 54 2'.repeat(5);

/** What the road of levels ends in. */
export const Mist = ({ ground, ...props }: Props & { ground: string }) => (
  <Scene viewBox="0 0 375 48" {...props}>
    <Rect width={375} height={48} fill={ground} />
    <Path d={`M-50 34${BILLOWS}V48H-50Z`} fill={colors.MAIN_WHITE} opacity={0.6} />
    <Path d={`M-10 48${BILLOWS}V48Z`} fill={colors.MAIN_WHITE} />
  </Scene>
);

/** An archery range. */
export const MissionsBanner = (props: Props) => (
  <Scene viewBox="0 0 375 120" {...props}>
    <Rect width={375} height={120} fill="#ECF8E3" />
    <Cloud x={40} y={34} />
    <Cloud x={180} y={28} />
    <Path d="M0 78q80-34 190-4t185-12v58H0Z" fill="#B0EF80" />
    <Firs
      fill={colors.MAIN_GREEN_300}
      at={[
        [24, 88, 1.1],
        [54, 84, 0.8],
        [350, 84, 1],
      ]}
    />
    <Path d="M0 102q110-20 210-6t165-2v27H0Z" fill={MEADOW} />
    <Path d="m262 74-12 34m36-34 12 34" {...OUTLINE} stroke={colors.MAIN_BROWN_300} strokeWidth={5} />
    <Circle cx={274} cy={54} r={34} fill="#874FCD" {...OUTLINE} />
    <Circle cx={274} cy={54} r={24} fill={colors.MAIN_WHITE} />
    <Circle cx={274} cy={54} r={15} fill={colors.MAIN_PURPLE_200} />
    <Circle cx={274} cy={54} r={6} fill={colors.MAIN_YELLOW_200} />
    <Path d="M92 92q50-56 118-46" fill="none" {...OUTLINE} strokeDasharray="2 8" opacity={0.35} />
    <Path d="m232 48-8-9-12-1 6 8-8 7 13 1Z" fill={colors.MAIN_RED_200} {...OUTLINE} />
    <Path d="m220 46 54 8" {...OUTLINE} strokeWidth={3} />
  </Scene>
);

/** A camp at night, whose fire burns while the streak runs. */
export const Campfire = ({ isLit, ...props }: Props & { isLit: boolean }) => (
  <Scene viewBox="0 0 376 188" {...props}>
    <Rect width={376} height={188} fill={isLit ? '#3B2F6B' : '#27324A'} />
    <Path d="M262 52a17 17 0 1 0 18 24 15 15 0 0 1-18-24Z" fill={colors.MAIN_YELLOW_100} />
    {isLit && [84, 58].map((r) => <Circle key={r} cx={188} cy={132} r={r} fill="#FF8A1F" opacity={0.2} />)}
    <Path d="M0 140q90-26 188-2t188-8v58H0Z" fill={colors.MAIN_GREEN_400} />
    <Firs
      fill="#1B4430"
      at={[
        [22, 150, 1.7],
        [58, 146, 1.1],
        [322, 150, 1.3],
        [356, 152, 1.9],
      ]}
    />
    <Path d="M0 172q188-34 376 0v17H0Z" fill={MEADOW} />
    <Path d="m62 168 36-52 38 48Z" fill={colors.BACKGROUND_WARNING_MEDIUM} {...OUTLINE} />
    <Path d="m88 166 10-28 12 27Z" fill={colors.MAIN_BLACK} />
    {isLit ? (
      <G>
        <Path
          d="M190 78c2 18 26 30 26 56a28 28 0 0 1-56 0c0-13 6-20 12-27 1 8 4 12 8 14-1-16 1-30 10-43Z"
          fill="#FF8A1F"
          {...OUTLINE}
        />
        <Path
          d="M188 158a16 16 0 0 1-16-16c0-10 10-13 13-25 9 6 19 14 19 25a16 16 0 0 1-16 16Z"
          fill={colors.MAIN_YELLOW_200}
        />
      </G>
    ) : (
      <Path
        d="M188 146c-14-14 12-22 0-36s4-20 4-24"
        fill="none"
        {...OUTLINE}
        stroke={colors.MAIN_GRAY_500}
        strokeWidth={4}
      />
    )}
    <Path d="m160 156 56 14m0-14-56 14" {...OUTLINE} strokeWidth={13} />
    <Path d="m160 156 56 14m0-14-56 14" {...OUTLINE} stroke={colors.MAIN_BROWN_200} strokeWidth={9} />
  </Scene>
);

/** A cup on the highest peak. */
export const Summit = (props: Props) => (
  <Scene viewBox="0 0 376 188" {...props}>
    <Rect width={376} height={188} fill={colors.MAIN_BLUE_300} />
    {[86, 60, 38].map((r) => (
      <Circle key={r} cx={216} cy={82} r={r} fill={colors.MAIN_WHITE} opacity={0.09} />
    ))}
    <Cloud x={40} y={104} />
    <Cloud x={312} y={96} />
    <Path d="m0 150 86-46 60 36 160-20 70 30v38H0Z" fill={colors.MAIN_BLUE_200} />
    <Path d="m116 176 82-70h36l88 70Z" fill={colors.MAIN_PURPLE_200} />
    <Path d="m174 126 24-20h36l26 21-20-3-10 11-14-11-16 10-8-10Z" fill={colors.MAIN_WHITE} />
    <Path
      d="M200 62h-10c0 12 5 16 12 17m30-17h10c0 12-5 16-12 17"
      fill="none"
      {...OUTLINE}
      stroke={colors.BACKGROUND_WARNING_MEDIUM}
      strokeWidth={4}
    />
    <Path
      d="M199 56h34v16c0 10-6 15-13 17v9h9v8h-26v-8h9v-9c-7-2-13-7-13-17Z"
      fill={colors.MAIN_YELLOW_200}
      {...OUTLINE}
    />
    <Path d="M206 63v10" {...OUTLINE} stroke={colors.MAIN_WHITE} strokeWidth={3} />
    <Path d="M0 156q90-16 188 4t188-8v36H0Z" fill="#8FDD63" />
    <Firs
      fill={colors.MAIN_GREEN_400}
      at={[
        [26, 168, 1.2],
        [56, 166, 0.8],
        [344, 170, 1.1],
      ]}
    />
    <Path d="M0 178q100-14 200-2t176-4v17H0Z" fill={MEADOW} />
  </Scene>
);

/**
 * A tab's fill when active, then its path on a 32 by 32 grid. The as const makes the pairs tuples,
 * so they can be taken apart by position with the right types, and the keys serve as the permitted
 * tab names. One Path has one fill, so inner lines such as the rings of missions show only through
 * the stroke. Those rings are pairs of half arcs, since path data has no command for a circle: the
 * outer one goes from 3 16 to 29 16 and back.
 */
const TAB_SHAPES = {
  challenges: [
    colors.MAIN_YELLOW_200,
    'M9 7H3c0 6 3 9 7 9M23 7h6c0 6-3 9-7 9M9 4h14v9c0 4-2 6-5 7v4h4v5H10v-5h4v-4c-3-1-5-3-5-7Z',
  ],
  levels: ['#B0EF80', 'm3 8 8-3 10 3 8-3v20l-8 3-10-3-8 3ZM11 5v20M21 8v20'],
  missions: [
    colors.MAIN_PURPLE_200,
    'M3 16a13 13 0 0 1 26 0 13 13 0 0 1-26 0Zm6 0a7 7 0 0 1 14 0 7 7 0 0 1-14 0Zm6 0a1 1 0 0 1 2 0 1 1 0 0 1-2 0Z',
  ],
  streaks: [
    '#FF8A1F',
    'M17 2c1 6 9 10 9 18a10 10 0 0 1-20 0c0-4 2-7 4-9l3 4c0-5 1-9 4-13ZM16 30c-6-1-5-7 0-11 5 4 6 10 0 11Z',
  ],
} as const;

/**
 * Whether the tab is active shows in the colours alone; shape and size stay the same, so nothing
 * shifts when the selection changes.
 */
export function JourneyTabPicture({ name, isActive }: { name: keyof typeof TAB_SHAPES; isActive: boolean }) {
  // name can only be a key of the table, so the lookup needs no fallback. For levels it gives
  // '#B0EF80' and the folded sheet.
  const [fill, d] = TAB_SHAPES[name];
  // The active look has no stroke key, so whatever OUTLINE sets stays in force. A stroke key
  // holding undefined would not do the same, because a spread copies it over the earlier value.
  const look = isActive ? { fill } : { fill: colors.MAIN_GRAY_200, stroke: colors.MAIN_GRAY_600 };
  // look has to be spread after OUTLINE, so that the greys of an inactive tab win over any stroke
  // or fill that comes with the outline.
  return (
    <Svg width={32} height={32} viewBox="0 0 32 32">
      <Path d={d} {...OUTLINE} {...look} />
    </Svg>
  );
}

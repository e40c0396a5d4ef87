/*
 * Holds the pictures for challenges, prizes and medals, all on one 80 by 80 frame that takes the
 * caller's props after its defaults. Small helpers supply the stroke props and the sparks, and a
 * factory makes the three medals from colours and a figure. Paint order is the only depth here:
 * shadows and ribbons come first, and highlights come late, so moving a shape in the list changes
 * what it hides.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

type Props = ComponentProps<typeof Svg>;

/**
 * The last two of the eight digits are the alpha: 1A is 26 of 255, about a tenth, so the ground
 * under a shadow shines through.
 */
const SHADE = '#1013181A';
/**
 * One name for the tone that cups, lock and sparks share, so a change here reaches them together.
 */
const GOLD = colors.BACKGROUND_WARNING_MEDIUM;
/**
 * Spread this before a shape's own fill. It sets fill to none, and the outlined shapes of
 * ChallengesDrawing are filled only because their fill comes after it.
 */
const line = (stroke: string, strokeWidth: number) =>
  ({ fill: 'none', stroke, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' }) as const;

/**
 * The shapes come in as children within props. A caller's size replaces 80 by 80, and the viewBox
 * scales the shapes to it.
 */
const Field = (props: Props) => <Svg aria-hidden width={80} height={80} viewBox="0 0 80 80" {...props} />;

/**
 * Its four tips lie r away from x y, and the centre is the control point of the curves, which
 * makes the sides hollow. With x 40, y 40 and r 5 the path goes from 40 35 to 45 40, 40 45, 35 40
 * and back.
 */
const Spark = ({ x, y, r, fill }: { x: number; y: number; r: number; fill: string }) => (
  <Path d={`M${x} ${y - r}q0 ${r} ${r} ${r}q${-r} 0 ${-r} ${r}q0 ${-r} ${-r} ${-r}q${r} 0 ${r} ${-r}Z`} fill={fill} />
);

/** A cup with a star, bold enough for a small button. */
export const ChallengesDrawing = (props: Props) => (
  <Field {...props}>
    <Path d="M20 16H8c0 15 6 22 17 23m35-23h12c0 15-6 22-17 23" {...line(colors.MAIN_BLACK, 10)} />
    <Path d="M20 16H8c0 15 6 22 17 23m35-23h12c0 15-6 22-17 23" {...line(GOLD, 3.5)} />
    <Path d="M35 48h10v15H35Z" {...line(colors.MAIN_BLACK, 3.4)} fill={GOLD} />
    <Path d="M19 7h42v23a21 21 0 0 1-42 0Z" {...line(colors.MAIN_BLACK, 3.4)} fill={colors.MAIN_YELLOW_200} />
    <Path d="M52 9h7v21c0 10-7 18-17 19 7-5 10-11 10-19Z" fill={GOLD} />
    <Path d="m39 16 3.5 7.2 8 1.1-5.8 5.6 1.4 7.9L39 34l-7.1 3.8 1.4-7.9-5.8-5.6 8-1.1Z" fill={colors.MAIN_WHITE} />
    <Rect x={23} y={62} width={34} height={13} rx={4} {...line(colors.MAIN_BLACK, 3.4)} fill={colors.MAIN_GREEN_300} />
  </Field>
);

/**
 * The darker right side of the bowl repeats the bowl's own edge: both go down at x 58 and follow a
 * radius of 18 to the lowest point at 40 48. Change one and the other has to follow, or the shade
 * sticks out.
 */
export const TrophyCupDrawing = (props: Props) => (
  <Field {...props}>
    <Ellipse cx={40} cy={74} rx={24} ry={3} fill={SHADE} />
    <Path d="M23 18H12c0 12 5 19 15 20M57 18h11c0 12-5 19-15 20" {...line(colors.MAIN_YELLOW_300, 4)} />
    <Path d="M36 46h8v8l5 7H31l5-7Z" fill={colors.MAIN_YELLOW_300} />
    <Path d="M22 12h36v18a18 18 0 0 1-36 0Z" fill={colors.MAIN_YELLOW_200} />
    <Path d="M49 12h9v18a18 18 0 0 1-18 18c6-4 9-10 9-18Z" fill={GOLD} />
    <Rect x={19} y={8} width={42} height={6} rx={3} fill={GOLD} />
    <Path d="M33 36c0-10 5-15 14-15 0 10-4 15-14 15Z" fill={colors.MAIN_GREEN_300} />
    <Path d="m32 37 9-10" {...line(colors.MAIN_GREEN_400, 1.5)} />
    <Path d="M27 19v9" {...line(colors.MAIN_YELLOW_100, 2.5)} />
    <Rect x={25} y={60} width={30} height={14} rx={3} fill={colors.MAIN_GREEN_400} />
    <Rect x={33} y={64.5} width={14} height={5} rx={1.5} fill={GOLD} />
    <Spark x={69} y={50} r={6} fill={colors.MAIN_GREEN_200} />
    <Spark x={11} y={48} r={4.5} fill={colors.MAIN_PURPLE_200} />
    <Spark x={71} y={7} r={4} fill={GOLD} />
  </Field>
);

/**
 * The rim is 6 wide and centred on radius 37, so it reaches exactly 40, the edge of the viewBox;
 * anything larger would be clipped. The shackle ends at y 37 and is painted before the body, which
 * starts at 35 and hides those ends.
 */
export const LockDrawing = (props: Props) => (
  <Field {...props}>
    <Circle cx={40} cy={40} r={37} fill={colors.MAIN_BLACK} stroke={colors.MAIN_WHITE} strokeWidth={6} />
    <Path d="M31 37v-7a9 9 0 0 1 18 0v7" {...line(colors.MAIN_WHITE, 5)} />
    <Rect x={24} y={35} width={32} height={24} rx={5} fill={GOLD} />
    <Path d="M40 44v6" {...line(colors.MAIN_BLACK, 5)} />
  </Field>
);

/** The drum that the winners come out of. */
export const PrizeDrawDrawing = (props: Props) => (
  <Field {...props}>
    <Ellipse cx={38} cy={74} rx={26} ry={3} fill={SHADE} />
    <Path d="m22 72 9-18h14l9 18Z" fill={colors.MAIN_BLUE_400} />
    <Path d="M63 34h8v12h5" {...line(colors.MAIN_BLUE_400, 3.5)} />
    <Circle cx={38} cy={34} r={26} fill={colors.MAIN_WHITE} stroke={colors.MAIN_BLUE_200} strokeWidth={3.5} />
    <Circle cx={27} cy={44} r={7} fill={colors.MAIN_RED_200} />
    <Circle cx={41} cy={49} r={7} fill={colors.MAIN_GREEN_300} />
    <Circle cx={52} cy={38} r={7} fill={colors.MAIN_PURPLE_200} />
    <Circle cx={37} cy={27} r={8.5} fill={GOLD} />
    <Spark x={37} y={27} r={5.5} fill={colors.MAIN_WHITE} />
    <Path d="M19 30a19 19 0 0 1 7-11" {...line(colors.MAIN_BLUE_100, 3)} />
    <Spark x={69} y={12} r={6} fill={GOLD} />
  </Field>
);

/** A clover, for the next time. */
export const NoPrizeDrawing = (props: Props) => (
  <Field {...props}>
    <Ellipse cx={42} cy={74} rx={20} ry={3} fill={SHADE} />
    <Path d="M40 36q-2 24 10 35" {...line(colors.MAIN_GREEN_400, 4)} />
    {[35, 125, 215, 305].map((turn, leaf) => (
      <Path
        key={turn}
        d="M40 35C16 19 30 0 40 12 50 0 64 19 40 35Z"
        fill={leaf % 2 ? colors.MAIN_GREEN_200 : colors.MAIN_GREEN_300}
        transform={`rotate(${turn} 40 36)`}
      />
    ))}
    <Spark x={71} y={10} r={6} fill={GOLD} />
  </Field>
);

/**
 * Returns a component with the colours and the figure bound, so it belongs at module level, where
 * its type stays the same between renders. figure is path data in the coordinates of the whole
 * frame, so it has to be centred near 40 51, the middle of the disc.
 */
const medal = (rim: string, face: string, figure: string) =>
  function Medal(props: Props) {
    // The ribbons reach down to y 30 and the disc begins at 51 - 27 = 24, so painting the disc
    // later hides their lower ends.
    return (
      <Field {...props}>
        <Path d="M14 2h20l16 28H30Z" fill={colors.MAIN_GREEN_400} />
        <Path d="M66 2H46L30 30h20Z" fill={colors.MAIN_GREEN_300} />
        <Circle cx={40} cy={51} r={27} fill={rim} />
        <Circle cx={40} cy={51} r={21.5} fill={face} />
        <Path d={figure} {...line(colors.MAIN_GRAY_800, 5)} />
      </Field>
    );
  };

/**
 * The stem runs from y 39 to 63, which puts its middle at the disc's 51.
 */
export const GoldMedal = medal(colors.MAIN_YELLOW_300, colors.MAIN_YELLOW_200, 'm34 45 8-6v24');
/**
 * The curve goes from 33 45 over to 47 45, then down to 33 62, where a foot of 15 leads right.
 */
export const SilverMedal = medal(colors.MAIN_GRAY_500, colors.MAIN_GRAY_300, 'M33 45c1-8 14-8 14 0 0 6-10 11-14 17h15');
export const BronzeMedal = medal(
  colors.MAIN_BROWN_200,
  colors.MAIN_BROWN_100,
  'M33 40h13l-7 9c11 0 11 14 1 14q-5 0-7-4',
);

/**
 * Only the phone is in the turned group. It turns about 40 40, the centre of the disc, so it stays
 * in the middle. The progress bar is two strokes from the same start, grey for 16 and green over
 * the first 9, so it stands a little past half.
 */
export const UpdateAppDrawing = (props: Props) => (
  <Field {...props}>
    <Circle cx={40} cy={40} r={36} fill={colors.MAIN_GREEN_100} />
    <G transform="rotate(-6 40 40)">
      <Rect x={23} y={9} width={34} height={62} rx={7} fill={colors.MAIN_GREEN_400} />
      <Rect x={26} y={12} width={28} height={56} rx={4.5} fill={colors.MAIN_WHITE} />
      <Circle cx={40} cy={35} r={10.5} fill={colors.MAIN_GREEN_300} />
      <Path d="M40 30v10m-4.500-4 4.500 4.500 4.500-4.500" {...line(colors.MAIN_WHITE, 2.2)} />
      <Path d="M32 55h16" {...line(colors.MAIN_GRAY_300, 3)} />
      <Path d="M32 55h9" {...line(colors.MAIN_GREEN_200, 3)} />
    </G>
    <Spark x={66} y={20} r={6} fill={GOLD} />
    <Spark x={14} y={54} r={4} fill={colors.MAIN_PURPLE_200} />
  </Field>
);

/*
 * Draws six everyday things, each on a tinted disc in a 120 by 120 viewBox. A common frame paints
 * the disc first and its children over it, so a picture gives only its ground colour and its own
 * shapes. The frame sets no width or height, which leaves the size to the caller.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';

type Props = ComponentProps<typeof Svg>;

/**
 * Colour and width differ from stroke to stroke and are given beside it. The fill of none matters
 * for open curves, which SVG would otherwise fill with black.
 */
const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/**
 * ground and children are taken out, so only Svg props are passed on. The disc's radius of 56
 * leaves a margin of 4 on each side.
 */
const Disc = ({ ground, children, ...props }: Props & { ground: string }) => (
  <Svg viewBox="0 0 120 120" aria-hidden {...props}>
    <Circle cx={60} cy={60} r={56} fill={ground} />
    {children}
  </Svg>
);

/**
 * The handle comes before the body, which hides its rounded upper end. The back of the body is a
 * half circle of radius 17 around 42 47, and the white dot sits on that centre.
 */
export const HairDryerDrawing = (props: Props) => (
  <Disc {...props} ground={colors.MAIN_RED_100}>
    <Path d="M44 58l5 30" stroke={colors.MAIN_RED_400} strokeWidth={13} {...LINE} />
    <Path d="M42 30l34 7v20l-34 7a17 17 0 0 1 0-34Z" fill={colors.MAIN_RED_200} />
    <Path d="M76 36h7v22h-7Z" fill={colors.MAIN_RED_400} />
    <Circle cx={42} cy={47} r={7} fill={colors.MAIN_WHITE} />
    <Path d="M90 39l10-3M90 47h13M90 55l10 3" stroke={colors.MAIN_YELLOW_300} strokeWidth={3} {...LINE} />
  </Disc>
);

/**
 * The pipe ends at 66 42. The head is a half ellipse around x 66 whose top is at 58 - 18 = 40, so
 * it covers the pipe's end when painted after it.
 */
export const ShowerDrawing = (props: Props) => (
  <Disc {...props} ground={colors.MAIN_BLUE_100}>
    <Path d="M32 96V42a17 17 0 0 1 34 0" stroke={colors.MAIN_GRAY_600} strokeWidth={6} {...LINE} />
    <Path d="M46 58a20 18 0 0 1 40 0Z" fill={colors.MAIN_BLUE_400} />
    <Path
      d="M54 67l-2 7M66 67v7M78 67l2 7M50 83l-2 7M66 83v9M82 83l2 7"
      stroke={colors.MAIN_BLUE_200}
      strokeWidth={4}
      {...LINE}
    />
  </Disc>
);

/**
 * The body ends at y 77 and the wheels are centred on 78, so they must come after it to overlap
 * its lower edge, and the hubs after the wheels.
 */
export const CarDrawing = (props: Props) => (
  <Disc {...props} ground={colors.MAIN_YELLOW_100}>
    <Path d="M18 70q0-11 12-13l9-15q2-4 7-4h24q5 0 8 4l10 15q14 2 14 13v7H18Z" fill={colors.MAIN_BLUE_200} />
    <Path d="M45 44h11v13H37ZM61 44h11l9 13H61Z" fill={colors.MAIN_BLUE_100} />
    <Circle cx={96} cy={66} r={3} fill={colors.MAIN_YELLOW_200} />
    <Circle cx={38} cy={78} r={10} fill={colors.MAIN_GRAY_800} />
    <Circle cx={82} cy={78} r={10} fill={colors.MAIN_GRAY_800} />
    <Circle cx={38} cy={78} r={4} fill={colors.MAIN_GRAY_300} />
    <Circle cx={82} cy={78} r={4} fill={colors.MAIN_GRAY_300} />
  </Disc>
);

/**
 * The hose ends at 44 42, where the tube begins, so their round caps join without a gap. Its other
 * end, at 72 64, lies inside the body, which is painted later and hides it.
 */
export const VacuumDrawing = (props: Props) => (
  <Disc {...props} ground={colors.MAIN_PURPLE_100}>
    <Path d="M72 64c4-40-22-46-28-22" stroke={colors.MAIN_GRAY_800} strokeWidth={5} {...LINE} />
    <Path d="M44 42 33 85" stroke={colors.MAIN_GRAY_600} strokeWidth={5} {...LINE} />
    <Path d="M24 88h20" stroke={colors.MAIN_GRAY_800} strokeWidth={8} {...LINE} />
    <Path d="M54 88V80a21 21 0 0 1 42 0v8Z" fill={colors.MAIN_PURPLE_300} />
    <Circle cx={84} cy={84} r={9} fill={colors.MAIN_PURPLE_400} />
    <Circle cx={84} cy={84} r={3} fill={colors.MAIN_WHITE} />
    <Circle cx={66} cy={73} r={3} fill={colors.MAIN_YELLOW_200} />
  </Disc>
);

/**
 * The label runs from 43 to 77, the full width of the bottle, so the two have to change together.
 * The cap is a single stroke, 9 thick, whose lower edge at 28.5 just overlaps the neck at 28.
 */
export const BottleDrawing = (props: Props) => (
  <Disc {...props} ground={colors.MAIN_GREEN_100}>
    <Path d="M54 28h12c0 8 11 10 11 22v42q0 8-8 8H51q-8 0-8-8V50c0-12 11-14 11-22Z" fill={colors.MAIN_BLUE_200} />
    <Path d="M43 58h34v22H43Z" fill={colors.MAIN_WHITE} />
    <Circle cx={60} cy={69} r={6} fill={colors.MAIN_GREEN_300} />
    <Path d="M56 24h8" stroke={colors.MAIN_BLUE_400} strokeWidth={9} {...LINE} />
    <Path d="M50 51q0-5 4-8" stroke={colors.MAIN_BLUE_100} strokeWidth={3} {...LINE} />
  </Disc>
);

/**
 * The filament and the rays outside share a Path because they have the same colour and width. The
 * glass narrows to 50 to 70 at its foot, and the two strokes below it, 16 and then 10 long, form
 * the base.
 */
export const BulbDrawing = (props: Props) => (
  <Disc {...props} ground={colors.MAIN_BEIGE_100}>
    <Path d="M50 80c0-10-12-12-12-26a22 22 0 0 1 44 0c0 14-12 16-12 26Z" fill={colors.MAIN_YELLOW_200} />
    <Path
      d="M60 79V62l-7-7m7 7 7-7M60 16v7M31 27l5 5M89 27l-5 5M21 54h7M92 54h7"
      stroke={colors.MAIN_YELLOW_300}
      strokeWidth={3}
      {...LINE}
    />
    <Path d="M52 85h16M55 93h10" stroke={colors.MAIN_GRAY_600} strokeWidth={6} {...LINE} />
  </Disc>
);

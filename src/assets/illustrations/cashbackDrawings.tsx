/*
 * Makes receipt pictures from a tilted slip and a round badge, whose colour and sign tell the
 * outcome. slipWith binds both once, at module load, and returns a component, so the variants
 * share one layout. The refused bottle reuses the badge, and the upload picture reuses the slip at
 * a larger scale.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

type Props = ComponentProps<typeof Svg>;

/**
 * This sets fill to none, so a shape that is also filled must give its fill after the spread, as
 * Slip does. Before the spread it would be lost.
 */
const stroke = (color: string, strokeWidth: number) =>
  ({ fill: 'none', stroke: color, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' }) as const;

/** A till's slip of 42 by 62, from the origin. */
const Slip = ({ transform }: { transform: string }) => (
  <G transform={transform}>
    <Path
      d="M4 0h34a4 4 0 0 1 4 4v58l-7-5-7 5-7-5-7 5-7-5-7 5V4a4 4 0 0 1 4-4Z"
      {...stroke(colors.MAIN_BLUE_300, 2)}
      fill={colors.MAIN_WHITE}
    />
    <Path d="M13 11h16" {...stroke(colors.MAIN_BLUE_300, 4)} />
    <Path d="M8 22h15m7 0h4M8 29h11m11 0h4M8 36h17m5 0h4" {...stroke(colors.MAIN_GRAY_400, 2.5)} />
    <Path d="M8 46h9m9 0h8" {...stroke(colors.MAIN_BLUE_200, 3)} />
  </G>
);

/**
 * sign is path data around 0 0, because the group moves the origin to the badge's centre. Radius
 * and half the rim reach 58 + 17 + 1.25 = 76.25, inside the 80 of the viewBox.
 */
const Badge = ({ color, sign }: { color: string; sign: string }) => (
  <G transform="translate(58 58)">
    <Circle r={17} fill={color} stroke={colors.MAIN_WHITE} strokeWidth={2.5} />
    <Path d={sign} {...stroke(colors.MAIN_WHITE, 3.5)} />
  </G>
);

/**
 * Call this at module level and not while rendering: a call returns a new component type, which
 * React would mount afresh.
 */
const slipWith = (color: string, sign: string) =>
  function SlipDrawing(props: Props) {
    return (
      <Svg aria-hidden width={80} height={80} viewBox="0 0 80 80" {...props}>
        <Slip transform="translate(9 10) rotate(-8)" />
        <Badge color={color} sign={sign} />
      </Svg>
    );
  };

/**
 * The arrow's tip is at -8 -4. From there the shaft runs right to 2 and bends back below, ending
 * at -2 8.
 */
export const CashbackDrawing = slipWith(colors.MAIN_GREEN_300, 'M-3-9-8-4l5 5M-8-4H2a6 6 0 0 1 0 12h-4');
export const ReceiptSentDrawing = slipWith(colors.MAIN_GREEN_300, 'm-7 0 5 5 9-10');
/**
 * The dot is a line only 0.1 long; the round caps give it its size.
 */
export const TooFewCoinsDrawing = slipWith(colors.MAIN_YELLOW_300, 'M0-8V2m0 6v.100');
export const ReceiptRefusedDrawing = slipWith(colors.MAIN_RED_200, 'm-5.500-5.500 11 11m0-11-11 11');
export const AddCouponDrawing = slipWith(colors.MAIN_GREEN_300, 'M-8 0H8M0-8V8');

/**
 * The outline runs from -6 6 to the tip at 7 -7 and back, then a vein goes to 0 0. Badge strokes
 * it without a fill.
 */
const LEAF = 'M-6 6C-9-4-1-8 7-7 8 1 4 9-6 6l6-6';

export const LeafReceiptDrawing = slipWith(colors.MAIN_GREEN_300, LEAF);

/**
 * The label spans 20 to 48, which is just inside the outline: its 2-wide stroke is centred on 19
 * and 49.
 */
export const BottleRefusedDrawing = (props: Props) => (
  <Svg aria-hidden width={80} height={80} viewBox="0 0 80 80" {...props}>
    <Path
      d="M28 12h12v6c0 6 9 8 9 18v34a5 5 0 0 1-5 5H24a5 5 0 0 1-5-5V36c0-10 9-12 9-18Z"
      {...stroke(colors.MAIN_BLUE_300, 2)}
      fill={colors.MAIN_BLUE_100}
    />
    <Rect x={26} y={4} width={16} height={8} rx={2} fill={colors.MAIN_BLUE_300} />
    <Rect x={20} y={42} width={28} height={16} fill={colors.MAIN_BLUE_200} />
    <Badge color={colors.MAIN_RED_200} sign="M0-8V2m0 6v.100" />
  </Svg>
);

/**
 * Scaled by 1.24, the slip is about 52 wide, so from 49 it ends near 101 and is centred on 75,
 * midway between the corner marks at 31 and 119.
 */
export const UploadReceiptDrawing = (props: Props) => (
  <Svg aria-hidden width={150} height={120} viewBox="0 0 150 120" {...props}>
    <Rect x={15} y={4} width={120} height={106} rx={24} fill={colors.MAIN_BLUE_100} />
    <Ellipse cx={75} cy={116} rx={44} ry={3} fill={colors.MAIN_GRAY_200} />
    <Slip transform="translate(49 19) scale(1.240)" />
    <Path
      d="M31 32v-8a8 8 0 0 1 8-8m72 0a8 8 0 0 1 8 8v8m0 50v8a8 8 0 0 1-8 8m-72 0a8 8 0 0 1-8-8v-8"
      {...stroke(colors.MAIN_GREEN_300, 3.5)}
    />
  </Svg>
);

/*
 * Splits a gift into ground, rays, body and lid, each an Svg of its own that fills its parent with
 * the same 200 by 200 coordinates. The parts fit together only when the layers get boxes of the
 * same size and place, with the lid above the body.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

/* The layers of a gift. Each fills the same square, so that they can be stacked and moved one by one. */

const Layer = (props: ComponentProps<typeof Svg>) => (
  <Svg aria-hidden width="100%" height="100%" viewBox="0 0 200 200" {...props} />
);

/**
 * The shadow is centred on y 167, just under the body's lower edge at 166.
 */
export const GiftGround = () => (
  <Layer>
    <Circle cx={100} cy={104} r={88} fill={colors.MAIN_GREEN_100} />
    <Ellipse cx={100} cy={167} rx={48} ry={5} fill={colors.MAIN_GREEN_400} opacity={0.14} />
  </Layer>
);

/**
 * One wedge is turned about the centre in steps of 45 degrees. It is about 22 degrees wide, so
 * rays and gaps are nearly equal.
 */
export const GiftRays = () => (
  <Layer>
    {[0, 45, 90, 135, 180, 225, 270, 315].map((angle) => (
      <Path
        key={angle}
        d="M100 100 84 17a84 84 0 0 1 32 0Z"
        fill={colors.MAIN_YELLOW_200}
        opacity={0.45}
        transform={`rotate(${angle} 100 100)`}
      />
    ))}
  </Layer>
);

/**
 * The dots mirror each other about x 100, as 81 and 119 do. Their key needs both coordinates,
 * since x 70 and 130 occur twice.
 */
export const GiftBody = () => (
  <Layer>
    <Path d="M58 100h84v58a8 8 0 0 1-8 8H66a8 8 0 0 1-8-8Z" fill={colors.MAIN_GREEN_300} />
    {[
      [70, 124],
      [81, 139],
      [70, 154],
      [130, 124],
      [119, 139],
      [130, 154],
    ].map(([x, y]) => (
      <Circle key={`${x} ${y}`} cx={x} cy={y} r={3.2} fill={colors.MAIN_GREEN_200} />
    ))}
    <Rect x={91} y={100} width={18} height={66} fill={colors.BACKGROUND_WARNING_MEDIUM} />
    <Rect x={58} y={100} width={84} height={10} fill={colors.MAIN_GREEN_400} opacity={0.3} />
  </Layer>
);

/**
 * The lid reaches y 105 and overlaps the body, which starts at 100. The bow comes first, so the
 * lid and the knot cover its lower point.
 */
export const GiftLid = () => (
  <Layer>
    <Path
      d="M100 83C92 58 68 52 68 68c0 10 16 15 32 15Zm0 0c8-25 32-31 32-15 0 10-16 15-32 15Z"
      fill={colors.MAIN_YELLOW_300}
      stroke={colors.BACKGROUND_WARNING_MEDIUM}
      strokeWidth={7}
      strokeLinejoin="round"
    />
    <Rect x={52} y={83} width={96} height={22} rx={6} fill={colors.MAIN_GREEN_200} />
    <Rect x={90} y={83} width={20} height={22} fill={colors.MAIN_YELLOW_200} />
    <Rect x={92} y={73} width={16} height={12} rx={5} fill={colors.MAIN_YELLOW_200} />
  </Layer>
);

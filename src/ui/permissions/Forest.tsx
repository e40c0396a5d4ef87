import type { ComponentProps } from 'react';
import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '#/assets/colors';

const GROUND = 180;

/** A fir of three layers of branches, the lowest one the widest. */
const fir = (x: number, height: number) =>
  [0.45, 0.72, 1]
    .map(
      (reach) =>
        `M${x} ${GROUND - height * (1.3 - reach)}l${height * 0.24 * reach} ${height * 0.5}H${x - height * 0.24 * reach}z`,
    )
    .join('');

const trees = (heights: number[], start: number) =>
  heights.map((height, index) => fir(start + index * 44, height)).join('');

const FAR = trees([120, 140, 112, 132, 150, 118, 138, 124, 146, 116], 0);
const NEAR = trees([84, 66, 92, 72, 60, 78, 96, 70, 86, 64], -18);

/** A band of forest at dusk; it covers any window and is cropped at its edges. */
export const Forest = (props: ComponentProps<typeof Svg>) => (
  <Svg viewBox="0 0 390 180" preserveAspectRatio="xMidYMid slice" {...props}>
    <Rect width={390} height={GROUND} fill={colors.BRAND_GREEN_DARK} />
    <Path d={FAR} fill={colors.BRAND_GREEN_MEDIUM} opacity={0.2} />
    <Path d={NEAR} fill={colors.BRAND_GREEN_MEDIUM} opacity={0.45} />
  </Svg>
);

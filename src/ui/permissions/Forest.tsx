import type { ComponentProps } from 'react';
import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '#/core/colors';

/** Rows of firs, each a step of 60 wide. */
const firs = (top: number, height: number) =>
  Array.from({ length: 8 }, (_, tree) => {
    const left = tree * 60 - 30 + (top % 60);
    return `M${left} ${top + height}l30-${height}l30 ${height}z`;
  }).join('');

/** A band of forest; it covers any window and is cropped at its edges. */
export const Forest = (props: ComponentProps<typeof Svg>) => (
  <Svg viewBox="0 0 390 180" preserveAspectRatio="xMidYMid slice" {...props}>
    <Rect width={390} height={180} fill={colors.BACKGROUND_GREEN_DARK} />
    <Path d={firs(20, 160)} fill={colors.BRAND_GREEN_DARK} />
    <Path d={firs(70, 110)} fill={colors.BRAND_GREEN_MEDIUM} />
  </Svg>
);

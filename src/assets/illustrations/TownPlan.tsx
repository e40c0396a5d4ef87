/*
 * Layers a ground, tinted areas, white roads in three widths and faint trees into a map. It is
 * scaled to cover its container and the overflow is cropped evenly, so a box wider in shape than
 * 390 by 800 loses some of the top and bottom. Several roads run from -10 to 400 across, which
 * keeps their rounded ends out of sight.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

/**
 * Centres as x and y. The x alone is the React key, so two trees must not share it, even at
 * different heights.
 */
const TREES = [
  [42, 372],
  [70, 398],
  [38, 424],
  [318, 478],
  [346, 504],
  [312, 530],
] as const;

/** A town that is nowhere, from above. It fills whatever it is given. */
export const TownPlan = (props: ComponentProps<typeof Svg>) => (
  <Svg width="100%" height="100%" viewBox="0 0 390 800" preserveAspectRatio="xMidYMid slice" {...props}>
    <Rect width={390} height={800} fill={colors.MAIN_BEIGE_100} />
    <Path d="M0 344l96-8 14 116L0 464ZM280 446l110-14v136l-96 10Z" fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    <Path d="M0 690c90-50 170 30 250-10s100-30 140-20v140H0Z" fill={colors.BACKGROUND_HIGHTLIGH_LIGHT} />
    <G fill="none" stroke={colors.MAIN_WHITE} strokeLinecap="round">
      <Path d="M70 0l40 452 22 348M-10 466l400-46" strokeWidth={16} />
      <Path d="M-10 338l410-38M236 0l58 590M-10 612l410-44M-10 218l410-30M330 0l26 420" strokeWidth={9} />
      <Path d="M-10 90l410-24M160 204l12 118M198 446l14 140M112 528l170-18" strokeWidth={5} />
    </G>
    {TREES.map(([x, y]) => (
      <Circle key={x} cx={x} cy={y} r={9} fill={colors.MAIN_GREEN_300} opacity={0.25} />
    ))}
  </Svg>
);

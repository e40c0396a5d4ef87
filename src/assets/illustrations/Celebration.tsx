/*
 * Scatters coloured slips by formula over a pale ground and covers the bottom with a white hill.
 * The slips are computed once, at load, so they lie the same way on each render.
 */
import type { ComponentProps } from 'react';
import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

const PAPERS = [colors.MAIN_YELLOW_200, colors.MAIN_PURPLE_200, colors.MAIN_RED_200, colors.MAIN_BLUE_200];
/**
 * Slip 3 lands at x 61 and y 14 + 261 % 83 = 26, turned by 141 degrees. No two share an x, which
 * is why it can serve as the key.
 */
const CONFETTI = Array.from({ length: 22 }, (_, n) => ({ x: 10 + n * 17, y: 14 + ((n * n * 29) % 83), turn: n * 47 }));

/** Confetti over a hill. It fills whatever it is given. */
export const Celebration = (props: ComponentProps<typeof Svg>) => (
  <Svg width="100%" height="100%" viewBox="0 0 375 150" preserveAspectRatio="xMidYMax slice" {...props}>
    <Rect width={375} height={150} fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    {CONFETTI.map(({ x, y, turn }, n) => (
      <Rect
        key={x}
        x={x}
        y={y}
        width={10}
        height={5}
        rx={2}
        fill={PAPERS[n % 4]}
        transform={`rotate(${turn} ${x} ${y})`}
      />
    ))}
    <Path d="M0 151q187.5-50 375 0Z" fill={colors.MAIN_WHITE} />
  </Svg>
);

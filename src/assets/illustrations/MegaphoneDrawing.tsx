import type { ComponentProps } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

/** Spreads the word. */
export const MegaphoneDrawing = (props: ComponentProps<typeof Svg>) => (
  <Svg width={120} height={120} viewBox="0 0 120 120" {...props}>
    <Circle cx={60} cy={60} r={60} fill={colors.MAIN_GREEN_100} />
    <G transform="rotate(-14 60 60)">
      <Path d="M34 66h13l3 20a4 4 0 0 1-4 5h-4a4 4 0 0 1-4-4Z" fill={colors.MAIN_GREEN_400} />
      <Path d="M44 48c12-2 22-8 32-16v54c-10-8-20-14-32-16Z" fill={colors.MAIN_WHITE} />
      <Path d="M30 48h16v22H30a11 11 0 0 1 0-22Z" fill={colors.MAIN_GREEN_300} />
      <Rect x={73} y={28} width={9} height={62} rx={4.5} fill={colors.MAIN_GREEN_300} />
      <Path d="m91 45 9-6M93 59h11m-13 14 9 6" stroke={colors.MAIN_PURPLE_300} strokeWidth={4} strokeLinecap="round" />
    </G>
  </Svg>
);

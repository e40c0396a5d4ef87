import type { ComponentProps } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

type Props = ComponentProps<typeof Svg>;

const SHADE = '#1013181A';
const TICKET =
  'M10 22h60a4 4 0 0 1 4 4v8a7 7 0 0 0 0 14v8a4 4 0 0 1-4 4H10a4 4 0 0 1-4-4v-8a7 7 0 0 0 0-14v-8a4 4 0 0 1 4-4Z';
const stroke = (color: string, strokeWidth: number) =>
  ({ fill: 'none', stroke: color, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' }) as const;

const Square = (props: Props) => <Svg aria-hidden width={80} height={80} viewBox="0 0 80 80" {...props} />;

export const CouponsDrawing = (props: Props) => (
  <Square {...props}>
    <Path d={TICKET} fill={colors.MAIN_PURPLE_200} transform="rotate(-20 40 44)" />
    <G transform="rotate(4 40 40) translate(0 6)">
      <Path d={TICKET} fill={colors.MAIN_PURPLE_300} />
      <Path d="M56 27v28" strokeDasharray="2 4.5" {...stroke(colors.MAIN_PURPLE_100, 2)} />
      <Path d="m26 50 16-18" {...stroke(colors.MAIN_YELLOW_200, 3.5)} />
      <Circle cx={27} cy={34} r={4} fill={colors.MAIN_YELLOW_200} />
      <Circle cx={41} cy={48} r={4} fill={colors.MAIN_YELLOW_200} />
    </G>
  </Square>
);

export const NoCouponsDrawing = (props: Props) => (
  <Square width={120} height={120} {...props}>
    <Ellipse cx={40} cy={71} rx={26} ry={3} fill={SHADE} />
    <Path d={TICKET} fill={colors.MAIN_PURPLE_100} />
    <Path d="M57 27v28" strokeDasharray="2 4.5" {...stroke(colors.MAIN_PURPLE_200, 2)} />
    <Path d="M22 38q3.500 3 7 0M38 38q3.500 3 7 0M31 49h5" {...stroke(colors.MAIN_PURPLE_400, 2.2)} />
  </Square>
);

export const CoinsToMoneyDrawing = (props: Props) => (
  <Square {...props}>
    <G transform="rotate(-10 44 32)">
      <Rect x={14} y={14} width={60} height={36} rx={5} fill={colors.MAIN_GREEN_300} />
      <Rect x={19} y={19} width={50} height={26} rx={3} {...stroke(colors.MAIN_GREEN_200, 2)} />
      <Circle cx={44} cy={32} r={7.5} fill={colors.MAIN_GREEN_100} />
    </G>
    <Circle cx={47} cy={62} r={13} fill={colors.MAIN_YELLOW_300} />
    <Circle cx={45.5} cy={61} r={12} fill={colors.BACKGROUND_WARNING_MEDIUM} />
    <Circle cx={25} cy={57} r={18} fill={colors.MAIN_YELLOW_300} />
    <Circle cx={23} cy={56} r={17} fill={colors.MAIN_YELLOW_200} />
    <Circle cx={23} cy={56} r={11.5} {...stroke(colors.MAIN_YELLOW_300, 2)} />
    <Path d="M18 61c0-7 4-10 10-10 0 7-3 10-10 10Z" fill={colors.MAIN_YELLOW_300} />
  </Square>
);

export const ShopDrawing = (props: Props) => (
  <Square {...props}>
    <Rect x={12} y={26} width={56} height={48} rx={3} fill={colors.MAIN_BROWN_100} />
    <Rect x={18} y={46} width={24} height={18} rx={3} fill={colors.MAIN_WHITE} />
    <Path d="M30 61c-9-6-6-13 0-9 6-4 9 3 0 9Z" fill={colors.MAIN_RED_200} />
    <Path d="M48 74V49a3 3 0 0 1 3-3h8a3 3 0 0 1 3 3v25Z" fill={colors.MAIN_GREEN_400} />
    <Path
      d="M16 10h48l11 22a7 7 0 0 1-14 0 7 7 0 0 1-14 0 7 7 0 0 1-14 0 7 7 0 0 1-14 0 7 7 0 0 1-14 0Z"
      fill={colors.MAIN_GREEN_300}
    />
    <Path
      d="M25.600 10h9.600L33 32a7 7 0 0 1-14 0ZM44.800 10h9.600L61 32a7 7 0 0 1-14 0Z"
      fill={colors.MAIN_GREEN_100}
    />
    <Rect x={6} y={72} width={68} height={4} rx={2} fill={colors.MAIN_BROWN_200} />
  </Square>
);

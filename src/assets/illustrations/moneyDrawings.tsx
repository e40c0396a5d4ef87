import type { ComponentProps } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

type Props = ComponentProps<typeof Svg>;

export const Coin = ({ x, y, r }: { x: number; y: number; r: number }) => (
  <>
    <Circle cx={x} cy={y} r={r} fill={colors.MAIN_YELLOW_300} />
    <Circle cx={x} cy={y} r={r * 0.82} fill={colors.MAIN_YELLOW_200} />
    <Path
      d={`M${x} ${y - r / 2}q0 ${r / 2} ${r / 2} ${r / 2}q${-r / 2} 0 ${-r / 2} ${r / 2}q0 ${-r / 2} ${-r / 2} ${-r / 2}q${r / 2} 0 ${r / 2} ${-r / 2}Z`}
      fill={colors.MAIN_YELLOW_300}
    />
  </>
);

export const WalletDrawing = (props: Props) => (
  <Svg width={67} height={73} viewBox="0 0 67 73" aria-hidden {...props}>
    <Coin x={24} y={20} r={13} />
    <Coin x={44} y={24} r={10} />
    <Rect x={3} y={27} width={58} height={43} rx={9} fill={colors.MAIN_GREEN_300} />
    <Path d="M3 58h58v3a9 9 0 0 1-9 9H12a9 9 0 0 1-9-9Z" fill={colors.MAIN_GREEN_400} opacity={0.35} />
    <Rect x={41} y={40} width={24} height={16} rx={8} fill={colors.MAIN_GREEN_400} />
    <Circle cx={50} cy={48} r={3} fill={colors.MAIN_YELLOW_200} />
  </Svg>
);

/** A heart that takes a Coin. */
export const DonationDrawing = (props: Props) => (
  <Svg width={80} height={80} viewBox="0 0 80 80" aria-hidden {...props}>
    <Coin x={40} y={16} r={13} />
    <Path
      d="M40 78C20 65 7 53 7 38c0-10 8-17 17-17 7 0 13 4 16 9 3-5 9-9 16-9 9 0 17 7 17 17 0 15-13 27-33 40Z"
      fill={colors.MAIN_RED_200}
    />
    <Path d="M40 78c20-13 33-25 33-40 0-6-3-11-8-14 5 20-8 39-25 54Z" fill={colors.MAIN_RED_300} />
    <Path
      d="M16 39c0-5 3-9 8-9"
      fill="none"
      stroke={colors.MAIN_WHITE}
      strokeWidth={4}
      strokeLinecap="round"
      opacity={0.6}
    />
  </Svg>
);

/** Stands on green. */
export const PaidDrawing = (props: Props) => (
  <Svg width={80} height={80} viewBox="0 0 80 80" aria-hidden {...props}>
    <Circle cx={38} cy={42} r={34} fill={colors.MAIN_WHITE} />
    <Path
      d="m23 43 10 10 20-22"
      fill="none"
      stroke={colors.MAIN_GREEN_300}
      strokeWidth={7}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Coin x={66} y={15} r={12} />
  </Svg>
);

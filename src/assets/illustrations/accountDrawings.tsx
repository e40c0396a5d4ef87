/*
 * Holds small account pictures on a 24-unit grid and one larger picture of a withdrawal on an
 * 80-unit grid. The small ones hand their props to a common frame, so a caller can change the size
 * while the colours of the shapes stay fixed.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';
import { Coin } from './moneyDrawings';

type Props = ComponentProps<typeof Svg>;

/**
 * Props are spread after the defaults, so a caller's width, height or aria-hidden wins. The shapes
 * arrive as children inside the same props.
 */
const Small = (props: Props) => <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden {...props} />;

/**
 * White strokes for marks laid over filled shapes. The as const keeps 'round' a literal type,
 * which the cap and join props ask for.
 */
const line = {
  fill: 'none',
  stroke: colors.MAIN_WHITE,
  strokeWidth: 2,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/**
 * One Path holds the three columns. Z returns to the start of a column and the relative 6.5 counts
 * from there, which puts the left edges at 4, 10.5 and 17.
 */
export const BankDrawing = (props: Props) => (
  <Small {...props}>
    <Path d="M4 10h3v9H4Zm6.5 0h3v9h-3Zm6.5 0h3v9h-3Z" fill={colors.MAIN_GREEN_300} />
    <Path d="M12 1l11 6v2.5H1V7Z" fill={colors.MAIN_GREEN_400} />
    <Rect x={1} y={19.5} width={22} height={3.5} rx={1} fill={colors.MAIN_GREEN_400} />
  </Small>
);

/** Money that goes to an address. */
export const PaypalDrawing = (props: Props) => (
  <Small {...props}>
    <Rect x={0.5} y={6} width={21} height={16} rx={3.5} fill={colors.MAIN_BLUE_300} />
    <Path d="m4.5 11 6.5 5 6.5-5" {...line} />
    <Circle cx={19} cy={6} r={5} fill={colors.MAIN_YELLOW_300} />
    <Circle cx={19} cy={6} r={3.9} fill={colors.MAIN_YELLOW_200} />
  </Small>
);

/** An account that its bank has vouched for. */
export const TrustlyDrawing = (props: Props) => (
  <Small {...props}>
    <Path d="M12 1l10 3.5V12c0 5.5-4.5 9.3-10 11C6.5 21.3 2 17.5 2 12V4.5Z" fill={colors.MAIN_PURPLE_300} />
    <Path d="m7.5 12 3 3 6-6.5" {...line} />
  </Small>
);

/**
 * The dark band spans the full width of the card, so it must begin below the rounded corners:
 * these end at 4 + 3.5 = 7.5 and the band starts at 8.
 */
export const AccountDrawing = (props: Props) => (
  <Small {...props}>
    <Rect x={1} y={4} width={22} height={16} rx={3.5} fill={colors.MAIN_GRAY_600} />
    <Path d="M1 8h22v3H1Z" fill={colors.MAIN_GRAY_800} />
    <Path d="M5.5 16h5" {...line} />
  </Small>
);

/** A Coin on its way into the bank. */
export const WithdrawDrawing = (props: Props) => (
  <Svg width={80} height={80} viewBox="0 0 80 80" aria-hidden {...props}>
    <Rect x={12} y={34} width={52} height={36} fill={colors.MAIN_WHITE} />
    <Path d="M12 36h9v32h-9Zm14.3 0h9v32h-9Zm14.4 0h9v32h-9ZM55 36h9v32h-9Z" fill={colors.MAIN_GREEN_300} />
    <Path
      d="M38 11l31 18v7H7v-7Z"
      fill={colors.MAIN_GREEN_400}
      stroke={colors.MAIN_GREEN_400}
      strokeWidth={3}
      strokeLinejoin="round"
    />
    <Circle cx={38} cy={26} r={4} fill={colors.MAIN_GREEN_100} />
    <Rect x={4} y={67} width={68} height={10} rx={3} fill={colors.MAIN_GREEN_400} />
    <Coin x={65} y={15} r={12} />
  </Svg>
);

/*
 * Stacks an envelope from back to front: inside, letter, mark, then the pocket that hides the
 * letter's lower part. The chosen entry is spread into the Path and so supplies both line and
 * colour. A mark has to stay above the pocket's edge, which dips to y 75 in the middle.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

/** What stands on the letter. */
const marks = {
  check: { d: 'm50 43 7 7 13-14', stroke: colors.MAIN_GREEN_300 },
  clock: { d: 'M60 31a12 12 0 1 0 .1 0ZM60 37v6l4 3', stroke: colors.MAIN_PURPLE_300 },
  cross: { d: 'm52 35 16 16m0-16L52 51', stroke: colors.MAIN_RED_300 },
};

/**
 * Left out or undefined, the mark is a check.
 */
type Props = ComponentProps<typeof Svg> & { mark?: keyof typeof marks };

/** An open envelope, whose letter has come, is too old or was never sent. */
export const EnvelopeDrawing = ({ mark = 'check', ...props }: Props) => (
  <Svg width={120} height={120} viewBox="0 0 120 120" {...props}>
    <Circle cx={60} cy={60} r={60} fill={colors.MAIN_PURPLE_100} />
    <Path d="m22 52 35-31a5 5 0 0 1 6 0l35 31v34H22Z" fill={colors.MAIN_PURPLE_400} />
    <Rect x={32} y={24} width={56} height={58} rx={5} fill={colors.MAIN_WHITE} />
    <Path {...marks[mark]} fill="none" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
    <Path d="m22 52 38 23 38-23v38a6 6 0 0 1-6 6H28a6 6 0 0 1-6-6Z" fill={colors.MAIN_PURPLE_300} />
    <Path d="m24 94.5 33-23a5 5 0 0 1 6 0l33 23a6 6 0 0 1-4 1.5H28a6 6 0 0 1-4-1.5Z" fill={colors.MAIN_PURPLE_200} />
  </Svg>
);

/*
 * Tilts the mascot by 7 degrees about a point near its feet and hangs two question marks over it.
 * The nested picture is as large as its own viewBox, so the eyebrow drawn after it can use the
 * mascot's coordinates and tilts along.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, Ellipse, G, Path } from 'react-native-svg';
import { colors } from '../colors';
import { Flitt } from './Flitt';

/**
 * Drawn around its own origin, so that scale and rotation, which apply before the translation,
 * leave it where the translation puts it.
 */
const QuestionMark = ({ color, transform }: { color: string; transform: string }) => (
  <G transform={transform}>
    <Path d="M-8-9C-8-20 9-20 9-9 9-2 0-3 0 5" fill="none" stroke={color} strokeWidth={5} strokeLinecap="round" />
    <Circle cy={14} r={3.2} fill={color} />
  </G>
);

/** The mascot, at a loss. */
export const ConfusedFlitt = (props: ComponentProps<typeof Svg>) => (
  <Svg aria-hidden width={80} height={80} viewBox="0 0 200 200" {...props}>
    <Ellipse cx={90} cy={191} rx={52} ry={6} fill={colors.MAIN_GRAY_300} />
    <G transform="rotate(-7 90 190) translate(22 44)">
      <Flitt width={152} height={148} />
      <Path d="m90 33 20 4" stroke={colors.MAIN_GREEN_400} strokeWidth={4} strokeLinecap="round" />
    </G>
    <QuestionMark color={colors.MAIN_PURPLE_300} transform="translate(154 40) rotate(16) scale(1.5)" />
    <QuestionMark color={colors.MAIN_PURPLE_200} transform="translate(114 24) rotate(-12) scale(0.9)" />
  </Svg>
);

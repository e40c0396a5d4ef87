/*
 * Paints a calendar on a round ground and strokes the chosen mark over its page. The mark picks
 * both path and colour, and is taken out of the props before the rest reach the Svg. Those come
 * after the defaults, so a caller's width wins and the viewBox scales the drawing.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';

/** What stands on the calendar's page. */
const marks = {
  question: 'M34.5 42.5a5.5 5.5 0 1 1 8 4.9c-1.7.9-2.5 1.8-2.5 3.6M40 57v.1',
  check: 'm31 48 6.5 6.5L50 42',
  lock: 'M32.5 47h15v10h-15ZM35.5 47v-3a4.5 4.5 0 0 1 9 0v3',
};

/**
 * The allowed marks follow the keys of the table. A new one is drawn in purple unless the colour
 * test below learns of it.
 */
type Props = ComponentProps<typeof Svg> & { mark: keyof typeof marks };

/** A calendar that asks for a birthday, has been told it, or keeps something shut. */
export const AgeDrawing = ({ mark, ...props }: Props) => (
  <Svg width={80} height={80} viewBox="0 0 80 80" {...props}>
    <Circle cx={40} cy={40} r={36} fill={colors.MAIN_PURPLE_100} />
    <Path d="M22 18h36a6 6 0 0 1 6 6v36a6 6 0 0 1-6 6H22a6 6 0 0 1-6-6V24a6 6 0 0 1 6-6Z" fill={colors.MAIN_WHITE} />
    <Path d="M22 18h36a6 6 0 0 1 6 6v8H16v-8a6 6 0 0 1 6-6Z" fill={colors.MAIN_PURPLE_300} />
    <Path d="M28 13v9M52 13v9" stroke={colors.MAIN_PURPLE_400} strokeWidth={4} strokeLinecap="round" />
    <Path
      d={marks[mark]}
      fill="none"
      stroke={mark === 'check' ? colors.MAIN_GREEN_300 : colors.MAIN_PURPLE_300}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/*
 * Draws three lidded bins side by side from one table of colour pairs, each copy shifted right by
 * its place in the table. The caller's props are spread last, so a given width or height replaces
 * the default 150 by 72.
 */
import type { ComponentProps } from 'react';
import Svg, { G, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

/**
 * Body colour first, then lid. The body colour is also the React key, so it must differ between
 * rows. A bin is 46 wide on a pitch of 52, so the third spans 104 to 150 and ends exactly at the
 * edge of the viewBox.
 */
const BINS = [
  [colors.MAIN_BLUE_200, colors.MAIN_BLUE_300],
  [colors.MAIN_GREEN_300, colors.MAIN_GREEN_400],
  [colors.MAIN_YELLOW_200, colors.MAIN_YELLOW_300],
];

/** Three bins in a row. They stand on the lower edge of their picture. */
export const SortingBins = (props: ComponentProps<typeof Svg>) => (
  <Svg width={150} height={72} viewBox="0 0 150 72" {...props}>
    {BINS.map(([body, lid], place) => (
      <G key={body} transform={`translate(${place * 52} 0)`}>
        <Path d="M3 12h40l-3 54a6 6 0 0 1-6 6H12a6 6 0 0 1-6-6Z" fill={body} />
        <Path d="M7 0h32a7 7 0 0 1 7 7v7H0V7a7 7 0 0 1 7-7Z" fill={lid} />
        <Rect x={13} y={26} width={20} height={8} rx={4} fill={colors.MAIN_BLACK} opacity={0.7} />
        <Rect x={15} y={44} width={16} height={14} rx={3} fill={colors.MAIN_WHITE} opacity={0.85} />
      </G>
    ))}
  </Svg>
);

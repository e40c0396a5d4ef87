/*
 * Draws a bag as a bare group and not as an Svg, so it has to sit inside the Svg of a parent. The
 * right side is shaded with black at low opacity, which darkens whatever fill is given.
 */
import { Circle, G, Path } from 'react-native-svg';
import { colors } from '../colors';

/**
 * transform acts from the bag's top left corner, not its middle; without it the bag lies at the
 * parent's origin in full size.
 */
type Props = { fill: string; handle: string; transform?: string };

/** A smiling bag for a drawing of one's own: 64 wide and 80 high, with its handle. */
export const ToteBag = ({ fill, handle, transform }: Props) => (
  <G transform={transform} strokeLinecap="round">
    <Path d="M19 26v-9a13 13 0 0 1 26 0v9" fill="none" stroke={handle} strokeWidth={4.5} />
    <Path d="M5 22h54l5 51a6 6 0 0 1-6 7H6a6 6 0 0 1-6-7Z" fill={fill} />
    <Path d="M51 22h8l5 51a6 6 0 0 1-6 7h-4Z" fill={colors.MAIN_BLACK} opacity={0.08} />
    <Circle cx={20} cy={48} r={3} fill={colors.MAIN_BLACK} />
    <Circle cx={38} cy={48} r={3} fill={colors.MAIN_BLACK} />
    <Path d="M23 56q6 7 12 0" fill="none" stroke={colors.MAIN_BLACK} strokeWidth={2.5} />
  </G>
);

/*
 * Builds a fan of rays and a handful of sparks as path strings once, at module load, then draws
 * them with a disc around the origin of a viewBox that is centred on 0 0.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';

const RAYS = 12;
/**
 * A point on the circle of radius 100, with turn counted in rays: point(3) is a quarter turn and
 * gives "0.0 100.0".
 */
const point = (turn: number) =>
  [Math.cos, Math.sin].map((side) => (100 * side((turn / RAYS) * 2 * Math.PI)).toFixed(1)).join(' ');
/**
 * A ray is a triangle from the centre that takes 15 of its 30 degrees, so the gaps are as wide as
 * the rays.
 */
const FAN = Array.from({ length: RAYS }, (_, ray) => `M0 0L${point(ray)}L${point(ray + 0.5)}Z`).join('');

/**
 * A star with four tips at distance r from x y. The curves use the centre as their control point,
 * which bends the sides inward.
 */
const spark = (x: number, y: number, r: number) =>
  `M${x} ${y - r}q0 ${r} ${r} ${r}q${-r} 0 ${-r} ${r}q0 ${-r} ${-r} ${-r}q${r} 0 ${r} ${-r}Z`;
const SPARKS = spark(-22, 44, 5) + spark(26, -42, 6) + spark(30, 52, 3.5) + spark(-27, -55, 4) + spark(-38, -12, 3);

/** Light for any coloured ground. It is round, so it can turn. */
export const Sunburst = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="-100 -100 200 200">
    <Path d={FAN} fill={colors.MAIN_WHITE} opacity={0.4} />
    <Circle r={36} fill={colors.MAIN_WHITE} opacity={0.45} />
    <Path d={SPARKS} fill={colors.MAIN_WHITE} />
  </Svg>
);

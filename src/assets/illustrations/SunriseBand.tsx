/*
 * Paints a tinted ground, a fan of fading rays, a sun and a white curved foot, in that order, so
 * that the foot covers the lower part of the sun. The viewBox is stretched without keeping its
 * proportions, so in a box of another shape than 390 by 240 the sun becomes an ellipse.
 */
import Svg, { Circle, Path, RadialGradient, Stop } from 'react-native-svg';
import { colors } from '../colors';

/**
 * Angles from -165 to 165, where 0 points up. The gradient is centred on 0 0 in user space, which
 * is the tip of a ray before its transform, so one definition turns with all twelve.
 */
const RAYS = Array.from({ length: 12 }, (_, index) => -165 + index * 30);

/** Rays from the middle of a white horizon. It fills its place, and its upper edge is plain. */
export const SunriseBand = () => (
  <Svg width="100%" height="100%" viewBox="0 0 390 240" preserveAspectRatio="none">
    <RadialGradient id="ray" cx={0} cy={0} r={196} gradientUnits="userSpaceOnUse">
      <Stop offset={0.4} stopColor={colors.MAIN_WHITE} stopOpacity={0.9} />
      <Stop offset={1} stopColor={colors.MAIN_WHITE} stopOpacity={0} />
    </RadialGradient>
    <Path d="M0 0h390v232H0Z" fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    {RAYS.map((angle) => (
      <Path key={angle} d="M0 0-28-210h56Z" fill="url(#ray)" transform={`translate(195 190) rotate(${angle})`} />
    ))}
    <Circle cx={195} cy={190} r={92} fill={colors.BRAND_YELLOW} opacity={0.55} />
    <Path d="M0 226q195-52 390 0v16H0Z" fill={colors.MAIN_WHITE} />
  </Svg>
);

/*
 * Lays a fan of rays and three faint discs around one centre, (200, 190), in green or grey. The
 * fan is a single path, built once at load.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

const RAYS = 14;
/**
 * Takes a fraction of a full turn: 0 gives "520.0 190.0". The radius of 320 exceeds the 276 to the
 * farthest corner, so the rays' ends stay out of sight.
 */
const point = (turn: number) =>
  `${(200 + 320 * Math.cos(turn * 2 * Math.PI)).toFixed(1)} ${(190 + 320 * Math.sin(turn * 2 * Math.PI)).toFixed(1)}`;
/**
 * Each ray fills the first half of its slot, so ray 1 runs from 1/14 to 1.5/14 of a turn.
 */
const FAN = Array.from(
  { length: RAYS },
  (_, ray) => `M200 190L${point(ray / RAYS)}L${point((ray + 0.5) / RAYS)}Z`,
).join('');

/** Behind a challenge that has no picture of its own. Fills its parent. */
export const ChallengeRays = ({ isGrey = false }: { isGrey?: boolean }) => (
  <Svg aria-hidden width="100%" height="100%" viewBox="0 0 400 300" preserveAspectRatio="xMidYMid slice">
    <Rect width={400} height={300} fill={isGrey ? colors.MAIN_GRAY_500 : colors.MAIN_GREEN_400} />
    <Path d={FAN} fill={isGrey ? colors.MAIN_GRAY_400 : colors.MAIN_GREEN_300} opacity={0.45} />
    {[130, 85, 45].map((r) => (
      <Circle
        key={r}
        cx={200}
        cy={190}
        r={r}
        fill={isGrey ? colors.MAIN_WHITE : colors.MAIN_GREEN_200}
        opacity={0.12}
      />
    ))}
  </Svg>
);

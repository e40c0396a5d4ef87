import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '#/ui/theme/theme';

const BINS = [
  [14, colors.MAIN_BLUE_200, colors.MAIN_BLUE_300],
  [38, colors.BRAND_GREEN_MEDIUM, colors.BRAND_GREEN_DARK],
  [62, colors.MAIN_YELLOW_200, colors.MAIN_YELLOW_300],
] as const;

/** Stands in for the photo of a station that has none. */
export const PublicStationDrawing = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 96 96">
    <Rect width={96} height={96} fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    <Path d="M0 66h96v30H0Z" fill={colors.MAIN_GREEN_100} />
    {BINS.map(([x, body, lid]) => (
      <Path
        key={x}
        d={`M${x} 42h20l-2 32H${x + 2}Z`}
        fill={body}
        stroke={body}
        strokeWidth={2}
        strokeLinejoin="round"
      />
    )).concat(
      BINS.map(([x, , lid]) => <Rect key={`${x} lid`} x={x - 2} y={35} width={24} height={7} rx={3} fill={lid} />),
    )}
    <Circle cx={44} cy={54} r={1.8} fill={colors.MAIN_BLACK} />
    <Circle cx={52} cy={54} r={1.8} fill={colors.MAIN_BLACK} />
    <Path d="M45 60q3 3 6 0" fill="none" stroke={colors.MAIN_BLACK} strokeWidth={1.6} strokeLinecap="round" />
  </Svg>
);

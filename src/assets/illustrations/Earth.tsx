import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';

/** The planet, content. */
export const Earth = ({ size = 128 }: { size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 120 120">
    <Circle cx={60} cy={60} r={60} fill={colors.MAIN_BLUE_200} />
    <Path
      d="M30 8q26-2 26 12 0 10-16 12-12 2-14 14T2 45A60 60 0 0 1 30 8ZM118 75q-14-8-22 2-4 8-14 12-14 8 2 26a60 60 0 0 0 34-40ZM90 8q-16 10-6 20 10 6 14 12t19 1A60 60 0 0 0 90 8ZM14 98q10-16 22-8t4 27a60 60 0 0 1-26-19Z"
      fill={colors.MAIN_GREEN_200}
    />
    <Circle cx={47} cy={58} r={4} fill={colors.MAIN_BLACK} />
    <Circle cx={73} cy={58} r={4} fill={colors.MAIN_BLACK} />
    <Path d="M53 68q7 7 14 0" fill="none" stroke={colors.MAIN_BLACK} strokeWidth={3} strokeLinecap="round" />
  </Svg>
);

import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';

/** The mascot. It stands on the lower edge of its picture. */
export const Flitt = (props: ComponentProps<typeof Svg>) => (
  <Svg width={78} height={76} viewBox="0 0 152 148" {...props}>
    <Path
      d="M66 18C65 10 60 6 53 5c5 4 6 9 6 15ZM76 17c1-8 7-13 12-12-5 3-6 8-5 14ZM36 96 8 84a4 4 0 0 0-3 7l11 9-13 1a4 4 0 0 0-1 7l32 9Z"
      fill={colors.MAIN_GREEN_200}
    />
    <Path
      d="M54 132v10m0 0-7 3.500m7-3.5 7 3.500M82 132v10m0 0-7 3.500m7-3.5 7 3.5"
      fill="none"
      stroke={colors.BACKGROUND_WARNING_MEDIUM}
      strokeWidth={4}
      strokeLinecap="round"
    />
    <Path d="M28 88C26 48 48 16 78 16s46 26 46 58c0 37-24 60-54 60-25 0-41-18-42-46Z" fill={colors.MAIN_GREEN_300} />
    <Path d="M121 90c-6 27-25 44-51 44-9 0-17-2-23-6 9-27 36-43 74-38Z" fill={colors.MAIN_BEIGE_100} />
    <Path d="M33 90c15-12 44-11 45 11 0 13-13 20-24 18-13-2-21-14-21-29Z" fill={colors.MAIN_GREEN_400} />
    <Path d="M122 54c12 2 22 7 29 13-8 7-17 11-26 13Z" fill={colors.BACKGROUND_WARNING_MEDIUM} />
    <Path d="M123 68h22" stroke={colors.MAIN_YELLOW_300} strokeWidth={2} strokeLinecap="round" />
    <Circle cx={101} cy={53} r={12} fill={colors.MAIN_WHITE} />
    <Circle cx={104} cy={54} r={6.5} fill={colors.MAIN_BLACK} />
    <Circle cx={106.5} cy={51.5} r={2} fill={colors.MAIN_WHITE} />
    <Circle cx={97} cy={74} r={5.5} fill={colors.MAIN_WHITE} opacity={0.35} />
  </Svg>
);

import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';

/** A hilly morning behind a brand that has no picture of its own. It fills whatever frame it is given. */
export const BrandBackdrop = () => (
  <Svg width="100%" height="100%" viewBox="0 0 390 104" preserveAspectRatio="xMidYMid slice">
    <Path d="M0 0h390v104H0Z" fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    <Circle cx={292} cy={44} r={20} fill={colors.BRAND_YELLOW} />
    <Path d="M0 66q70-44 150-12t240-16v66H0Z" fill={colors.MAIN_GREEN_200} />
    <Path d="M0 92q110-46 214-18t176-14v44H0Z" fill={colors.MAIN_GREEN_300} />
    <Path d="M170 104q110-34 220-16v16Z" fill={colors.MAIN_GREEN_400} />
    <Path
      d="M58 26h34a9 9 0 0 0-15-7 13 13 0 0 0-24-1 8 8 0 0 0 5 8ZM180 34h26a7 7 0 0 0-11-6 10 10 0 0 0-19 0 6 6 0 0 0 4 6Z"
      fill={colors.MAIN_WHITE}
    />
  </Svg>
);

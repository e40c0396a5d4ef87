import Svg, { Path } from 'react-native-svg';
import { colors } from '../colors';
import { ToteBag } from './ToteBag';

/** Three bags that belong together. */
export const SharedBags = () => (
  <Svg width={210} height={173} viewBox="-26 -48 262 216">
    <ToteBag
      fill={colors.MAIN_PURPLE_200}
      handle={colors.MAIN_PURPLE_400}
      transform="translate(8 90) rotate(-12) scale(.92)"
    />
    <ToteBag
      fill={colors.BACKGROUND_WARNING_MEDIUM}
      handle={colors.MAIN_YELLOW_300}
      transform="translate(145 78) rotate(12) scale(.92)"
    />
    <ToteBag fill={colors.MAIN_GREEN_200} handle={colors.MAIN_GREEN_400} transform="translate(65 62) scale(1.25)" />
    <Path d="M105 50c-17-11-17-24-8-25q6 0 8 6 2-6 8-6c9 1 9 14-8 25Z" fill={colors.BRAND_RED} />
    <Path
      d="m52 44 3 8 8 3-8 3-3 8-3-8-8-3 8-3ZM160 44l2 6 6 2-6 2-2 6-2-6-6-2 6-2Z"
      fill={colors.BACKGROUND_WARNING_MEDIUM}
    />
  </Svg>
);

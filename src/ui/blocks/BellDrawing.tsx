import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../theme/theme';

/** A phone that rings, for cards without a picture of their own. */
export const BellDrawing = (props: ComponentProps<typeof Svg>) => (
  <Svg width={80} height={80} viewBox="0 0 80 80" {...props}>
    <Circle cx={40} cy={40} r={36} fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    <Path
      d="M26 14h28a5 5 0 0 1 5 5v42a5 5 0 0 1-5 5H26a5 5 0 0 1-5-5V19a5 5 0 0 1 5-5Z"
      fill={colors.BRAND_GREEN_DARK}
    />
    <Path d="M26 20h28v36H26Z" fill={colors.BRAND_WHITE} />
    <Path d="M30 46c3-3 3-6 3-9a7 7 0 0 1 14 0c0 3 0 6 3 9Z" fill={colors.BRAND_YELLOW} />
    <Path d="M37 48h6a3 3 0 0 1-6 0Z" fill={colors.BRAND_GREEN_MEDIUM} />
  </Svg>
);

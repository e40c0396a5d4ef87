import type { ComponentProps } from 'react';
import Svg, { Circle, Rect } from 'react-native-svg';
import { colors } from '../colors';

/** The picture behind the logo while the app starts; it stretches to any window. */
export function Splash(props: ComponentProps<typeof Svg>) {
  return (
    <Svg viewBox="0 0 390 844" preserveAspectRatio="none" {...props}>
      <Rect width={390} height={844} fill={colors.BRAND_GREEN_DARK} />
      <Circle cx={330} cy={90} r={210} fill={colors.BRAND_GREEN_MEDIUM} opacity={0.35} />
      <Circle cx={30} cy={800} r={260} fill={colors.BRAND_GREEN_MEDIUM} opacity={0.55} />
      <Circle cx={390} cy={760} r={130} fill={colors.MAIN_GREEN_200} opacity={0.25} />
    </Svg>
  );
}

import type { ComponentProps } from 'react';
import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';
import { colors } from '#/assets/colors';

/** Somebody is working on it: a barrier before a recycling bin. */
export const MaintenanceDrawing = (props: ComponentProps<typeof Svg>) => (
  <Svg viewBox="0 0 150 120" {...props}>
    <Ellipse cx={75} cy={108} rx={70} ry={9} fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    <Path d="M48 30h54l-5 76a4 4 0 0 1-4 3H57a4 4 0 0 1-4-3z" fill={colors.BRAND_GREEN_MEDIUM} />
    <Rect x={42} y={20} width={66} height={12} rx={6} fill={colors.BRAND_GREEN_DARK} />
    <Rect x={66} y={12} width={18} height={10} rx={4} fill={colors.BRAND_GREEN_DARK} />
    <Path d="M22 66l-6 42M128 66l6 42" stroke={colors.BRAND_BLACK} strokeWidth={5} strokeLinecap="round" />
    <Rect x={10} y={58} width={130} height={22} rx={5} fill={colors.BACKGROUND_WARNING_MEDIUM} />
    <Path
      d="M28 58h14L30 80H16zM58 58h14L60 80H46zM88 58h14L90 80H76zM118 58h14l-12 22h-14z"
      fill={colors.BRAND_BLACK}
    />
    <Circle cx={22} cy={51} r={7} fill={colors.BRAND_RED} />
    <Circle cx={128} cy={51} r={7} fill={colors.BRAND_RED} />
  </Svg>
);

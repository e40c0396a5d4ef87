import type { ComponentProps } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { colors } from '#/assets/colors';

/** Something went wrong: a can has fallen over. */
export const TroubleDrawing = (props: ComponentProps<typeof Svg>) => (
  <Svg viewBox="0 0 120 120" {...props}>
    <Ellipse cx={60} cy={104} rx={52} ry={9} fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    <Path d="M88 92c12-2 24 2 22 8s-22 7-34 4-2-11 12-12z" fill={colors.MAIN_GREEN_200} />
    <G transform="rotate(74 50 78)">
      <Rect x={32} y={40} width={38} height={62} rx={6} fill={colors.BRAND_GREEN_MEDIUM} />
      <Path d="M32 58h38v26H32z" fill={colors.BACKGROUND_CONFIRM_LIGHT} />
      <Path d="M42 71a9 9 0 1 0 9-9M51 57v10l6-5z" fill="none" stroke={colors.BRAND_GREEN_DARK} strokeWidth={3} />
      <Ellipse cx={51} cy={40} rx={19} ry={5} fill={colors.BRAND_GREEN_DARK} />
    </G>
    <Circle cx={88} cy={28} r={18} fill={colors.BACKGROUND_WARNING_MEDIUM} />
    <Path d="M88 19v11M88 37v.5" stroke={colors.BRAND_BLACK} strokeWidth={5} strokeLinecap="round" />
  </Svg>
);

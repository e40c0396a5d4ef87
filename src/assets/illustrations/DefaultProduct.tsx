import type { ComponentProps } from 'react';
import Svg, { Path } from 'react-native-svg';
import { colors } from '../colors';

/** Stands in for a package that nobody has photographed yet. */
export const DefaultProduct = ({
  width = 56,
  height = 56,
  style,
}: Pick<ComponentProps<typeof Svg>, 'width' | 'height' | 'style'>) => (
  <Svg width={width} height={height} viewBox="0 0 56 56" style={style}>
    <Path d="M12 14h15l4 9H8Z" fill={colors.MAIN_GRAY_400} />
    <Path d="M14 9h11a1 1 0 0 1 1 1v4H13v-4a1 1 0 0 1 1-1Z" fill={colors.MAIN_GRAY_500} />
    <Path d="M8 23h23v22a2 2 0 0 1-2 2H10a2 2 0 0 1-2-2Z" fill={colors.MAIN_GRAY_300} />
    <Path d="M8 36q6-4 11.5 0T31 36v9a2 2 0 0 1-2 2H10a2 2 0 0 1-2-2Z" fill={colors.MAIN_GRAY_400} />
    <Path d="M36 22h10l2 3v19l-2 3H36l-2-3V25Z" fill={colors.MAIN_GRAY_500} />
    <Path d="M34 28h14v13H34Z" fill={colors.MAIN_GRAY_200} />
  </Svg>
);

import Svg, { Path } from 'react-native-svg';
import { colors } from '../theme/theme';

const BAG = 'M8 21h32l-3 21a3 3 0 0 1-3 2.6H14a3 3 0 0 1-3-2.6Z';
const LEAF = 'M24 40c-6-1.5-8.5-5.5-7.5-12 6 0 9.5 3 9.5 8 .6-2.8 2.5-4.5 5.5-5 .4 5-2 8.3-7.5 9Z';

/** Each a fill and the path that it fills. */
const drawings = {
  filled: [
    [colors.MAIN_BLUE_200, 'M14 4h5v4.5c0 2 3 3.5 3 7V24H11v-8.5c0-3.5 3-5 3-7Z'],
    [colors.MAIN_BLUE_400, 'M13.5 3h6v3.5h-6Z'],
    [colors.MAIN_BEIGE_100, 'M25 12l3.5-5H35l3 5v12H25Z'],
    [colors.MAIN_BEIGE_300, 'M25 12l3.5-5 2.5 5v12H25Z'],
    [colors.BRAND_WHITE, BAG],
    [colors.MAIN_GREEN_300, LEAF],
  ],
  empty: [
    [colors.MAIN_GRAY_600, 'M8 21l4-6h24l4 6Z'],
    [colors.BRAND_WHITE, BAG],
    [colors.MAIN_GRAY_500, LEAF],
  ],
} as const;

export const BagDrawing = ({ isFilled }: { isFilled: boolean }) => (
  <Svg width={48} height={48} viewBox="0 0 48 48">
    {drawings[isFilled ? 'filled' : 'empty'].map(([fill, path]) => (
      <Path key={path} d={path} fill={fill} />
    ))}
  </Svg>
);

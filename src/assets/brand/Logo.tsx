import type { ComponentProps } from 'react';
import Svg, { Path } from 'react-native-svg';
import { colors } from '../colors';

/** The brand's mark: a package's way round, with the leaf that it leaves behind. Drawn for 100 by 104. */
export function Logo({ color = colors.BRAND_WHITE, ...props }: ComponentProps<typeof Svg> & { color?: string }) {
  return (
    <Svg width={100} height={104} viewBox="0 -6 100 110" {...props}>
      <Path d="M50 13a41 41 0 1 0 39.6 30.4" fill="none" stroke={color} strokeWidth={13} strokeLinecap="round" />
      <Path
        d="M49 0v27.6c0 3.4 4 5.2 6.500 2.900l14.400-13.600a4 4 0 0 0 0-5.800L55.500-2.700C53-5 49-3.400 49 0Z"
        fill={color}
      />
      <Path
        d="M50 78c-14-3-21-12.500-19-27 15-1 24 6.500 24 19 1.500-8 6-13 14-15 1.500 12-5 21-17.500 23Z"
        fill={colors.MAIN_GREEN_200}
      />
    </Svg>
  );
}

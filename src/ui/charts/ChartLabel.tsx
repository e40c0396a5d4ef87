import type { ComponentProps } from 'react';
import { Text } from 'react-native-svg';
import { font } from '../theme/theme';

/** A text whose middle is at the given point. */
export const ChartLabel = (props: ComponentProps<typeof Text>) => (
  <Text dy="0.35em" textAnchor="middle" fontFamily={font.FONT_FAMILY_ANTARCTICA_REGULAR} {...props} />
);

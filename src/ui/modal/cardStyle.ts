import type { ViewStyle } from 'react-native';
import { colors, sizes } from '../theme/theme';

/** What the content of a sheet or a modal lies on. */
export const cardStyle: ViewStyle = {
  width: '100%',
  padding: sizes.SPACING_BASE,
  paddingBottom: sizes.SPACING_XS,
  borderRadius: sizes.RADIUS_M,
  overflow: 'hidden',
  backgroundColor: colors.BACKGROUND_WHITE,
};

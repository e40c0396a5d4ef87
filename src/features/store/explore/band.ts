import type { ViewStyle } from 'react-native';
import { colors, sizes } from '#/ui/theme/theme';

/** What each block of the explore tab lies on. */
export const band: ViewStyle = {
  marginBottom: sizes.SPACING_BASE,
  paddingVertical: sizes.SPACING_BASE,
  borderTopWidth: 1,
  borderBottomWidth: 1,
  borderColor: colors.BORDER_GREY,
  backgroundColor: colors.BACKGROUND_WHITE,
};

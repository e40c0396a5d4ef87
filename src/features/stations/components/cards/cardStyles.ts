import { StyleSheet } from 'react-native';
import { isSmallScreenHeightBase } from '#/ui/theme/scaling';
import { colors, SHADOWS_DEPTHS, sizes } from '#/ui/theme/theme';

export const cardStyles = StyleSheet.create({
  card: {
    ...SHADOWS_DEPTHS.low,
    gap: sizes.SPACING_S,
    padding: isSmallScreenHeightBase ? sizes.SPACING_S : sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  alone: { marginHorizontal: sizes.SPACING_BASE },
  /** A small screen has no room for it. */
  divider: { display: isSmallScreenHeightBase ? 'none' : 'flex', height: 1, backgroundColor: colors.BORDER_GREY },
  /** Of a button that shares its row. */
  tight: { paddingHorizontal: sizes.SPACING_XS },
  label: { fontSize: isSmallScreenHeightBase ? 12 : 14 },
});

import { StyleSheet } from 'react-native';
import { inRow, sizes } from '#/ui/theme/theme';

/** What the sections' labels and the links have in common. */
export const rowStyles = StyleSheet.create({
  row: {
    width: '100%',
    minHeight: 56,
    ...inRow,
    gap: sizes.SPACING_S,
    paddingHorizontal: sizes.SPACING_BASE,
    paddingVertical: sizes.SPACING_XS,
  },
  title: { flex: 1, ...inRow, gap: sizes.SPACING_XS },
  text: { flexShrink: 1 },
});

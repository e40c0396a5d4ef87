import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { FN, H3 } from '#/ui/text/Text';
import { colors, outlined, sizes } from '#/ui/theme/theme';

type Props = PropsWithChildren<{ title: string; note?: string }>;

/** Rows of figures under their heading. */
export const StatisticsCard = ({ title, note, children }: Props) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      <H3 style={styles.title}>{title}</H3>
      {note ? <FN color={colors.TEXT_GREY_LIGHT}>{note}</FN> : null}
    </View>
    <View style={styles.card}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: sizes.SPACING_S, marginTop: sizes.SPACING_M, marginHorizontal: sizes.SPACING_BASE },
  heading: { flexDirection: 'row', alignItems: 'baseline', gap: sizes.SPACING_XS },
  title: { flex: 1 },
  card: {
    overflow: 'hidden',
    paddingVertical: sizes.SPACING_XXS,
    ...outlined,
    borderRadius: sizes.RADIUS_L,
  },
});

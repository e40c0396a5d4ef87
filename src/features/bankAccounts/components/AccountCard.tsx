import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors, outlined, sizes } from '#/ui/theme/theme';

/** The frame of an account in the list, and of what stands in for one. */
export const AccountCard = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.card, style]} />;

const styles = StyleSheet.create({
  card: {
    gap: sizes.SPACING_BASE,
    marginHorizontal: sizes.SPACING_BASE,
    marginTop: sizes.SPACING_BASE,
    padding: sizes.SPACING_BASE,
    ...outlined,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});

import { StyleSheet } from 'react-native';
import { colors, sizes } from '../theme/theme';

const styles = StyleSheet.create({
  card: {
    width: '100%',
    padding: sizes.SPACING_BASE,
    paddingBottom: sizes.SPACING_XS,
    borderRadius: sizes.RADIUS_M,
    overflow: 'hidden',
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});

/**
 * What the content of a sheet or a modal lies on. In a browser the `padding` of a plain object would win over an owner's
 * `paddingHorizontal`.
 */
export const cardStyle = styles.card;

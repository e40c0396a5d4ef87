import { StyleSheet } from 'react-native';
import { centred, colors, outlined, sizes } from '#/ui/theme/theme';

/** In milliseconds. */
export const FADE_IN_DURATION = 400;

export const formStyles = StyleSheet.create({
  block: { gap: sizes.SPACING_S },
  card: { overflow: 'hidden', ...outlined, borderRadius: sizes.RADIUS_M },
  /** A place that waits to be filled. */
  slot: {
    ...centred,
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_BASE,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.MAIN_GRAY_500,
    borderRadius: sizes.RADIUS_M,
  },
  remove: { position: 'absolute', top: sizes.SPACING_S, right: sizes.SPACING_S },
  centred: { textAlign: 'center' },
  capitals: { textTransform: 'uppercase' },
});

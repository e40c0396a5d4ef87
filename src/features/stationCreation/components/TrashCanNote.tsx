import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { H4, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { IceCreamDrawing } from './drawings';

const { vellomirBox } = messages.app.registerStation;

/** Stands in place of the materials, for a kind that leaves no choice. */
export function TrashCanNote() {
  const text = useText();
  return (
    <View style={styles.box}>
      <IceCreamDrawing />
      <H4>{text(vellomirBox.title)}</H4>
      <PS style={styles.description}>{text(vellomirBox.description)}</PS>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_HIGHTLIGH_LIGHT,
  },
  description: { textAlign: 'center' },
});

import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Icon } from '#/ui/picture/Icon';
import { FN } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

/** Marks a field that the classifier has filled in. */
export function RightLabelComponent() {
  const text = useText();
  return (
    <View style={styles.row}>
      <Icon name="scanner" size={16} color={colors.MAIN_PURPLE_300} />
      <FN color={colors.MAIN_PURPLE_300}>{text(messages.app.scanner.barcodeless.feedback.aiSuggestion)}</FN>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow, gap: sizes.SPACING_XXS },
});

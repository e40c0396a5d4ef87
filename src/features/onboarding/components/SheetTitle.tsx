import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { H4 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

export function SheetTitle() {
  const text = useText();
  return (
    <H4 accessibilityRole="header" style={styles.title}>
      {text(messages.app.countryPicker.onboarding)}
    </H4>
  );
}

const styles = StyleSheet.create({
  /** Level with the sheet's close button. */
  title: { paddingTop: sizes.SPACING_BASE, textAlign: 'center' },
});

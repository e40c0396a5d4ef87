import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Heading } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

export function CountrySheetTitle() {
  const text = useText();
  return <Heading style={styles.title}>{text(messages.app.countryPicker.onboarding)}</Heading>;
}

const styles = StyleSheet.create({
  /** Level with the sheet's close button. */
  title: { paddingTop: sizes.SPACING_BASE, textAlign: 'center' },
});

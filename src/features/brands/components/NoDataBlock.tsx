import { StyleSheet, View } from 'react-native';
import { Companions } from '#/assets/illustrations/Companions';
import messages, { useText } from '#/i18n/messages';
import { H4 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

const { comingSoon, forYourCountry } = messages.app.brands.filter;

/** For a market without partners. */
export function NoDataBlock() {
  const text = useText();
  return (
    <View style={styles.block}>
      <Companions />
      <H4 style={styles.text}>{`${text(comingSoon)} ${text(forYourCountry)}`}</H4>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_M },
  text: { textAlign: 'center' },
});

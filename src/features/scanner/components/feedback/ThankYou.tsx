import { StyleSheet, View } from 'react-native';
import { Flitt } from '#/assets/illustrations/Flitt';
import messages, { useText } from '#/i18n/messages';
import { H3, PS } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';

const { thankYou } = messages.app.scanner.barcodeless.feedback;

export function ThankYou() {
  const text = useText();
  return (
    <View style={styles.column}>
      <Flitt width={scale(150)} height={scale(150)} />
      <H3>{text(thankYou.title)}</H3>
      <PS style={styles.centred}>{text(thankYou.description)}</PS>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'center', gap: sizes.SPACING_S, paddingVertical: sizes.SPACING_M },
  centred: { textAlign: 'center' },
});

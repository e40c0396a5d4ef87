import { StyleSheet, View } from 'react-native';
import { FIELD_PASSWORD_MIN_LENGTH } from '#/features/signIn/credentialRules';
import messages, { useText } from '#/i18n/messages';
import { FN } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const BULLET = '•  ';

export function PasswordDescription() {
  const text = useText();
  const { title, line1, line2 } = messages.app.register.passwordDescription;
  return (
    <View style={styles.lines}>
      <FN color={colors.TEXT_GREY_LIGHT}>{text(title)}</FN>
      <FN color={colors.TEXT_GREY_LIGHT}>{BULLET + text(line1, { min: FIELD_PASSWORD_MIN_LENGTH })}</FN>
      <FN color={colors.TEXT_GREY_LIGHT}>{BULLET + text(line2)}</FN>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { marginBottom: sizes.SPACING_XS },
});

import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { PS } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

/** Stands on every route whose feature isn't built yet. */
export function ComingScreen() {
  const text = useText();
  return (
    <View style={styles.screen}>
      <PS color={colors.TEXT_GREY_LIGHT}>{text(messages.app.brands.filter.comingSoon)}</PS>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.BACKGROUND_WHITE },
});

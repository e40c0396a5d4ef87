import { StyleSheet, View } from 'react-native';
import { Companions } from '#/assets/illustrations/Companions';
import messages, { useText } from '#/i18n/messages';
import { P } from './text/Text';
import { colors, sizes } from './theme/theme';

/** Fills the place of a feature that isn't built yet. */
export function ComingSoon() {
  const text = useText();
  return (
    <View style={styles.screen}>
      <View style={styles.ground}>
        <Companions />
      </View>
      <P accessibilityRole="header" color={colors.TEXT_GREY_LIGHT}>
        {text(messages.app.brands.filter.comingSoon)}
      </P>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  ground: {
    width: 240,
    alignItems: 'center',
    paddingTop: sizes.SPACING_L,
    borderTopLeftRadius: 120,
    borderTopRightRadius: 120,
    borderBottomWidth: 4,
    borderBottomColor: colors.BRAND_GREEN_MEDIUM,
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
});

import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES } from '#/ui/button/buttonSchema';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** In place of the cards of a store tab that has none. */
export function NoOffers({ children, onExplore }: { children: string; onExplore: () => void }) {
  const text = useText();
  return (
    <View style={styles.block}>
      <PS color={colors.TEXT_GREY_LIGHT} style={styles.text}>
        {children}
      </PS>
      <Button size={BUTTON_SIZE_TYPES.SMALL} styleWrapper={styles.button} onPress={onExplore}>
        {text(messages.app.rewards.tabs.coupons.empty.button)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: sizes.SPACING_BASE, paddingHorizontal: sizes.SPACING_L },
  text: { textAlign: 'center' },
  button: { alignSelf: 'center' },
});

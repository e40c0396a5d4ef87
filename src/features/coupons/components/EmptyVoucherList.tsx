import { StyleSheet, View } from 'react-native';
import { NoCouponsDrawing } from '#/assets/illustrations/storeDrawings';
import messages, { useText } from '#/i18n/messages';
import { H4, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** In place of the vouchers where there are none. */
export function EmptyVoucherList() {
  const text = useText();
  return (
    <View style={styles.block}>
      <NoCouponsDrawing />
      <H4 style={styles.text}>{text(messages.app.rewards.emptyTitle)}</H4>
      <PS style={styles.text}>{text(messages.app.rewards.emptyDesc)}</PS>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_L },
  text: { textAlign: 'center', color: colors.TEXT_GREY_LIGHT },
});

import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { phonesOnly } from '#/platform/screenReader';
import { FN } from '#/ui/text/Text';
import { disc, scale } from '#/ui/theme/scaling';
import { colors, font } from '#/ui/theme/theme';

/** Green for a private list, blue for a shared one. */
export function getOrderColor(products = 0, members = 0) {
  if (!products || !members) return colors.BACKGROUND_GREY_DARK;
  return members === 1 ? colors.BACKGROUND_GREEN_MEDIUM : colors.BACKGROUND_HIGHTLIGH_MEDIUM;
}

export const getAmountColor = (products = 0) => (products ? colors.TEXT_WHITE : colors.TEXT_GREY_LIGHT);

/** How many products a list holds. */
export function CountBadge({ products = 0, members }: { products?: number; members?: number }) {
  const name = `${useText()(messages.app.shoppingProduct.quantity)} ${products}`;
  return (
    <View style={[styles.badge, { backgroundColor: getOrderColor(products, members) }]}>
      <FN {...phonesOnly({ accessibilityLabel: name })} color={getAmountColor(products)} style={styles.count}>
        {products}
      </FN>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { ...disc(scale(24)), marginLeft: scale(16) },
  count: { fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM, fontWeight: font.FONT_WEIGHT_MEDIUM },
});

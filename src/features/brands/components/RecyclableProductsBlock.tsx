import { StyleSheet, View } from 'react-native';
import { CURRENCY_TYPES } from '#/core/constants';
import { useMoney } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import { H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { DepositValueGroup } from '../categorizeBrands';
import { BrandItem } from './BrandItem';

const { single, multiple } = messages.app.commons.values.points;

/** What a package earns, over the brands that pay it. */
export function RecyclableProductsBlock({ currencyType, value, items }: Omit<DepositValueGroup, 'key'>) {
  const text = useText();
  const money = useMoney();
  return (
    <View style={styles.block}>
      <H5 role="heading" color={colors.TEXT_GREY_LIGHT} style={styles.price}>
        {currencyType === CURRENCY_TYPES.COINS
          ? `${value} ${text(value > 1 ? multiple : single)}`
          : money.write(money.rounded(value))}
      </H5>
      {items.map((brand, index) => (
        <BrandItem key={brand.id} data={brand} index={index} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  price: { paddingBottom: sizes.SPACING_XS, borderBottomWidth: 1, borderBottomColor: colors.BORDER_GREY },
});

import { StyleSheet, View } from 'react-native';
import { CashCategoryIllustration } from '#/assets/illustrations/CashCategoryIllustration';
import { CoinsCategoryIllustration } from '#/assets/illustrations/CoinsCategoryIllustration';
import { useOnMount } from '#/core/components/useOnMount';
import { CURRENCY_TYPES } from '#/core/constants';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { useMoney } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H2, H5, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { selectBrandsForRecyclable } from '../brandsSelectors';
import { BrandsActions } from '../brandsSlice';
import { categorizeBrands, type DepositValueGroup } from '../categorizeBrands';
import { BrandItem } from '../components/BrandItem';
import { NoDataBlock } from '../components/NoDataBlock';
import { useRequestBrands } from '../useRequestBrands';

const { points, pointsDesc, money, moneyDesc } = messages.app.helpCenter.recyclableProducts;
const { single, multiple } = messages.app.commons.values.points;

const SECTIONS = [
  {
    kind: 'coins',
    title: points,
    about: pointsDesc,
    color: colors.BACKGROUND_CONFIRM_LIGHT,
    Drawing: CoinsCategoryIllustration,
  },
  {
    kind: 'cash',
    title: money,
    about: moneyDesc,
    color: colors.BACKGROUND_WARNING_LIGHT,
    Drawing: CashCategoryIllustration,
  },
] as const;

/** The brands whose packages earn something, by what they earn at best. */
export function RecyclableProducts() {
  const text = useText();
  const groups = categorizeBrands(useSelect(selectBrandsForRecyclable));
  const fetched = useFetched(BrandsActions.getBrands, { actionCreator: BrandsActions.getBrandsData });
  const sections = SECTIONS.filter(({ kind }) => groups[kind].length);
  useOnMount(useRequestBrands());

  return (
    <ScrollContainer>
      {!sections.length && (
        <ListPlaceholder {...fetched}>
          <NoDataBlock />
        </ListPlaceholder>
      )}
      {sections.map(({ kind, title, about, color, Drawing }) => (
        <View key={kind}>
          <View style={[styles.band, { backgroundColor: color }]}>
            <View style={styles.texts}>
              <H2>{text(title)}</H2>
              <PS>{text(about)}</PS>
            </View>
            <Drawing />
          </View>
          {groups[kind].map(({ key, ...group }) => (
            <RecyclableProductsBlock key={key} {...group} />
          ))}
        </View>
      ))}
    </ScrollContainer>
  );
}

/** What a package earns, over the brands that pay it. */
export function RecyclableProductsBlock({ currencyType, value, items }: Omit<DepositValueGroup, 'key'>) {
  const text = useText();
  const money = useMoney();
  return (
    <View style={styles.block}>
      <H5 role="heading" color={colors.TEXT_GREY_LIGHT} style={styles.price}>
        {currencyType === CURRENCY_TYPES.COINS
          ? `${value} ${text(value > 1 ? multiple : single)}`
          : money.format(money.fromBaseRounded(value))}
      </H5>
      {items.map((brand, index) => (
        <BrandItem key={brand.id} data={brand} index={index} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { ...inRow, gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  texts: { flex: 1, gap: sizes.SPACING_XXS },
  block: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  price: { paddingBottom: sizes.SPACING_XS, borderBottomWidth: 1, borderBottomColor: colors.BORDER_GREY },
});

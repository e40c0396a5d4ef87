import { StyleSheet, View } from 'react-native';
import { CashCategoryIllustration } from '#/assets/illustrations/CashCategoryIllustration';
import { CoinsCategoryIllustration } from '#/assets/illustrations/CoinsCategoryIllustration';
import { useOnMount } from '#/core/components/useOnMount';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { Loader } from '#/ui/Loader';
import { H2, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { isInProgress, selectBrandsForRecyclable } from '../brandsSelectors';
import { categorizeBrands } from '../categorizeBrands';
import { RecyclableProductsBlock } from '../components/RecyclableProductsBlock';
import { useRequestBrands } from '../useRequestBrands';

const { points, pointsDesc, money, moneyDesc } = messages.app.helpCenter.recyclableProducts;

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

function DepositValues() {
  const text = useText();
  const groups = categorizeBrands(useSelect(selectBrandsForRecyclable));
  const isLoading = useSelect(isInProgress);
  useOnMount(useRequestBrands());

  if (isLoading) return <Loader style={styles.loader} />;
  return (
    <ScrollContainer>
      {SECTIONS.filter(({ kind }) => groups[kind].length).map(({ kind, title, about, color, Drawing }) => (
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

/** The brands whose packages earn something, by what they earn at best. */
export const RecyclableProducts = withStatusBarColor(DepositValues);

const styles = StyleSheet.create({
  loader: { flex: 1 },
  band: { flexDirection: 'row', alignItems: 'center', gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  texts: { flex: 1, gap: sizes.SPACING_XXS },
});

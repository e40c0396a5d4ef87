import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TooFewCoinsDrawing } from '#/assets/illustrations/cashbackDrawings';
import { couponOpenSource } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { selectMissingCoins } from '#/features/balance/balanceSelectors';
import { HeaderRightBalance } from '#/features/balance/components/HeaderRightBalance';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES } from '#/ui/button/buttonSchema';
import { EmptyState } from '#/ui/layout/EmptyState';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { H5, PS } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { CashbackCard } from '../components/CashbackCard';
import { CouponsCart } from '../components/CouponsCart';
import { openCashbackTab } from '../openCashbackTab';
import { selectCart, selectCashbackCartInfo } from '../receiptsSelectors';

const headerRight = () => <HeaderRightBalance showAsCard />;

/** The cart, as a list of its coupons. */
export function MyCashbackList() {
  const navigation = useNavigation();
  const coupons = Object.values(useSelect(selectCart));
  const { points } = useSelect(selectCashbackCartInfo);
  const isTooDear = useSelector(selectMissingCoins(points)) > 0;
  useLayoutEffect(() => navigation.setOptions({ headerRight }), [navigation]);

  return (
    <View style={styles.screen}>
      {isTooDear && <TooFewCoins />}
      {coupons.length ? (
        <FlatList
          data={coupons}
          keyExtractor={({ data }) => data.id}
          renderItem={({ item }) => <CashbackCard coupon={item.data} source={couponOpenSource.myCashbackList} />}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
        />
      ) : (
        <NothingChosen />
      )}
      <CouponsCart />
    </View>
  );
}

function NothingChosen() {
  const text = useText();
  const { coupons, history, receipts } = messages.app;
  return (
    <ScrollView>
      <EmptyState title={text(history.noContent.title)} text={text(coupons.intro.firstDesc)}>
        <Button size={BUTTON_SIZE_TYPES.SMALL} styleWrapper={styles.button} onPress={openCashbackTab}>
          {text(receipts.intro.intro2.buttons.continue)}
        </Button>
      </EmptyState>
    </ScrollView>
  );
}

function TooFewCoins() {
  const text = useText();
  return (
    <AccessibleView role="alert" style={styles.banner}>
      <View style={styles.words}>
        <H5>{text(messages.app.cashback.notEnoughPoints)}</H5>
        <PS>{text(messages.app.cashbackFlow.selectLessCoupons)}</PS>
      </View>
      <TooFewCoinsDrawing width={scale(57)} height={scale(56)} />
    </AccessibleView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  list: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  banner: {
    ...inRow,
    gap: sizes.SPACING_XS,
    margin: sizes.SPACING_BASE,
    marginBottom: 0,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_HIGHTLIGH_LIGHT,
  },
  words: { flex: 1, gap: sizes.SPACING_XXS },
  button: { alignSelf: 'center', marginTop: sizes.SPACING_XS },
});

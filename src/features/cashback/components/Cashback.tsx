import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { CashbackDrawing } from '#/assets/illustrations/cashbackDrawings';
import { couponOpenSource } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { CASHBACK_HISTORY } from '#/core/routes';
import { StoreTabIndex } from '#/core/routeTabs';
import { helpButton, RewardsTabHeaderCard } from '#/features/balance/components/RewardsTabHeaderCard';
import { useBrandImpressions } from '#/features/brands/useBrandImpressions';
import type { ListedVoucher } from '#/features/coupons/availability';
import { NoOffers } from '#/features/coupons/components/NoOffers';
import { couponImpression } from '#/features/coupons/couponEvents';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { drawnAtOnce } from '#/ui/layout/drawnAtOnce';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { colors, sizes } from '#/ui/theme/theme';
import { useCashbackCoupons } from '../useCashbackCoupons';
import { CashbackCard } from './CashbackCard';
import { CouponsCart } from './CouponsCart';

const { main, empty, history } = messages.app.rewards.tabs.cashback;

function Header() {
  const text = useText();
  return (
    <RewardsTabHeaderCard
      mainImage={CashbackDrawing}
      title={text(main.title)}
      themeColor={colors.BACKGROUND_HIGHTLIGH_LIGHT}
      buttonList={[
        helpButton(IntercomService.openCashbackArticle),
        {
          key: 'history',
          icon: 'history',
          color: colors.MAIN_GREEN_300,
          isVisible: true,
          label: text(history.main.title),
          onPress: () => navigate(CASHBACK_HISTORY),
        },
      ]}
    />
  );
}

type Props = { isInfoShow?: boolean; onChangeTab?: (tabId: typeof StoreTabIndex.EXPLORE) => void };

/** The store's tab of cashback coupons. */
export function Cashback({ isInfoShow, onChangeTab }: Props) {
  const text = useText();
  const { coupons, fetched, refreshControl } = useCashbackCoupons();
  const impressions = useBrandImpressions<ListedVoucher>(60, couponImpression('cashbackList', 'cashback'));
  return (
    <View style={styles.tab}>
      <FlashList
        {...drawnAtOnce}
        {...useKeptScroll('cashback')}
        {...impressions}
        data={coupons}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <CashbackCard
            coupon={item}
            source={couponOpenSource.rewardsScreen}
            tab={StoreTabIndex.CASHBACK}
            styleWrapper={styles.card}
          />
        )}
        ListHeaderComponent={isInfoShow ? Header : null}
        ListEmptyComponent={
          <ListPlaceholder {...fetched}>
            <NoOffers onExplore={() => onChangeTab?.(StoreTabIndex.EXPLORE)}>{text(empty.text)}</NoOffers>
          </ListPlaceholder>
        }
        maintainVisibleContentPosition={{ disabled: true }}
        refreshControl={refreshControl}
      />
      {coupons.length > 0 && <CouponsCart tab={StoreTabIndex.CASHBACK} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  card: { marginHorizontal: sizes.SPACING_BASE, marginBottom: sizes.SPACING_M },
});

import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { CoinsToMoneyDrawing } from '#/assets/illustrations/storeDrawings';
import { useToday } from '#/core/dates/useToday';
import { useSelect } from '#/core/store/useSelect';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { RewardsTabHeaderCard } from '#/features/balance/components/RewardsTabHeaderCard';
import { RewardsContentCards } from '#/features/marketing/components/RewardsContentCards';
import messages, { useText } from '#/i18n/messages';
import { useWindowSize } from '#/platform/windowSize';
import { IntercomService } from '#/services/chat/IntercomService';
import { useKeptPlace } from '#/ui/layout/useKeptPlace';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { colors, sizes } from '#/ui/theme/theme';
import { filterBasedOnTime, type ListedVoucher } from '../availability';
import { moneyVoucherSortedList } from '../couponListSelectors';
import { isInProgress } from '../moneyVouchersSelectors';
import { MoneyVouchersActions } from '../moneyVouchersSlice';
import { useMoneyVouchers } from '../useCouponLists';
import { EmptyVoucherList } from './EmptyVoucherList';
import { HighlightRow } from './HighlightRow';
import { MoneyVoucherCard } from './MoneyVoucherCard';
import { SpecialFirstWeekNotification } from './SpecialFirstWeekNotification';

const HELP = {
  key: 'help',
  icon: 'help',
  color: colors.MAIN_GREEN_300,
  isVisible: true,
  onPress: IntercomService.openMoneyVoucherArticle,
} as const;

const idOf = ({ id }: ListedVoucher) => id;

/** The money vouchers on offer: the store's tab, or with `isHighLight` a row of the first few that loads nothing. */
export function MoneyVouchers({ isHighLight = false }: { isHighLight?: boolean }) {
  // The selector knows nothing of a midnight that has passed since.
  const vouchers = filterBasedOnTime(useSelect(moneyVoucherSortedList), useToday());
  if (!isHighLight) return <MoneyVoucherGrid vouchers={vouchers} />;
  return (
    <HighlightRow data={vouchers} keyExtractor={idOf} renderItem={({ item }) => <MoneyVoucherCard voucher={item} />} />
  );
}

function MoneyVoucherGrid({ vouchers }: { vouchers: ListedVoucher[] }) {
  const dispatch = useDispatch();
  const text = useText();
  const width = useWindowSize().width / 2 - 20;
  const isLoading = useSelect(isInProgress);
  const fetched = useMoneyVouchers({ eachVisit: true });

  function handleContentRefresh() {
    dispatch(BalanceActions.refresh());
    dispatch(MoneyVouchersActions.getMoneyVouchersData());
    dispatch(MoneyVouchersActions.getMoneyVouchersValidation());
  }
  const { refreshControl } = usePullToRefresh(isLoading, handleContentRefresh);

  const { header, desc } = messages.app.specialFirstWeekNotification;
  return (
    <View style={styles.fill}>
      <FlashList
        {...useKeptPlace('money')}
        data={vouchers}
        numColumns={2}
        keyExtractor={idOf}
        renderItem={({ item, index }) => (
          <MoneyVoucherCard
            voucher={item}
            style={[styles.card, index % 2 ? styles.right : styles.left, { width, height: (width * 60) / 83 }]}
          />
        )}
        maintainVisibleContentPosition={{ disabled: true }}
        ListHeaderComponent={
          <>
            <SpecialFirstWeekNotification header={text(header)} description={text(desc)} />
            <RewardsTabHeaderCard
              mainImage={CoinsToMoneyDrawing}
              title={text(messages.app.rewards.tabs.money.main.title)}
              themeColor={colors.BACKGROUND_WARNING_LIGHT}
              buttonList={[HELP]}
            />
            <RewardsContentCards place="SHOW_CONVERT_POINTS" />
          </>
        }
        ListEmptyComponent={
          <ListPlaceholder {...fetched}>
            <EmptyVoucherList />
          </ListPlaceholder>
        }
        contentContainerStyle={styles.content}
        refreshControl={refreshControl}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  content: { paddingBottom: sizes.SPACING_M },
  card: { marginRight: 0, marginBottom: sizes.SPACING_XS },
  left: { marginLeft: sizes.SPACING_BASE },
  right: { marginLeft: sizes.SPACING_XXS },
});

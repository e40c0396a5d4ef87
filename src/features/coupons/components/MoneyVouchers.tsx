import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { CoinsToMoneyDrawing } from '#/assets/illustrations/storeDrawings';
import { useToday } from '#/core/dates/useToday';
import { useSelect } from '#/core/store/useSelect';
import { selectIsPossibleRedeem } from '#/core/user/userSelectors';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { FirstWeekPopup } from '#/features/balance/components/FirstWeekPopup';
import { helpButton, RewardsTabHeaderCard } from '#/features/balance/components/RewardsTabHeaderCard';
import { RewardsContentCards } from '#/features/marketing/components/RewardsContentCards';
import messages, { useText } from '#/i18n/messages';
import { useWindowSize } from '#/platform/windowSize';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES } from '#/ui/button/buttonSchema';
import { drawnAtOnce } from '#/ui/layout/drawnAtOnce';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H5, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { filterBasedOnTime, type ListedVoucher } from '../availability';
import { moneyVoucherSortedList } from '../couponListSelectors';
import { isInProgress } from '../moneyVouchersSelectors';
import { MoneyVouchersActions } from '../moneyVouchersSlice';
import { useFetchedMoneyVouchers } from '../useCouponLists';
import { EmptyVoucherList } from './EmptyVoucherList';
import { HighlightRow } from './HighlightRow';
import { MoneyVoucherCard } from './MoneyVoucherCard';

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
  const fetched = useFetchedMoneyVouchers({ eachVisit: true });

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
        {...drawnAtOnce}
        {...useKeptScroll('money')}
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
              buttonList={[helpButton(IntercomService.openMoneyVoucherArticle)]}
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

/** Tells a user whose account is too young for payouts what has to wait. */
export function SpecialFirstWeekNotification({ header, description }: { header: string; description: string }) {
  const text = useText();
  const isOldEnough = useSelect(selectIsPossibleRedeem);
  const [isOpen, setIsOpen] = useState(false);
  if (isOldEnough) return null;
  return (
    <View style={styles.panel}>
      <H5>{header}</H5>
      <PS>{description}</PS>
      <Button
        size={BUTTON_SIZE_TYPES.SMALL}
        numberOfLines={1}
        styleWrapper={styles.button}
        onPress={() => setIsOpen(true)}
      >
        {text(messages.app.specialFirstWeekNotification.buttons)}
      </Button>
      <FirstWeekPopup isVisible={isOpen} onClose={() => setIsOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  content: { paddingBottom: sizes.SPACING_M },
  card: { marginRight: 0, marginBottom: sizes.SPACING_XS },
  left: { marginLeft: sizes.SPACING_BASE },
  right: { marginLeft: sizes.SPACING_XXS },
  panel: { width: '100%', padding: sizes.SPACING_BASE, backgroundColor: colors.BACKGROUND_WARNING_MEDIUM },
  button: { marginTop: sizes.SPACING_XS },
});

import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { CouponsDrawing } from '#/assets/illustrations/storeDrawings';
import { useOnMount } from '#/core/components/useOnMount';
import { StoreTabIndex } from '#/core/routeTabs';
import { useSelect } from '#/core/store/useSelect';
import { inRefresh } from '#/features/balance/balanceSelectors';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { helpButton, RewardsTabHeaderCard } from '#/features/balance/components/RewardsTabHeaderCard';
import { useRequestBrands } from '#/features/brands/useRequestBrands';
import { RewardsContentCards } from '#/features/marketing/components/RewardsContentCards';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { colors, sizes } from '#/ui/theme/theme';
import { RedeemsActions } from '../redeemsSlice';
import { selectVouchers } from '../vouchersSelectors';
import { useFetchedVouchers } from '../useCouponLists';
import { VouchersActions } from '../vouchersSlice';
import { NoOffers } from './NoOffers';
import { UnusedRedeemsList } from './UnusedRedeemsList';
import { VouchersList } from './VouchersList';

const { main, empty } = messages.app.rewards.tabs.coupons;

type Props = { onChangeTab?: (tabId: typeof StoreTabIndex.EXPLORE) => void };

/** The store's tab of coupons: those that the user holds, above those on offer. */
export function VoucherTab({ onChangeTab }: Props) {
  const dispatch = useDispatch();
  const text = useText();
  const isRefreshing = useSelect(inRefresh);
  const requestBrands = useRequestBrands();
  const hasVouchers = useSelect(selectVouchers).length > 0;

  useOnMount(requestBrands);
  useFetchedVouchers({ eachVisit: true });

  function refresh() {
    dispatch(BalanceActions.refresh());
    dispatch(VouchersActions.getVouchersData(hasVouchers ? undefined : { isRemoveEtag: true }));
    requestBrands();
    dispatch(RedeemsActions.getNextPossibleRedeems());
  }
  const { refreshControl } = usePullToRefresh(isRefreshing, refresh, colors.TEXT_GREEN);

  return (
    <VouchersList
      ListHeaderComponent={
        <>
          <RewardsTabHeaderCard
            mainImage={CouponsDrawing}
            title={text(main.title)}
            themeColor={colors.MAIN_PURPLE_100}
            buttonList={[helpButton(IntercomService.openCouponsArticle)]}
          />
          <UnusedRedeemsList isRewardStyle />
          <RewardsContentCards place="SHOW_COUPONS" />
        </>
      }
      emptyListComponent={
        <NoOffers onExplore={() => onChangeTab?.(StoreTabIndex.EXPLORE)}>{text(empty.text)}</NoOffers>
      }
      contentContainerStyle={styles.content}
      refreshControl={refreshControl}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: sizes.SPACING_M },
});

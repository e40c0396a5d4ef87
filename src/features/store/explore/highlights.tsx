import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useKeptList } from '#/core/components/useKeptList';
import { useWhen } from '#/core/components/useWhen';
import { couponOpenSource } from '#/core/constants';
import { EXPLORER_TAB_HIGHLIGHT_ITEMS_COUNT } from '#/core/limits';
import { TROPHY_DETAILS_REWARDS } from '#/core/routes';
import { StoreTabIndex } from '#/core/routeTabs';
import { useSelect } from '#/core/store/useSelect';
import { useBrandImpressions } from '#/features/brands/useBrandImpressions';
import { CashbackCard } from '#/features/cashback/components/CashbackCard';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { hasCard } from '#/features/challenges/challengeFacts';
import { selectRewardPageChallenges } from '#/features/challenges/challengesSelectors';
import type { ChallengeRecord } from '#/features/challenges/challengesSlice';
import { DashboardChallengeCard } from '#/features/challenges/components/DashboardChallengeCard';
import { ListItemComponent } from '#/features/challenges/components/ListItemComponent';
import { LockedChallengePopup } from '#/features/challenges/components/LockedChallengePopup';
import { useRenewedChallenges } from '#/features/challenges/useRenewedChallenges';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { VyDonations } from '#/features/charities/components/VyDonations';
import type { ListedVoucher } from '#/features/coupons/availability';
import { couponInRowStyle, couponRowProps, HighlightRow } from '#/features/coupons/components/HighlightRow';
import { MoneyVouchers } from '#/features/coupons/components/MoneyVouchers';
import { VouchersList } from '#/features/coupons/components/VouchersList';
import { couponImpression } from '#/features/coupons/couponEvents';
import {
  selectActiveVouchers,
  selectIsDonationHighlightShow,
  selectIsMoneyVouchersHighlightShow,
  selectIsVouchersHighlightShow,
} from '#/features/coupons/couponListSelectors';
import { useFetchedCashbacks, useFetchedMoneyVouchers, useFetchedVouchers } from '#/features/coupons/useCouponLists';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { sizes } from '#/ui/theme/theme';
import { band } from './band';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';
import { useRequestBeforeFirstScan } from './useRequestBeforeFirstScan';

const { tabs } = messages.app.rewards;

export function DonationHighlight({ onViewAllPress, ...status }: HighlightProps) {
  const dispatch = useDispatch();
  const text = useText();
  const hasCharities = useSelect(selectIsDonationHighlightShow);

  useWhen(status.isShow, () => dispatch(CharitiesActions.getDonationsData()));

  return (
    <HighlightCardBaseComponent
      {...status}
      icon="donation"
      title={text(tabs.exploreTab.donation.title)}
      shortTitle={text(tabs.donate.title)}
      isFilled={hasCharities}
      viewAllAction={() => onViewAllPress(StoreTabIndex.DONATE)}
    >
      <VyDonations isHighlight />
    </HighlightCardBaseComponent>
  );
}

const getWholeList = () => VouchersActions.getVouchersData({ isRemoveEtag: true });

export function CouponHighlight({ onViewAllPress, ...status }: HighlightProps) {
  const text = useText();
  const hasCoupons = useSelect(selectIsVouchersHighlightShow);
  useFetchedVouchers({ isOn: status.isShow });
  useRequestBeforeFirstScan(getWholeList);
  return (
    <HighlightCardBaseComponent
      {...status}
      icon="coupon"
      title={text(tabs.exploreTab.coupons.title)}
      shortTitle={text(tabs.coupons.title)}
      isFilled={hasCoupons}
      viewAllAction={() => onViewAllPress(StoreTabIndex.COUPONS)}
    >
      <VouchersList isHighlightView />
    </HighlightCardBaseComponent>
  );
}

export function MoneyVoucherHighlight({ onViewAllPress, ...status }: HighlightProps) {
  const text = useText();
  const hasVouchers = useSelect(selectIsMoneyVouchersHighlightShow);

  useFetchedMoneyVouchers({ isOn: status.isShow, eachVisit: true });

  return (
    <HighlightCardBaseComponent
      {...status}
      icon="money"
      title={text(tabs.exploreTab.money.title)}
      shortTitle={text(tabs.money.title)}
      isFilled={hasVouchers}
      viewAllAction={() => onViewAllPress(StoreTabIndex.MONEY)}
    >
      <MoneyVouchers isHighLight />
    </HighlightCardBaseComponent>
  );
}

export function CashbackHighlight({ onViewAllPress, ...status }: HighlightProps) {
  const text = useText();
  const coupons = useKeptList(useSelect(selectActiveVouchers));
  const impressions = useBrandImpressions<ListedVoucher>(60, couponImpression('rewardsCashbackList', 'cashback'));
  useFetchedCashbacks({ isOn: status.isShow });
  useRequestBeforeFirstScan(ReceiptsActions.getVouchersReceipts);
  return (
    <HighlightCardBaseComponent
      {...status}
      icon="receipt"
      title={text(tabs.exploreTab.cashback.title)}
      shortTitle={text(tabs.cashback.title)}
      isFilled={coupons.length > 0}
      viewAllAction={() => onViewAllPress(StoreTabIndex.CASHBACK)}
    >
      <HighlightRow
        {...impressions}
        {...couponRowProps}
        data={coupons}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <CashbackCard
            coupon={item}
            source={couponOpenSource.rewardsScreen}
            tab={StoreTabIndex.EXPLORE}
            styleWrapper={couponInRowStyle}
          />
        )}
      />
    </HighlightCardBaseComponent>
  );
}

export function ChallengeHighlight({ onViewAllPress, ...status }: HighlightProps) {
  const text = useText();
  useRenewedChallenges({ isOn: status.isShow });
  const challenges = useSelect(selectRewardPageChallenges).filter(hasCard);
  const [locked, setLocked] = useState<ChallengeRecord>();
  return (
    <HighlightCardBaseComponent
      {...status}
      icon="challenge"
      title={text(tabs.exploreTab.challenges.title)}
      shortTitle={text(tabs.challenges.title)}
      isFilled={challenges.length > 0}
      viewAllAction={() => onViewAllPress(StoreTabIndex.CHALLENGES)}
    >
      <ListItemComponent
        {...status}
        dataSet={challenges.slice(0, EXPLORER_TAB_HIGHLIGHT_ITEMS_COUNT)}
        renderItem={({ item }) => (
          <DashboardChallengeCard item={item} onLockedPress={setLocked} onPressNavigationKey={TROPHY_DETAILS_REWARDS} />
        )}
      />
      <LockedChallengePopup challengeInfo={locked} onClose={() => setLocked(undefined)} />
    </HighlightCardBaseComponent>
  );
}

export function TransferButton({ isShow, onViewAllPress }: HighlightProps) {
  const text = useText();
  if (!isShow) return null;
  return (
    <View style={[band, styles.block]}>
      <Button
        variant={BUTTON_VARIANTS.SECONDARY}
        iconLeft="withdraw"
        onPress={() => onViewAllPress(StoreTabIndex.TRANSFER)}
      >
        {text(messages.app.rewards.tabs.exploreTab.transferButton.title)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: sizes.SPACING_BASE },
});

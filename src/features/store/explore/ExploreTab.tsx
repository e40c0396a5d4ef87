import type { Action } from '@reduxjs/toolkit';
import type { ComponentType, PropsWithChildren, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { RootState } from '#/app/reducers';
import {
  selectIsShowChallenges,
  selectIsShowDonation,
  selectIsShowMoneyVoucher,
  selectIsShowPartners,
  selectIsShowReceipts,
  selectIsShowVouchers,
  selectRewardPageOrder,
} from '#/core/appInfo/accessLevels';
import { useIsHeldBack } from '#/core/components/useIsHeldBack';
import { StoreTabIndex } from '#/core/routeTabs';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { CouponsCart } from '#/features/cashback/components/CouponsCart';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { MoneyVouchersActions } from '#/features/coupons/moneyVouchersSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { BrazeContentCard } from '#/features/marketing/components/BrazeContentCard';
import { BelowTheFold } from '#/ui/layout/BelowTheFold';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { colors } from '#/ui/theme/theme';
import { type ChangeTab, selectIsShowTransferTab } from '../storeSelectors';
import {
  CashbackHighlight,
  ChallengeHighlight,
  CouponHighlight,
  DonationHighlight,
  MoneyVoucherHighlight,
  TransferButton,
} from './highlights';
import type { HighlightProps } from './HighlightCardBaseComponent';
import { PartnersHighlight } from './PartnersHighlight';

type Fetch = {
  /** Known by its outcomes. */
  answer: { type: string };
  request: () => Action;
};

type Block = {
  tabId: string;
  Highlight: ComponentType<HighlightProps>;
  selectIsShow: () => (state: RootState) => boolean;
  /** Of what the block shows. */
  fetch?: Fetch;
};

const BLOCKS: Block[] = [
  {
    tabId: StoreTabIndex.MONEY,
    Highlight: MoneyVoucherHighlight,
    selectIsShow: selectIsShowMoneyVoucher,
    fetch: { answer: MoneyVouchersActions.getMoneyVouchers, request: MoneyVouchersActions.getMoneyVouchersData },
  },
  {
    tabId: StoreTabIndex.PARTNERS,
    Highlight: PartnersHighlight,
    selectIsShow: selectIsShowPartners,
    fetch: { answer: BrandsActions.getBrands, request: BrandsActions.getBrandsData },
  },
  {
    tabId: StoreTabIndex.DONATE,
    Highlight: DonationHighlight,
    selectIsShow: selectIsShowDonation,
    fetch: { answer: CharitiesActions.getCharities, request: CharitiesActions.getDonationsData },
  },
  {
    tabId: StoreTabIndex.COUPONS,
    Highlight: CouponHighlight,
    selectIsShow: selectIsShowVouchers,
    fetch: { answer: VouchersActions.getVouchers, request: VouchersActions.getVouchersData },
  },
  {
    tabId: StoreTabIndex.CASHBACK,
    Highlight: CashbackHighlight,
    selectIsShow: selectIsShowReceipts,
    fetch: { answer: ReceiptsActions.getVouchersReceipts, request: ReceiptsActions.getVouchersReceipts },
  },
  {
    tabId: StoreTabIndex.CHALLENGES,
    Highlight: ChallengeHighlight,
    selectIsShow: selectIsShowChallenges,
    fetch: { answer: ChallengeActions.getChallenges, request: ChallengeActions.getChallenges },
  },
  { tabId: StoreTabIndex.TRANSFER, Highlight: TransferButton, selectIsShow: selectIsShowTransferTab },
];

const NO_FETCH: Fetch = { answer: { type: '' }, request: () => ({ type: '' }) };

const IN_VIEW = 2;

type Props = { onViewAllPress: ChangeTab };

/** A taste of each kind of reward: the blocks that the service names, in its order. */
export function ExploreTab({ onViewAllPress }: Props) {
  const order = useSelect(selectRewardPageOrder);
  const hasCashback = useSelect(selectIsShowReceipts);
  const blocks = [...new Set(order)].flatMap((id) => BLOCKS.find(({ tabId }) => tabId === id) ?? []);
  const page = blocks.reduceRight<ReactNode>(
    (below, block, index) => (
      <PlacedBlock {...block} onViewAllPress={onViewAllPress}>
        {index === IN_VIEW - 1 ? <BelowTheFold>{below}</BelowTheFold> : below}
      </PlacedBlock>
    ),
    null,
  );
  return (
    <>
      <ScrollView {...useKeptScroll('explore')} style={styles.tab} contentContainerStyle={styles.content}>
        <BrazeContentCard place="SHOW_REWARD_PAGE" />
        {page}
      </ScrollView>
      {hasCashback && <CouponsCart tab={StoreTabIndex.EXPLORE} />}
    </>
  );
}

/** Holds back those below it until it has its answer, so that it doesn't push them away. */
function PlacedBlock({ Highlight, selectIsShow, fetch, onViewAllPress, children }: PropsWithChildren<Block & Props>) {
  const isShow = useSelect(selectIsShow);
  const { answer, request } = fetch ?? NO_FETCH;
  const fetched = useFetched(answer, { actionCreator: request, isOn: isShow && Boolean(fetch) });
  const phase = fetch ? fetched.phase : 'ready';
  const isHoldingBack = useIsHeldBack(isShow && phase === 'awaited');
  return (
    <>
      <Highlight isShow={isShow} {...fetched} phase={phase} onViewAllPress={onViewAllPress} />
      <View style={isHoldingBack && styles.heldBack}>{children}</View>
    </>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: colors.BACKGROUND_GREY_MEDIUM },
  // The first block's upper line lies under that of the tab bar.
  content: { marginTop: -1, paddingBottom: 16 },
  heldBack: { display: 'none' },
});

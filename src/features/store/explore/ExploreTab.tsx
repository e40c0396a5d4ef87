import type { ComponentType } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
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
import { StoreTabIndex } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { CouponsCart } from '#/features/cashback/components/CouponsCart';
import { BrazeContentCard } from '#/features/marketing/components/BrazeContentCard';
import { BelowTheFold } from '#/ui/layout/BelowTheFold';
import { colors } from '#/ui/theme/theme';
import { selectIsShowTransaction, type ChangeTab } from '../storeSelectors';
import { CashbackHighlight } from './CashbackHighlight';
import { ChallengeHighlight } from './ChallengeHighlight';
import { CouponHighlight } from './CouponHighlight';
import { DonationHighlight } from './DonationHighlight';
import type { HighlightProps } from './HighlightCardBaseComponent';
import { MoneyVoucherHighlight } from './MoneyVoucherHighlight';
import { PartnersHighlight } from './PartnersHighlight';
import { TransferButton } from './TransferButton';

type Block = { Highlight: ComponentType<HighlightProps>; selectIsShow: () => (state: RootState) => boolean };

const BLOCKS = new Map<string, Block>([
  [StoreTabIndex.MONEY, { Highlight: MoneyVoucherHighlight, selectIsShow: selectIsShowMoneyVoucher }],
  [StoreTabIndex.PARTNERS, { Highlight: PartnersHighlight, selectIsShow: selectIsShowPartners }],
  [StoreTabIndex.DONATE, { Highlight: DonationHighlight, selectIsShow: selectIsShowDonation }],
  [StoreTabIndex.COUPONS, { Highlight: CouponHighlight, selectIsShow: selectIsShowVouchers }],
  [StoreTabIndex.CASHBACK, { Highlight: CashbackHighlight, selectIsShow: selectIsShowReceipts }],
  [StoreTabIndex.CHALLENGES, { Highlight: ChallengeHighlight, selectIsShow: selectIsShowChallenges }],
  [StoreTabIndex.TRANSFER, { Highlight: TransferButton, selectIsShow: selectIsShowTransaction }],
]);

const IN_VIEW = 2;

type Props = { onViewAllPress: ChangeTab };

/** A taste of each kind of reward: the blocks that the service names, in its order. */
export function ExploreTab({ onViewAllPress }: Props) {
  const order = useSelect(selectRewardPageOrder);
  const hasCashback = useSelect(selectIsShowReceipts);
  const blocks = [...new Set(order)].flatMap((tabId) => {
    const block = BLOCKS.get(tabId);
    return block ? <PlacedBlock key={tabId} {...block} onViewAllPress={onViewAllPress} /> : [];
  });
  return (
    <>
      <ScrollView style={styles.tab} contentContainerStyle={styles.content}>
        <BrazeContentCard place="SHOW_REWARD_PAGE" />
        {blocks.slice(0, IN_VIEW)}
        <BelowTheFold>{blocks.slice(IN_VIEW)}</BelowTheFold>
      </ScrollView>
      {hasCashback && <CouponsCart tab={StoreTabIndex.EXPLORE} />}
    </>
  );
}

function PlacedBlock({ Highlight, selectIsShow, onViewAllPress }: Block & Props) {
  const isShow = useSelect(selectIsShow);
  return <Highlight isShow={isShow} onViewAllPress={onViewAllPress} />;
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: colors.BACKGROUND_GREY_MEDIUM },
  // The first block's upper line lies under that of the tab bar.
  content: { marginTop: -1, paddingBottom: 16 },
});

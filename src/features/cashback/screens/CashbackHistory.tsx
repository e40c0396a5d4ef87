import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { cashbackHistoryTab } from '#/core/routeTabs';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import messages, { useText } from '#/i18n/messages';
import { TabBarCustom } from '#/ui/tabs/TabBarCustom';
import { TabView } from '#/ui/tabs/TabView';
import { colors } from '#/ui/theme/theme';
import { ReceiptsUsed } from '../components/history/ReceiptsUsed';
import { PENDING_FEED, selectReceiptsOf, USED_FEED } from '../receiptFeeds';
import { selectVouchersReceipts } from '../receiptsSelectors';
import { useReceiptFeed, useReceiptFeeds } from '../useReceiptFeeds';

const { receiptsFilter, receiptsPending, receiptsUsed } = messages.app;
const { PENDING, USED } = cashbackHistoryTab;
const JUMP_MS = 200;

const TABS = {
  [PENDING]: { feed: PENDING_FEED, label: receiptsFilter.sections.pending.label, empty: receiptsPending.noContent },
  [USED]: { feed: USED_FEED, label: receiptsFilter.sections.used.label, empty: receiptsUsed.noContent },
} as const;
const ORDER = [PENDING, USED];

/** The receipts that the user has handed in. */
export function CashbackHistory({ tab_selection }: { tab_selection?: string }) {
  const text = useText();
  const [index, setIndex] = useState(0);
  useFetched(RedeemsActions.getNextPossibleRedeemsReceipts, { eachVisit: true });
  useReceiptFeeds();

  const asked = ORDER.findIndex((tab) => tab === tab_selection);
  useEffect(() => {
    if (asked < 0) return;
    const timer = setTimeout(() => setIndex(asked), JUMP_MS);
    return () => clearTimeout(timer);
  }, [asked]);

  return (
    <View style={styles.screen}>
      <TabView
        routes={ORDER.map((key) => ({ key, title: text(TABS[key].label) }))}
        index={index}
        onIndexChange={setIndex}
        TabBar={TabBarCustom}
        renderScene={({ key }) => <Receipts tab={key} />}
      />
    </View>
  );
}

function Receipts({ tab }: { tab: keyof typeof TABS }) {
  const text = useText();
  const { feed, empty } = TABS[tab];
  const receipts = useSelector(selectReceiptsOf(feed));
  const catalogue = useSelect(selectVouchersReceipts);
  return (
    <ReceiptsUsed
      data={receipts}
      {...useReceiptFeed(feed)}
      noContentTitle={text(empty.title)}
      noContentDescription={text(empty.description)}
      availableVouchers={catalogue}
      usedCouponTap={tab === USED}
    />
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE } });

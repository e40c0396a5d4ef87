import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { cashbackHistoryTab } from '#/core/routeTabs';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { inRefresh } from '#/features/balance/balanceSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import messages, { useText } from '#/i18n/messages';
import { TabBarCustom } from '#/ui/tabs/TabBarCustom';
import { TabView } from '#/ui/tabs/TabView';
import { colors } from '#/ui/theme/theme';
import { ReceiptsUsed } from '../components/history/ReceiptsUsed';
import { loadReceipts, PENDING_FEED, selectReceiptsOf, USED_FEED, type ReceiptFeed } from '../receiptFeeds';
import { selectVouchersReceipts } from '../receiptsSelectors';
import { ReceiptsActions } from '../receiptsSlice';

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
  useSyncReceiptFeeds();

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
      {...useFetchedReceiptFeed(feed)}
      noContentTitle={text(empty.title)}
      noContentDescription={text(empty.description)}
      availableVouchers={catalogue}
      usedCouponTap={tab === USED}
    />
  );
}

const DELAY_MS = 200;
const PAUSE_MS = 500;

/** One of the two lists, which the service's reviewers change. */
const useFetchedReceiptFeed = (feed: ReceiptFeed) =>
  useFetched(ISActions.getIsData, { key: feed, actionCreator: () => loadReceipts(feed), eachVisit: true });

/** Loads both lists of receipts, and again when a refresh of the balance begins or ends. */
function useSyncReceiptFeeds() {
  const dispatch = useDispatch();
  const isBalanceRefreshing = useSelect(inRefresh);
  const wasRefreshing = useRef(isBalanceRefreshing);
  const pausesUntil = useRef(0);

  const { onRetry: loadPending } = useFetchedReceiptFeed(PENDING_FEED);
  const { onRetry: loadUsed } = useFetchedReceiptFeed(USED_FEED);

  const refresh = useEffectEvent(() => {
    dispatch(ReceiptsActions.getVouchersReceipts());
    if (Date.now() < pausesUntil.current) return;
    pausesUntil.current = Date.now() + PAUSE_MS;
    loadPending();
    loadUsed();
  });

  useEffect(() => {
    if (wasRefreshing.current === isBalanceRefreshing) return;
    wasRefreshing.current = isBalanceRefreshing;
    const timer = setTimeout(() => refresh(), DELAY_MS);
    return () => clearTimeout(timer);
  }, [isBalanceRefreshing]);
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE } });

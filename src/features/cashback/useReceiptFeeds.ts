import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { inRefresh } from '#/features/balance/balanceSelectors';
import { loadReceipts, PENDING_FEED, USED_FEED, type ReceiptFeed } from './receiptFeeds';
import { ReceiptsActions } from './receiptsSlice';

const DELAY_MS = 200;
const PAUSE_MS = 500;

/** One of the two lists, which the service's reviewers change. */
export const useReceiptFeed = (feed: ReceiptFeed) =>
  useFetched(ISActions.getIsData, { key: feed, ask: () => loadReceipts(feed), eachVisit: true });

/** Loads both lists of receipts, and again when a refresh of the balance begins or ends. */
export function useReceiptFeeds() {
  const dispatch = useDispatch();
  const isBalanceRefreshing = useSelect(inRefresh);
  const wasRefreshing = useRef(isBalanceRefreshing);
  const pausesUntil = useRef(0);

  const { onRetry: loadPending } = useReceiptFeed(PENDING_FEED);
  const { onRetry: loadUsed } = useReceiptFeed(USED_FEED);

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

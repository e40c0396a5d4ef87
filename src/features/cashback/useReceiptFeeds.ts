import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { useSelect } from '#/core/store/useSelect';
import { inRefresh } from '#/features/balance/balanceSelectors';
import { loadReceipts, PENDING_FEED, USED_FEED } from './receiptFeeds';
import { ReceiptsActions } from './receiptsSlice';

const DELAY_MS = 200;
const PAUSE_MS = 500;

/** Loads both lists of receipts, and again when a refresh of the balance begins or ends. */
export function useReceiptFeeds() {
  const dispatch = useDispatch();
  const isBalanceRefreshing = useSelect(inRefresh);
  const wasRefreshing = useRef(isBalanceRefreshing);
  const pausesUntil = useRef(0);

  function load() {
    dispatch(loadReceipts(PENDING_FEED));
    dispatch(loadReceipts(USED_FEED));
  }
  useOnMount(load);

  const refresh = useEffectEvent(() => {
    dispatch(ReceiptsActions.getVouchersReceipts());
    if (Date.now() < pausesUntil.current) return;
    pausesUntil.current = Date.now() + PAUSE_MS;
    load();
  });

  useEffect(() => {
    if (wasRefreshing.current === isBalanceRefreshing) return;
    wasRefreshing.current = isBalanceRefreshing;
    const timer = setTimeout(() => refresh(), DELAY_MS);
    return () => clearTimeout(timer);
  }, [isBalanceRefreshing]);
}

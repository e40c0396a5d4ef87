import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { HistoryScan, ScanHistoryPage } from '#/api/records/shoppingList';
import { useOnMount } from '#/core/components/useOnMount';
import { ShoppingListActions } from './shoppingListSlice';

const PAGE_SIZE = 20;

/** The user's scans, page by page. A page that fails is the next one to be asked for. */
export function useScanHistory() {
  const dispatch = useDispatch();
  const [pages, setPages] = useState<ScanHistoryPage[]>([]);
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');

  function load() {
    setStatus('loading');
    const page = pages.length + 1;
    const keep = (answer: ScanHistoryPage) => {
      setPages([...pages, answer]);
      setStatus('loaded');
    };
    dispatch(ShoppingListActions.scanHistory({ page, limit: PAGE_SIZE }, keep, () => setStatus('failed')));
  }
  useOnMount(load);

  // A scan that is made meanwhile pushes the end of one page into the next.
  const byId = new Map<string, HistoryScan>(pages.flatMap(({ results }) => results.map((scan) => [scan._id, scan])));
  const hasMore = pages.length < (pages.at(-1)?.meta?.pages ?? 0);
  return {
    scans: [...byId.values()],
    status,
    loadMore: () => void (status === 'loaded' && hasMore && load()),
    retry: () => void (status === 'failed' && load()),
  };
}

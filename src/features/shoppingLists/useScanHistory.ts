import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { HistoryScan, ScanHistoryPage } from '#/api/records/shoppingList';
import { useOnMount } from '#/core/components/useOnMount';
import type { Phase } from '#/core/store/phases';
import { ShoppingListActions } from './shoppingListSlice';

const PAGE_SIZE = 20;

/** The user's scans, page by page. A page that fails is the next one to be asked for. */
export function useScanHistory() {
  const dispatch = useDispatch();
  const [pages, setPages] = useState<ScanHistoryPage[]>([]);
  const [phase, setPhase] = useState<Phase>('awaited');

  function load() {
    setPhase('awaited');
    const page = pages.length + 1;
    const keep = (answer: ScanHistoryPage) => {
      setPages([...pages, answer]);
      setPhase('ready');
    };
    dispatch(ShoppingListActions.scanHistory({ page, limit: PAGE_SIZE }, keep, () => setPhase('failed')));
  }
  useOnMount(load);

  // A scan that is made meanwhile pushes the end of one page into the next.
  const byId = new Map<string, HistoryScan>(pages.flatMap(({ results }) => results.map((scan) => [scan._id, scan])));
  const hasMore = pages.length < (pages.at(-1)?.meta?.pages ?? 0);
  return {
    scans: [...byId.values()],
    /** Of the page that was asked for last. */
    phase,
    loadMore: () => void (phase === 'ready' && hasMore && load()),
    retry: () => void (phase === 'failed' && load()),
  };
}

import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { HistoryScan, ScanHistoryPage } from '#/api/records/shoppingList';
import { useOnMount } from '#/core/components/useOnMount';
import type { Phase } from '#/core/store/phases';
import { useSelect } from '#/core/store/useSelect';
import { selectIsHiddenByAge } from '#/core/user/userSelectors';
import { ShoppingListActions } from './shoppingListSlice';

const PAGE_SIZE = 20;

/** The scans that the user may see, page by page. A page that fails is the next one to be asked for. */
export function useScanHistory() {
  const dispatch = useDispatch();
  const isHidden = useSelect(selectIsHiddenByAge);
  const [pages, setPages] = useState<ScanHistoryPage[]>([]);
  const [phase, setPhase] = useState<Phase>('awaited');

  function ask() {
    const page = pages.length + 1;
    const keep = (answer: ScanHistoryPage) => {
      setPages([...pages, answer]);
      setPhase('ready');
    };
    dispatch(ShoppingListActions.scanHistory({ page, limit: PAGE_SIZE }, keep, () => setPhase('failed')));
  }
  function load() {
    setPhase('awaited');
    ask();
  }
  useOnMount(ask);

  // A scan that is made meanwhile pushes the end of one page into the next.
  const byId = new Map<string, HistoryScan>(pages.flatMap(({ results }) => results.map((scan) => [scan._id, scan])));
  const scans = [...byId.values()].filter(({ data }) => !isHidden(data));
  const canGoOn = phase === 'ready' && pages.length < (pages.at(-1)?.meta?.pages ?? 0);

  // A list that doesn't fill the screen has no end to scroll to.
  const isShort = canGoOn && scans.length < PAGE_SIZE;
  const fillScreen = useEffectEvent(() => void (isShort && ask()));
  useEffect(() => fillScreen(), [pages]);

  return {
    scans,
    /** Of the page that was asked for last. */
    phase: isShort ? 'awaited' : phase,
    loadMore: () => void (canGoOn && !isShort && load()),
    retry: () => void (phase === 'failed' && load()),
  };
}

import { shallowEqual, useSelector } from 'react-redux';
import type { HistoryEntry } from '#/api/records/historyEntry';
import { selectISData } from '#/core/infiniteScroll/infiniteScrollSelectors';
import type { ISKey } from '#/core/infiniteScroll/infiniteScrollSlice';

export type HistoryKey = Extract<ISKey, 'history' | 'historyPending'>;

/** The slice keeps lists of any kind; these two hold what the history's endpoint has answered. */
export const useHistoryEntries = (key: HistoryKey) => useSelector(selectISData(key), shallowEqual) as HistoryEntry[];

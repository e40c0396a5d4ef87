import { useDispatch, useSelector } from 'react-redux';
import type { RequestData } from '#/api/rest/Api';
import {
  selectISCurrentlyLoadingMore,
  selectISNoMoreItems,
  selectISRefreshing,
} from '#/core/infiniteScroll/infiniteScrollSelectors';
import { ISActions, type ISKey } from '#/core/infiniteScroll/infiniteScrollSlice';
import { usePhase } from '#/core/store/usePhase';

/** The properties that bind an `InfiniteScroll` to a feed. Every request carries the query. */
export function useFeed(key: ISKey, query?: RequestData) {
  const dispatch = useDispatch();
  return {
    phase: usePhase(ISActions.getIsData, key),
    processingLoadingMore: useSelector(selectISCurrentlyLoadingMore(key)),
    processingRefreshing: useSelector(selectISRefreshing(key)),
    noMoreItems: useSelector(selectISNoMoreItems(key)),
    initialLoadFunc: () => dispatch(ISActions.getIsData(key, query)),
    loadMoreFunc: () => dispatch(ISActions.loadMoreIs(key, query)),
    refreshFunc: () => dispatch(ISActions.refreshIs(key, query)),
  };
}

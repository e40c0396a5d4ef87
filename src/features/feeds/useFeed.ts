import { useDispatch, useSelector } from 'react-redux';
import type { RequestData } from '#/api/rest/Api';
import {
  selectISCurrentlyLoadingMore,
  selectISLoadingMoreFailed,
  selectISNoMoreItems,
  selectISRefreshing,
} from '#/core/infiniteScroll/infiniteScrollSelectors';
import { ISActions, type ISKey } from '#/core/infiniteScroll/infiniteScrollSlice';
import { useFetched } from '#/core/store/useFetched';

/** The properties that bind an `InfiniteScroll` to a feed. Every request carries the query. */
export function useFeed(key: ISKey, query?: RequestData) {
  const dispatch = useDispatch();
  const { phase, onRetry } = useFetched(ISActions.getIsData, {
    key,
    actionCreator: () => ISActions.getIsData(key, query),
  });
  return {
    phase,
    processingLoadingMore: useSelector(selectISCurrentlyLoadingMore(key)),
    loadingMoreFailed: useSelector(selectISLoadingMoreFailed(key)),
    processingRefreshing: useSelector(selectISRefreshing(key)),
    noMoreItems: useSelector(selectISNoMoreItems(key)),
    initialLoadFunc: onRetry,
    loadMoreFunc: () => dispatch(ISActions.loadMoreIs(key, query)),
    refreshFunc: () => dispatch(ISActions.refreshIs(key, query)),
  };
}

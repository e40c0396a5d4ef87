import type { RootState } from '#/app/reducers';
import type { InfiniteScrollState, ISKey } from './infiniteScrollSlice';

const ofFeed =
  <Field extends keyof InfiniteScrollState>(field: Field) =>
  (key: ISKey) =>
  (state: RootState): InfiniteScrollState[Field][ISKey] =>
    state.infiniteScroll[field][key];

export const selectISData = ofFeed('data');
export const selectISInProggress = ofFeed('inProgress');
export const selectISRefreshing = ofFeed('refreshing');
export const selectISCurrentlyLoadingMore = ofFeed('currentlyLoadingMore');
export const selectISLoadingMoreFailed = ofFeed('loadingMoreFailed');
export const selectISNoMoreItems = ofFeed('noMoreItems');
export const selectISPage = ofFeed('page');

import type { Reducer } from '@reduxjs/toolkit';
import { UserActions } from '../user/userSlice';
import { actionSet } from '../store/actionSet';
import { errorText, type Reject, type Resolve } from '../store/fetchState';
import { on, sliceReducer } from '../store/sliceReducer';

/** The lists that the server delivers page by page. */
export const IS_KEYS = ['history', 'historyPending', 'news', 'userReceiptsPending', 'userReceiptsUsed'] as const;
export type ISKey = (typeof IS_KEYS)[number];

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each list holds records of its own kind
export type ISItem = Record<string, any>;

type PagedList = {
  data: ISItem[];
  inProgress: boolean;
  error: unknown;
  currentlyLoadingMore: boolean;
  /** The next page was asked for, and didn't come. */
  loadingMoreFailed: boolean;
  noMoreItems: boolean;
  page: number;
  lastDataRefresh: string | null;
  refreshing: boolean;
};

export type InfiniteScrollState = { [Field in keyof PagedList]: Record<ISKey, PagedList[Field]> };

const forEachList = <Value>(value: Value) =>
  Object.fromEntries(IS_KEYS.map((key) => [key, value])) as Record<ISKey, Value>;

const initialState: InfiniteScrollState = {
  data: forEachList([]),
  inProgress: forEachList(false),
  error: forEachList(''),
  currentlyLoadingMore: forEachList(false),
  loadingMoreFailed: forEachList(false),
  noMoreItems: forEachList(false),
  page: forEachList(1),
  lastDataRefresh: forEachList(null),
  refreshing: forEachList(false),
};

type Query = Record<string, unknown>;

const request = (key: ISKey, data?: Query, resolve?: Resolve<ISItem[]>, reject?: Reject) => ({
  key,
  data,
  resolve,
  reject,
});
const firstPage = (key: ISKey, data?: ISItem[]) => ({ key, data });
const failure = (key: ISKey, error?: unknown) => ({ key, error });

export const { actions: ISActions, types: ISTypes } = actionSet('infiniteScroll/', {
  getIsData: request,
  getIsDataSuccess: firstPage,
  getIsDataFail: failure,
  getIsDataError: failure,
  loadMoreIs: request,
  loadMoreIsSuccess: (key: ISKey, data: { page: number; data: ISItem[] }) => ({ key, data }),
  loadMoreIsFail: failure,
  loadMoreIsError: failure,
  loadMoreNoItemsIs: (key: ISKey) => ({ key }),
  refreshIs: request,
  refreshIsSuccess: firstPage,
  refreshIsFail: failure,
  refreshIsError: failure,
  cleanIs: (key: ISKey) => ({ key }),
  filterItemsIs: (key: ISKey, filterFunc: (item: ISItem) => boolean) => ({ key, filterFunc }),
  setItemsIs: (key: ISKey, func: (items: ISItem[]) => ISItem[]) => ({ key, func }),
  injectDataIs: (key: ISKey, data: ISItem[]) => ({ key, data }),
  setPageIs: (key: ISKey, value: number) => ({ key, value }),
  setLastDataRefreshIs: (key: ISKey, value: string | null) => ({ key, value }),
});

export const infiniteScrollReducer: Reducer<InfiniteScrollState> = sliceReducer(
  initialState,
  on(ISActions.getIsData, (state, { key }) => {
    state.inProgress[key] = true;
    state.error[key] = '';
  }),
  on([ISActions.getIsDataSuccess, ISActions.refreshIsSuccess], (state, { type, key, data = [] }) => {
    state.data[key] = data;
    state.page[key] = 1;
    state.currentlyLoadingMore[key] = false;
    state.loadingMoreFailed[key] = false;
    state.noMoreItems[key] = data.length === 0;
    state.lastDataRefresh[key] = new Date().toISOString();
    state.inProgress[key] = false;
    if (type === ISTypes.REFRESH_IS_SUCCESS) state.refreshing[key] = false;
  }),
  on([ISActions.getIsDataFail, ISActions.getIsDataError], (state, { key, error }) => {
    state.inProgress[key] = false;
    state.error[key] = errorText(error);
  }),
  on(ISActions.loadMoreIs, (state, { key }) => {
    state.currentlyLoadingMore[key] = true;
    state.loadingMoreFailed[key] = false;
  }),
  on(ISActions.loadMoreIsSuccess, (state, { key, data }) => {
    state.currentlyLoadingMore[key] = false;
    state.page[key] = data.page;
    // An entry that has come in since pushes the end of one page into the next.
    const last = new Set(state.data[key].slice(-data.data.length).map((item) => JSON.stringify(item)));
    state.data[key].push(...data.data.filter((item) => !last.has(JSON.stringify(item))));
  }),
  on([ISActions.loadMoreIsFail, ISActions.loadMoreIsError], (state, { key, error }) => {
    state.currentlyLoadingMore[key] = false;
    // A page that is merely out of date has no error.
    state.loadingMoreFailed[key] = error !== undefined;
  }),
  on(ISActions.loadMoreNoItemsIs, (state, { key }) => {
    state.noMoreItems[key] = true;
    state.currentlyLoadingMore[key] = false;
  }),
  on(ISActions.refreshIs, (state, { key }) => {
    state.refreshing[key] = true;
    state.page[key] = 1;
  }),
  on([ISActions.refreshIsFail, ISActions.refreshIsError], (state, { key }) => {
    state.refreshing[key] = false;
  }),
  on(ISActions.cleanIs, (state, { key }) => {
    state.data[key] = [];
    state.page[key] = 1;
    state.currentlyLoadingMore[key] = false;
    state.loadingMoreFailed[key] = false;
    state.noMoreItems[key] = false;
    state.inProgress[key] = false;
  }),
  on(ISActions.filterItemsIs, (state, { key, filterFunc }) => {
    state.data[key] = state.data[key].filter(filterFunc);
  }),
  on(ISActions.setItemsIs, (state, { key, func }) => {
    state.data[key] = func(state.data[key]);
  }),
  on(ISActions.injectDataIs, (state, { key, data }) => {
    state.data[key].push(...data);
  }),
  on(ISActions.setPageIs, (state, { key, value }) => {
    state.page[key] = value;
  }),
  on(ISActions.setLastDataRefreshIs, (state, { key, value }) => {
    state.lastDataRefresh[key] = value;
  }),
  on(UserActions.logout, () => initialState),
);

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

const unloaded = {
  data: [] as ISItem[],
  inProgress: false,
  error: '' as unknown,
  currentlyLoadingMore: false,
  /** The next page was asked for, and didn't come. */
  loadingMoreFailed: false,
  noMoreItems: false,
  page: 1,
  lastDataRefresh: null as string | null,
  refreshing: false,
};

type PagedList = typeof unloaded;

export type InfiniteScrollState = { [Field in keyof PagedList]: Record<ISKey, PagedList[Field]> };

const initialState = Object.fromEntries(
  Object.entries(unloaded).map(([field, value]) => [field, Object.fromEntries(IS_KEYS.map((key) => [key, value]))]),
) as InfiniteScrollState;

function change(state: InfiniteScrollState, key: ISKey, values: Partial<PagedList>) {
  for (const [field, value] of Object.entries(values)) Object.assign(state[field as keyof PagedList], { [key]: value });
}

const emptied: Partial<PagedList> = {
  data: [],
  page: 1,
  currentlyLoadingMore: false,
  loadingMoreFailed: false,
  noMoreItems: false,
  inProgress: false,
};

/** The step that gives some fields of a list these values. */
const setList =
  (values: Partial<PagedList>) =>
  (state: InfiniteScrollState, { key }: { key: ISKey }) =>
    change(state, key, values);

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
  on(ISActions.getIsData, setList({ inProgress: true, error: '' })),
  on([ISActions.getIsDataSuccess, ISActions.refreshIsSuccess], (state, { type, key, data = [] }) => {
    change(state, key, { ...emptied, data, noMoreItems: !data.length, lastDataRefresh: new Date().toISOString() });
    if (type === ISTypes.REFRESH_IS_SUCCESS) state.refreshing[key] = false;
  }),
  on([ISActions.getIsDataFail, ISActions.getIsDataError], (state, { key, error }) => {
    state.inProgress[key] = false;
    state.error[key] = errorText(error);
  }),
  on(ISActions.loadMoreIs, setList({ currentlyLoadingMore: true, loadingMoreFailed: false })),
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
  on(ISActions.loadMoreNoItemsIs, setList({ noMoreItems: true, currentlyLoadingMore: false })),
  on(ISActions.refreshIs, setList({ refreshing: true, page: 1 })),
  on([ISActions.refreshIsFail, ISActions.refreshIsError], setList({ refreshing: false })),
  on(ISActions.cleanIs, setList(emptied)),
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

import { call, put, select } from 'typed-redux-saga';
import type { Answer, EndpointHandler, RequestData } from '#/api/rest/Api';
import { checkOnline } from '#/api/rest/checkOnline';
import { getHistory, getNotifications, getUserReceipts } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { request } from '#/api/rest/request';
import { selectISData, selectISPage } from '#/core/infiniteScroll/infiniteScrollSelectors';
import { ISActions, type ISItem, type ISKey } from '#/core/infiniteScroll/infiniteScrollSlice';
import { IS_ELEMENTS_LIMIT } from '#/core/limits';
import { every, type Watcher } from '#/core/workflow/watch';

type Feed = { endpoint: EndpointHandler<Answer<ISItem[]>>; params?: RequestData };

export const IS_FEED_ENDPOINTS: Record<ISKey, Feed> = {
  history: { endpoint: getHistory, params: { status: 'SUCCESS' } },
  historyPending: { endpoint: getHistory, params: { status: 'PENDING' } },
  news: { endpoint: getNotifications },
  userReceiptsPending: { endpoint: getUserReceipts, params: { status: 'PENDING' } },
  userReceiptsUsed: { endpoint: getUserReceipts, params: { status: 'USED' } },
};

function fetchPage(key: ISKey, query?: RequestData) {
  const { endpoint, params } = IS_FEED_ENDPOINTS[key];
  return request(endpoint, { ...query, ...params });
}

type FirstPageRequest = ReturnType<typeof ISActions.getIsData | typeof ISActions.refreshIs>;

/** Each feed's latest run for a first page. The answers to all that began before it are out of date. */
const newest = new Map<ISKey, { type: string }>();

/** The year that each feed's list was asked for, where it has years. */
const listedYear = new Map<ISKey, unknown>();

function beginRun({ key, type }: FirstPageRequest) {
  const run = { type };
  newest.set(key, run);
  return {
    isNewest: () => newest.get(key) === run,
    /** A later run of the same kind has raised the same flag, and lowers it itself. */
    ownsFlag: () => newest.get(key) === run || newest.get(key)?.type !== type,
  };
}

/** The user may have asked the feed for something else by the time that the network is back. */
function* queueWhenOffline(action: FirstPageRequest, isNewest: () => boolean) {
  if (!(yield* call(checkOnline))) getOfflineQueue().push(() => (isNewest() ? action : undefined));
}

/** A list outlives a failed request for its first page, unless that was for another year. */
function* keepList({ key, data }: FirstPageRequest) {
  const { length } = yield* select(selectISData(key));
  if (length && listedYear.get(key) !== data?.year) yield* put(ISActions.cleanIs(key));
  // A refresh begins by counting from page 1, and the pages that stay must not be fetched again.
  else if (length > IS_ELEMENTS_LIMIT) yield* put(ISActions.setPageIs(key, Math.ceil(length / IS_ELEMENTS_LIMIT)));
}

type Outcome = (key: ISKey, error?: unknown) => { type: string };

const failureActions = (key: ISKey, fail: Outcome, error: Outcome) => ({
  failAction: (message: unknown) => fail(key, message),
  errorAction: (failure: unknown) => error(key, failure),
});

export function* getIsDataSaga(action: ReturnType<typeof ISActions.getIsData>) {
  const { key, data, resolve, reject } = action;
  const run = beginRun(action);
  try {
    yield* call(queueWhenOffline, action, run.isNewest);
    const { result, meta } = yield* fetchPage(key, data);
    const isNewest = run.isNewest();
    if (isNewest) {
      listedYear.set(key, data?.year);
      yield* put(ISActions.getIsDataSuccess(key, result));
    } else if (run.ownsFlag()) yield* put(ISActions.getIsDataFail(key, ''));
    resolve?.(result);
    if (isNewest && result.length === meta?.total) yield* put(ISActions.loadMoreNoItemsIs(key));
  } catch (err) {
    if (run.isNewest()) yield* call(keepList, action);
    const actions = run.ownsFlag() && failureActions(key, ISActions.getIsDataFail, ISActions.getIsDataError);
    yield* call(handleError, { err, ...actions, reject, extraInfo: { module: 'getIsDataSaga' } });
  }
}

export function* loadMoreIsSaga({ key, data, resolve, reject }: ReturnType<typeof ISActions.loadMoreIs>) {
  const page = (yield* select(selectISPage(key))) + 1;
  const firstPage = newest.get(key);
  try {
    const { result } = yield* fetchPage(key, { limit: IS_ELEMENTS_LIMIT, page, ...data });
    // A first page that was on its way already may have made the list short again.
    const isNext = firstPage === newest.get(key) && page === (yield* select(selectISPage(key))) + 1;
    if (!isNext) yield* put(ISActions.loadMoreIsFail(key));
    else if (result.length) yield* put(ISActions.loadMoreIsSuccess(key, { page, data: result }));
    else yield* put(ISActions.loadMoreNoItemsIs(key));
    if (result.length) resolve?.(result);
  } catch (err) {
    const isWanted = firstPage === newest.get(key);
    if (!isWanted) yield* put(ISActions.loadMoreIsFail(key));
    const actions = isWanted && failureActions(key, ISActions.loadMoreIsFail, ISActions.loadMoreIsError);
    yield* call(handleError, { err, ...actions, reject, extraInfo: { module: 'loadMoreIsSaga' } });
  }
}

export function* refreshIsSaga(action: ReturnType<typeof ISActions.refreshIs>) {
  const { key, data, resolve, reject } = action;
  const run = beginRun(action);
  try {
    yield* call(queueWhenOffline, action, run.isNewest);
    const { result } = yield* fetchPage(key, data);
    if (run.isNewest()) {
      listedYear.set(key, data?.year);
      yield* put(ISActions.refreshIsSuccess(key, result));
    } else if (run.ownsFlag()) yield* put(ISActions.refreshIsFail(key));
    resolve?.(result);
  } catch (err) {
    if (run.isNewest()) yield* call(keepList, action);
    const actions = run.ownsFlag() && failureActions(key, ISActions.refreshIsFail, ISActions.refreshIsError);
    yield* call(handleError, { err, ...actions, reject, extraInfo: { module: 'refreshIsSaga' } });
  }
}

export const infiniteScrollWatchers = () => [
  every(ISActions.getIsData, getIsDataSaga),
  every(ISActions.loadMoreIs, loadMoreIsSaga),
  every(ISActions.refreshIs, refreshIsSaga),
];

/** The history's screens load for themselves. */
export const historyRefreshWatchers = (): Watcher[] => [];

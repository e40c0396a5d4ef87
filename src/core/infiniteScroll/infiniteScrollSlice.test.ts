import { UserActions } from '../user/userSlice';
import { infiniteScrollReducer as reduce, ISActions } from './infiniteScrollSlice';

const items = (...ids: number[]) => ids.map((id) => ({ id }));
const start = reduce(undefined, { type: 'start' });
const secondPage = [
  ISActions.getIsDataSuccess('news', items(1, 2)),
  ISActions.loadMoreIs('news'),
  ISActions.loadMoreIsSuccess('news', { page: 2, data: items(3) }),
].reduce(reduce, start);

test('a next page extends its own list and ends the loading', () => {
  expect(secondPage.data).toEqual({ ...start.data, news: items(1, 2, 3) });
  expect(secondPage.page).toEqual({ ...start.page, news: 2 });
  expect(secondPage.currentlyLoadingMore.news).toBe(false);
});

test('after a first page has replaced the list, the next page is the second again', () => {
  const reloading = reduce(secondPage, ISActions.getIsData('news'));
  expect(reduce(reloading, ISActions.getIsDataError('news', new Error('down')))).toMatchObject({
    data: { news: items(1, 2, 3) },
    page: { news: 2 },
    error: { news: 'down' },
    inProgress: { news: false },
  });
  expect(reduce(reloading, ISActions.getIsDataSuccess('news', items(4)))).toMatchObject({
    data: { news: items(4) },
    page: { news: 1 },
    inProgress: { news: false },
  });
});

test('a next page that fails is missed until it is asked for again, or the list begins anew', () => {
  const isMissed = (...actions: Parameters<typeof reduce>[1][]) =>
    actions.reduce(reduce, secondPage).loadingMoreFailed.news;
  const failed = ISActions.loadMoreIsError('news', new Error('down'));
  expect(isMissed(failed)).toBe(true);
  expect(isMissed(failed, ISActions.loadMoreIs('news'))).toBe(false);
  expect(isMissed(failed, ISActions.refreshIsSuccess('news', items(4)))).toBe(false);
  expect(isMissed(ISActions.loadMoreIsFail('news'))).toBe(false);
});

test('a refresh starts at the first page; a page that comes in meanwhile is replaced with the rest', () => {
  const refreshing = reduce(secondPage, ISActions.refreshIs('news'));
  expect(refreshing).toMatchObject({ page: { news: 1 }, refreshing: { news: true } });
  const late = reduce(refreshing, ISActions.loadMoreIsSuccess('news', { page: 3, data: items(9) }));
  expect(reduce(late, ISActions.refreshIsSuccess('news', items(1)))).toMatchObject({
    data: { news: items(1) },
    page: { news: 1 },
    refreshing: { news: false },
  });
});

test('an empty or missing first page ends the list', () => {
  for (const data of [[], undefined]) {
    const state = reduce(secondPage, ISActions.getIsDataSuccess('news', data));
    expect(state).toMatchObject({ data: { news: [] }, noMoreItems: { news: true } });
  }
});

test('lists are edited in place', () => {
  const kept = reduce(
    secondPage,
    ISActions.filterItemsIs('news', ({ id }) => id !== 2),
  );
  const edited = reduce(
    kept,
    ISActions.setItemsIs('news', (list) => list.map((item) => ({ ...item, seen: true }))),
  );
  expect(reduce(edited, ISActions.injectDataIs('news', items(4))).data.news).toEqual([
    { id: 1, seen: true },
    { id: 3, seen: true },
    { id: 4 },
  ]);
});

test('signing out empties every list', () => {
  expect(reduce(secondPage, UserActions.logout())).toEqual(start);
});

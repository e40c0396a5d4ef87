import { act, fireEvent, screen } from '@testing-library/react-native';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { layOut, showSheet } from '#test/sheetStage';
import { History } from './History';
import { ProfileHistory } from './ProfileHistory';

const mockNavigation = { setParams: jest.fn(), setOptions: jest.fn() };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({}),
  useNavigation: () => mockNavigation,
}));
jest.mock('#/platform/snapScroll', () => jest.requireActual('#/platform/snapScroll/index.native'));
jest.mock('#/platform/refreshControl', () => ({ RefreshControl: () => null }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['history-pending', 'Pending', { yearSelectorShow: true }, false],
  ['history-summary', 'Summary', { yearSelectorShow: false }, true],
  ['history-all', 'Confirmed', { yearSelectorShow: true, yearSelectorEnabled: true }, false],
])('opened with "%s", the screen comes to rest on "%s"', (url, name, params, fetchesBalance) => {
  const store = makeStore();
  renderIn(store, <History url={url} />);
  expect(screen.getByRole('tab', { name: 'Confirmed' })).toBeSelected();

  act(() => jest.advanceTimersByTime(100));
  expect(screen.getByRole('tab', { name })).toBeSelected();
  expect(mockNavigation.setParams).toHaveBeenLastCalledWith(params);
  expect(store.getState().balance.inProgress).toBe(fetchesBalance);
});

test('a history that stays open over New Year shows the new one', () => {
  jest.setSystemTime(new Date(2026, 11, 31, 23, 59));
  const store = makeStore();
  store.dispatch(TokenActions.setAuthTokenSuccess());
  const dispatch = jest.spyOn(store, 'dispatch');
  renderIn(store, <History />);
  act(() => jest.advanceTimersByTime(60_000));
  expect(dispatch).toHaveBeenLastCalledWith(ISActions.getIsData('history', { year: '2027' }));
});

test('the profile’s history doesn’t show the year of an earlier visit as this one', () => {
  const store = makeStore();
  store.dispatch(TokenActions.setAuthTokenSuccess());
  const entry = { id: '1', type: 'gift_reward', date: '2021-06-01T12:00:00Z', rewards_details: [] };
  store.dispatch(ISActions.getIsDataSuccess('historyPending', []));
  store.dispatch(ISActions.getIsDataSuccess('history', [entry]));
  renderIn(store, <ProfileHistory />);
  expect(screen.queryByText('Gift')).toBeNull();
  expect(store.getState().infiniteScroll.inProgress).toMatchObject({ history: true, historyPending: true });
});

test('the profile’s years stay open while the entries arrive', async () => {
  jest.useRealTimers();
  const store = makeStore();
  store.dispatch(UserActions.loginSuccess({ id: 1, created: '2019-03-01T12:00:00Z' }));
  store.dispatch(TokenActions.setAuthTokenSuccess());
  await showSheet(<ProfileHistory />, store);
  fireEvent.press(screen.getByText(String(new Date().getFullYear())));
  await layOut();
  expect(screen.getByText('2019')).toBeVisible();

  const entry = { id: '1', type: 'gift_reward', date: new Date().toISOString(), rewards_details: [] };
  act(() => {
    store.dispatch(ISActions.getIsDataSuccess('historyPending', []));
    store.dispatch(ISActions.getIsDataSuccess('history', [entry]));
  });
  await layOut();
  expect(screen.getByText('2019')).toBeVisible();
});

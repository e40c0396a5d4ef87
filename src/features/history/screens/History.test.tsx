import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { History } from './History';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({}),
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
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple() });
  const navigation = { setParams: jest.fn(), setOptions: jest.fn() };
  render(
    <Provider store={store}>
      <History route={{ params: { url } }} navigation={navigation as never} />
    </Provider>,
  );
  expect(screen.getByRole('tab', { name: 'Confirmed' })).toBeSelected();

  act(() => jest.advanceTimersByTime(100));
  expect(screen.getByRole('tab', { name })).toBeSelected();
  expect(navigation.setParams).toHaveBeenLastCalledWith(params);
  expect(store.getState().balance.inProgress).toBe(fetchesBalance);
});

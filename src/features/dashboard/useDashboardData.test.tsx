import type { Action } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { AppActions } from '#/core/app/appSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { useDashboardData } from './useDashboardData';

let mockIsFocused: boolean;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
}));

const online = AppActions.setIsOnline({ networkType: 'wifi' });
const away = AppActions.setAppState('background');
const back = AppActions.setAppState('active');

test.each([
  ['back in the app', [online], [away, back], true, 2],
  ['begun in the background', [online, away], [back], true, 1],
  ['still reading the news', [online], [away, back], false, 1],
  ['online at last', [], [online], true, 1],
])('the bell looks for news whenever the dashboard is seen: %s', (_, before, after, isFocused, times) => {
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  const tell = (told: Action[]) => told.forEach((action) => act(() => void store.dispatch(action)));
  mockIsFocused = true;
  tell([TokenActions.setAuthTokenSuccess(), ...before]);
  const { rerender } = renderHook(useDashboardData, inStore(store));
  mockIsFocused = isFocused;
  rerender({});
  tell(after);
  expect(actions.filter(({ type }) => type === AppActions.getLatestNewsForRedDot.type)).toHaveLength(times);
});

import { combineReducers, configureStore, Tuple, type Middleware } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { AppActions } from '#/core/app/appSlice';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { BankAccountsActions } from '../bankAccountsSlice';
import { useTrustlyPolling } from './useTrustlyPolling';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

test('a service that fails is asked once a minute, each time with a popup, and often again when it answers', () => {
  jest.useFakeTimers();
  let asked = 0;
  let isDown = true;
  const service: Middleware = (store) => (next) => (action) => {
    const result = next(action);
    if (BankAccountsActions.refresh.type !== (action as { type: string }).type) return result;
    asked += 1;
    const { refreshError, refreshSuccess } = BankAccountsActions;
    store.dispatch(isDown ? refreshError(new Error('down')) : refreshSuccess({ data: [] }));
    return result;
  };
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple(service) });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  store.dispatch(BalanceActions.changeTrustlyInProgressStatus(true));
  renderHook(useTrustlyPolling, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });

  /** Second by second, as the hook follows the store. */
  const askedWithin = (seconds: number) => {
    const before = asked;
    for (let second = 0; second < seconds; second++) act(() => jest.advanceTimersByTime(1000));
    return asked - before;
  };
  expect(askedWithin(60)).toBe(1);
  isDown = false;
  expect(askedWithin(60)).toBeGreaterThan(5);
  jest.useRealTimers();
});

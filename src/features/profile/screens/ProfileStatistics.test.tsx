import { combineReducers, configureStore, Tuple, type Middleware } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { getInitialState as initialUser } from '#/core/user/UserState';
import { getInitialState as initialBalance } from '#/features/balance/balanceSlice';
import { ImpactActions } from '#/features/impact/impactSlice';
import { ProfileStatistics } from './ProfileStatistics';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({}),
}));
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0 }),
}));

jest.mock('#/platform/refreshControl', () => ({ RefreshControl: () => null }));

const answerAtOnce: Middleware = () => (next) => (action) => {
  (action as { resolve?: () => void }).resolve?.();
  return next(action);
};

function show({ dropOffs = 1, scans = 51, hasData = true, isGlobal = false }) {
  const store = configureStore({
    reducer: combineReducers(reducers),
    middleware: () => new Tuple(answerAtOnce),
    preloadedState: {
      user: initialUser({ recycleHistory: [{ amountTimes: dropOffs }] }),
      balance: initialBalance({ scans, redeems: 5 }),
    },
  });
  const accessLevels = isGlobal ? { IS_GLOBAL_MARKET: { id: 'access', type: 'access' } } : {};
  store.dispatch(AppInfoActions.setAppInfo({ accessLevels } as never, null));
  store.dispatch(ImpactActions.getPersonalImpactSuccess({ has_data: hasData, charity: { cash: 3 } }));
  render(
    <Provider store={store}>
      <ProfileStatistics />
    </Provider>,
  );
}

test.each([
  [{ dropOffs: 0 }, 'Start scanning', 'Global impact'],
  [{ scans: 50 }, 'Recycle 50+ packages to unlock your top stats', 'Top category'],
  [{ hasData: false }, 'We’re collecting your data', 'Top category'],
  [{ isGlobal: true }, 'Top category', 'Charity'],
])('with %j the tab shows "%s" and not "%s"', (given, present, absent) => {
  show(given);
  expect(screen.getByText(present)).toBeTruthy();
  expect(screen.queryByText(absent)).toBeNull();
});

test('without an exchange rate the two amounts are dashes', () => {
  show({});
  expect(screen.getAllByText('-')).toHaveLength(2);
});

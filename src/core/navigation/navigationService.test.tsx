import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import {
  back,
  endSteps,
  goBack,
  holdContainer,
  navigate,
  navigateAnotherStackWithParams,
  navigatePush,
  navigateWithoutHistory,
  navigationRef,
  replace,
  reset,
  routeTo,
} from './navigationService';

const Root = createStackNavigator();
const Inner = createStackNavigator();
const Blank = () => null;

const Shop = () => (
  <Inner.Navigator>
    {['BalanceMain', 'VouchersList', 'CashbackHistory', 'MoneyVouchers'].map((name) => (
      <Inner.Screen key={name} name={name} component={Blank} />
    ))}
  </Inner.Navigator>
);

const App = ({ hasCrashed = false }) => (
  <NavigationContainer ref={holdContainer}>
    {!hasCrashed && (
      <Root.Navigator screenOptions={{ headerShown: false }}>
        <Root.Screen name="Auth" component={Blank} />
        <Root.Screen name="Balance" component={Shop} />
      </Root.Navigator>
    )}
  </NavigationContainer>
);

type Routes = { routes: { name: string; params?: object; state?: Routes }[] };

/** The open screens, as `Balance(BalanceMain,VouchersList)`. */
const history = ({ routes } = navigationRef.getRootState() as Routes): string =>
  routes.map(({ name, state }) => name + (state ? `(${history(state)})` : '')).join(',');

const move = (...moves: (() => void)[]) => moves.forEach((each) => act(each));

test('moves before the container is ready are carried out when it is', () => {
  navigate('Balance');
  render(<App />);
  expect(history()).toBe('Auth,Balance(BalanceMain)');
});

test('moves still work when an old screen of the app ends after the next one has drawn', () => {
  const old = render(<App />);
  render(<App />);
  old.unmount();
  move(() => navigate('Balance'));
  expect(history()).toBe('Auth,Balance(BalanceMain)');
});

test('moves while a crash has taken the screens away wait for their return', () => {
  const { rerender } = render(<App />);
  rerender(<App hasCrashed />);
  move(() => navigate('Balance'));
  rerender(<App />);
  expect(history()).toBe('Auth,Balance(BalanceMain)');
});

test('navigate returns to an open route, navigatePush adds one', () => {
  render(<App />);
  move(
    () => navigateAnotherStackWithParams('Balance', 'VouchersList', { brandId: '1' }),
    () => navigatePush('VouchersList', { brandId: '2' }),
    () => navigate('CashbackHistory'),
  );
  expect(history()).toBe('Auth,Balance(BalanceMain,VouchersList,VouchersList,CashbackHistory)');
  move(() => navigate('VouchersList', { brandId: '3' }));
  expect(history()).toBe('Auth,Balance(BalanceMain,VouchersList,VouchersList)');
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ brandId: '3' });
});

test('a screen of another stack opens with its parameters, once', () => {
  render(<App />);
  move(() => navigateAnotherStackWithParams('Balance', 'CashbackHistory', { tab_selection: 'USED' }));
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'CashbackHistory', params: { tab_selection: 'USED' } });
  move(
    () => navigate('VouchersList'),
    () => navigateAnotherStackWithParams('Balance', 'CashbackHistory', { tab_selection: 'PENDING' }),
  );
  expect(history()).toBe('Auth,Balance(BalanceMain,CashbackHistory)');
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ tab_selection: 'PENDING' });
});

test('goes back by count, replaces, and resets the history that holds the route', () => {
  render(<App />);
  move(
    () => navigateAnotherStackWithParams('Balance', 'BalanceMain'),
    () => navigate('VouchersList'),
    () => navigate('CashbackHistory'),
    () => back(2),
  );
  expect(history()).toBe('Auth,Balance(BalanceMain)');
  move(() => replace('VouchersList'));
  expect(history()).toBe('Auth,Balance(VouchersList)');
  move(() => navigateWithoutHistory(['BalanceMain', 'CashbackHistory']));
  expect(history()).toBe('Auth,Balance(BalanceMain,CashbackHistory)');
  move(() => reset('Auth'), goBack);
  expect(history()).toBe('Auth');
});

describe('the end of a flow', () => {
  const steps = ['VouchersList', 'CashbackHistory'] as const;
  const open = (...names: Parameters<typeof navigatePush>[0][]) => {
    render(<App />);
    move(() => navigate('Balance'), ...names.map((name) => () => navigatePush(name)));
  };

  test('takes its steps away, and shows what comes next once', () => {
    open('VouchersList', 'CashbackHistory');
    move(() => endSteps(steps, routeTo('MoneyVouchers')));
    expect(history()).toBe('Auth,Balance(BalanceMain,MoneyVouchers)');
    move(
      () => navigate('VouchersList'),
      () => navigate('CashbackHistory'),
      () => endSteps(steps, routeTo('BalanceMain', { setActiveTab: 'money' })),
    );
    expect(history()).toBe('Auth,Balance(BalanceMain)');
    expect(navigationRef.getCurrentRoute()?.params).toEqual({ setActiveTab: 'money' });
  });

  test('leaves those who have gone on where they are, in the stack or elsewhere', () => {
    open('VouchersList', 'MoneyVouchers');
    move(() => endSteps(steps));
    expect(history()).toBe('Auth,Balance(BalanceMain,MoneyVouchers)');
    move(
      () => navigate('VouchersList'),
      () => navigatePush('Auth'),
      () => endSteps(steps),
    );
    expect(history()).toBe('Auth,Balance(BalanceMain,MoneyVouchers),Auth');
    move(() => endSteps(steps));
    expect(navigationRef.getCurrentRoute()?.name).toBe('Auth');
  });
});

/** For the type check alone, which has to refuse each of these. */
void (() => {
  // @ts-expect-error -- no such route
  navigate('Nowhere');
  // @ts-expect-error -- a parameter that the screen doesn't read
  navigate('ProfileSettings', { section: 'EMAIL' });
  // @ts-expect-error -- the screen is about a lottery
  navigate('SHIPPING');
  // @ts-expect-error -- the route is another stack's
  navigateAnotherStackWithParams('Scanner', 'BalanceMain');
});

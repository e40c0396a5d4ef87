import { act, fireEvent, screen } from '@testing-library/react-native';
import {
  goBack,
  navigate,
  navigateAnotherStackWithParams,
  navigatePush,
  navigateByName,
  navigationRef,
  replace,
  replaceScreen,
  reset,
  swapRoot,
  popIfOnTop,
  type RouteName,
} from '#/core/navigation/navigationService';
import * as routes from '#/core/routes';
import { simulateBackButton } from '#/platform/backButton';
import { shownStatusBar } from '#/platform/statusBar';
import { STATUS_BAR_CONFIGS } from '#/ui/withStatusBarColor';
import { currentPath, move, press, start, type State } from '#test/navigators';
import { rootRoutes } from './RootStack';
import { authRoutes } from './stacks/AuthStack';
import type { StackRoutes } from './stacks/StackRoute';
import { mainTabs } from './tabs/mainTabs';

jest.useFakeTimers();
jest.mock('#/platform/lazyComponent');

const stacks = Object.entries<{ routes: StackRoutes }>({ [routes.AUTH]: { routes: authRoutes }, ...mainTabs });

// With a new route, raise the number.
test('there is a place for each of the 153 names', () => {
  const tables = [Object.fromEntries(stacks), rootRoutes, ...stacks.map(([, stack]) => stack.routes)];
  expect(new Set([routes.APP, ...tables.flatMap(Object.keys)]).size).toBe(153);
});

describe('every route opens with what its stack gives it', () => {
  test.each(stacks)('in %s', (stack, { routes: rows }) => {
    start(stack === routes.AUTH ? stack : routes.APP);
    if (stack !== routes.AUTH) move(() => navigateByName(stack));
    for (const [name, { params, statusBar }] of Object.entries(rows)) {
      move(() => replace(name as RouteName, { origin: 'test' }));
      expect(navigationRef.getCurrentRoute()).toMatchObject({ name, params: { ...params, origin: 'test' } });
      const { backgroundColor: background, barStyle: icons } = statusBar ?? STATUS_BAR_CONFIGS.WHITE;
      expect([name, shownStatusBar]).toEqual([name, { background, icons }]);
    }
  });
});

test.each([
  [routes.STATION_REPORT_TAKE_PHOTO, 'Take a photo'],
  [routes.CHALLENGES_HISTORY, 'Challenges history'],
  [routes.RECEIPT_PREVIEW, 'Receipt Preview'],
])('%s has the title "%s"', (name, title) => {
  start(routes.APP);
  move(() => navigateByName(name));
  expect(screen.getByText(title)).toBeOnTheScreen();
});

test.each([
  [undefined, false, undefined],
  [routes.AUTH, false, 'Auth/OnboardingCarousal'],
  [routes.AUTH, true, 'Auth/Onboarding'],
  [routes.APP, false, 'App/Scanner/ScannerInit'],
])('with %s and firstInit %s the first screen is %s', (initialRoute, firstInit, first) => {
  start(initialRoute, { firstInit });
  expect(navigationRef.isReady() ? currentPath() : undefined).toBe(first);
});

describe('the tabs', () => {
  const { BALANCE, DASHBOARD, DONATIONS, PROFILE, PROFILE_STACK, SCANNER, SETTINGS, STATIONS } = routes;
  const tabs = () => (navigationRef.getRootState() as State).routes.at(-1)!.state!.routes;
  const firstScreenOf = (tab: string) => tabs().find(({ name }) => name === tab)?.state?.routes[0]?.key;
  const built = () => tabs().flatMap(({ name, state }) => (state ? name : []));

  beforeEach(() => start(routes.APP));

  test('are built when they are visited, and only the scanner outlives the visit', () => {
    const scanner = firstScreenOf(SCANNER);
    expect(built()).toEqual([SCANNER]);
    move(() => navigate(STATIONS), press('Profile_tap'));
    expect(built()).toEqual([SCANNER, PROFILE_STACK]);
    move(press('Home_tap'));
    expect(built()).toEqual([SCANNER, DASHBOARD]);
    move(press('Scanner_tap'));
    expect(currentPath()).toBe('App/Scanner/ScannerInit');
    expect(firstScreenOf(SCANNER)).toBe(scanner);
  });

  test('show what a link asks for in the tab that is still fading out', () => {
    act(press('Profile_tap'));
    move(() => navigateAnotherStackWithParams(SCANNER, STATIONS));
    expect(currentPath()).toBe('App/Scanner/ScannerInit,Stations');
  });

  test('begin afresh when the one in view is pressed', () => {
    move(press('Profile_tap'));
    const first = firstScreenOf(PROFILE_STACK);
    move(() => navigate(SETTINGS), press('Profile_tap'));
    expect(currentPath()).toBe('App/Profile_Stack/Profile');
    const second = firstScreenOf(PROFILE_STACK);
    move(press('Profile_tap'));
    expect(new Set([first, second, firstScreenOf(PROFILE_STACK)]).size).toBe(3);
  });

  test('show their first screen when they are asked for by name, also the one in view', () => {
    const scanner = firstScreenOf(SCANNER);
    move(
      () => navigate(STATIONS),
      () => navigateByName(SCANNER, { url: 'scanner' }),
    );
    expect(currentPath()).toBe('App/Scanner/ScannerInit');
    expect(firstScreenOf(SCANNER)).toBe(scanner);
  });

  test('forget what a request had opened in them', () => {
    move(() => navigateAnotherStackWithParams(BALANCE, routes.BALANCE_MAIN, { setActiveTab: 'money' }));
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ setActiveTab: 'money' });
    move(press('Home_tap'), press('Rewards_tap'));
    expect(navigationRef.getCurrentRoute()?.params).not.toHaveProperty('setActiveTab');
  });

  test.each<[string, () => void, RouteName]>([
    ['the map', () => navigateAnotherStackWithParams(SCANNER, STATIONS), routes.RECYCLING_BAG],
    ['the impact', () => navigateAnotherStackWithParams(PROFILE_STACK, routes.IMPACT), SETTINGS],
    ['the donations', () => navigate(DONATIONS, { deepLinkData: {} }), SETTINGS],
  ])('who has opened %s from another tab goes back there, through what was opened since', (_name, open, further) => {
    move(press('Home_tap'), open);
    const opened = currentPath();
    move(() => navigatePush(further), goBack);
    expect(currentPath()).toBe(opened);
    move(goBack);
    expect(currentPath()).toBe('App/Dashboard/DashboardMain');
    move(press('Scanner_tap'), () => navigate(STATIONS), goBack);
    expect(currentPath()).toBe('App/Scanner/ScannerInit');
  });

  test('what takes the place of a screen that was opened from another tab leads back there, too', () => {
    const open = () => navigateAnotherStackWithParams(BALANCE, routes.CASHBACK_HISTORY);
    move(press('Home_tap'), open, () => replace(routes.VOUCHERS_LIST));
    expect(currentPath()).toBe('App/Balance/BalanceMain,VouchersList');
    move(goBack);
    expect(currentPath()).toBe('App/Dashboard/DashboardMain');
  });

  test('so does what takes its place below others', () => {
    move(press('Home_tap'), () => navigateAnotherStackWithParams(BALANCE, routes.CASHBACK_HISTORY));
    const { key } = navigationRef.getCurrentRoute()!;
    move(
      () => navigatePush(SETTINGS),
      () => replaceScreen(key, routes.VOUCHERS_LIST),
      () => replaceScreen('gone', routes.VOUCHERS_LIST),
      goBack,
    );
    expect(currentPath()).toBe('App/Balance/BalanceMain,VouchersList');
    move(goBack);
    expect(currentPath()).toBe('App/Dashboard/DashboardMain');
  });

  test('what is taken away leads to the screen below, also when another tab has opened it', () => {
    move(press('Home_tap'), () => navigateAnotherStackWithParams(SCANNER, STATIONS));
    move(() => popIfOnTop(STATIONS));
    expect(currentPath()).toBe('App/Scanner/ScannerInit');
  });

  test('the arrow over a screen that is still to come leads back to the other tab', () => {
    move(press('Home_tap'), () =>
      navigateAnotherStackWithParams(PROFILE_STACK, routes.TROPHY_DETAILS, { item: undefined }),
    );
    move(() => fireEvent.press(screen.getByLabelText('Previous')));
    expect(currentPath()).toBe('App/Dashboard/DashboardMain');
  });

  test('who has left a screen of another tab and turns back at once can still leave it', () => {
    move(() => navigateAnotherStackWithParams(PROFILE_STACK, routes.TROPHY_CASES));
    act(press('Scanner_tap'));
    move(goBack);
    expect(currentPath()).toBe('App/Profile_Stack/Profile,TrpophyCase');
    move(() => fireEvent.press(screen.getByLabelText('Previous')));
    expect(currentPath()).toBe('App/Profile_Stack/Profile');
  });

  test('a tab that is asked for by its name opens afresh, also after one of its screens was asked for', () => {
    move(press('Home_tap'), () => navigateAnotherStackWithParams(SCANNER, STATIONS), goBack);
    move(() => navigateByName(SCANNER));
    expect(currentPath()).toBe('App/Scanner/ScannerInit');
  });

  test('a screen of another tab opens by its name alone; a name without a screen changes nothing', () => {
    move(() => navigate(DONATIONS, { deepLinkData: {} }));
    expect(currentPath()).toBe('App/Balance/BalanceMain,Donations');
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ deepLinkData: {} });
    jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
    move(() => navigateByName(routes.PROBLEM_REPORT));
    expect(currentPath()).toBe('App/Balance/BalanceMain,Donations');
  });

  test('the back button takes the way back through screens and tabs, then leaves the app', () => {
    const pressBack = () => {
      let isHandled = false;
      move(() => {
        isHandled = simulateBackButton();
      });
      return isHandled;
    };
    move(
      press('Home_tap'),
      () => navigateAnotherStackWithParams(PROFILE_STACK, PROFILE),
      () => navigatePush(SETTINGS),
    );
    const way = [currentPath()];
    while (pressBack()) way.push(currentPath());
    expect(way).toEqual([
      'App/Profile_Stack/Profile,ProfileSettings',
      'App/Profile_Stack/Profile',
      'App/Dashboard/DashboardMain',
      'App/Scanner/ScannerInit',
    ]);
  });
});

describe('over the app', () => {
  const ignoreUnhandled = () => jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);

  test.each(Object.keys(rootRoutes))('nobody leaves %s by going back', (name) => {
    start(routes.APP);
    move(() => navigateByName(name), simulateBackButton);
    expect(currentPath()).toBe(`App,${name}`);
  });

  test.each([routes.ACCEPT_TERMS, routes.DASHBOARD_RECOVER_PASSWORD_NEW])(
    'going back from %s ends nothing: the app’s next screen would begin without it',
    (name) => {
      start(routes.APP);
      move(() => navigateByName(name));
      expect(simulateBackButton()).toBe(true);
    },
  );

  test.each([routes.ACCEPT_TERMS, routes.MAINTENANCE, routes.AUTH])('no request leads past %s', (name) => {
    ignoreUnhandled();
    start(routes.APP);
    move(() => navigateByName(name));
    const before = currentPath();
    move(() => navigate(routes.RECEIPTS_BRANDS_LIST));
    expect(currentPath()).toBe(before);
  });

  test('only its end takes the maintenance screen away; who has logged out meanwhile is on the welcome screen', () => {
    start(routes.APP);
    move(
      () => navigate(routes.MAINTENANCE),
      () => navigate(routes.DASHBOARD),
      () => reset(routes.AUTH),
      () => navigate(routes.MAINTENANCE),
    );
    expect(currentPath()).toBe(`Auth,${routes.MAINTENANCE}`);
    move(() => popIfOnTop(routes.MAINTENANCE));
    expect(currentPath()).toBe('Auth/OnboardingCarousal');
    move(() => popIfOnTop(routes.MAINTENANCE));
    expect(currentPath()).toBe('Auth/OnboardingCarousal');
  });

  test('who signs in while the maintenance screen lies over the form is in the app after it', () => {
    start(routes.AUTH);
    move(
      () => navigate(routes.MAINTENANCE),
      () => swapRoot(routes.AUTH, routes.APP),
      () => popIfOnTop(routes.MAINTENANCE),
    );
    expect(currentPath()).toBe('App/Scanner/ScannerInit');
  });

  test('a new password leads on to the dashboard', () => {
    start(routes.AUTH);
    move(
      () => navigate(routes.DASHBOARD_RECOVER_PASSWORD_NEW),
      () => navigate(routes.DASHBOARD),
    );
    expect(currentPath()).toBe('App/Dashboard/DashboardMain');
  });
});

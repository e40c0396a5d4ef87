import type { Action } from '@reduxjs/toolkit';
import { NavigationContainer } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import type { Redeem } from '#/api/records/redeem';
import api from '#/api/rest/Api';
import { formError } from '#/api/rest/handleError';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { navigate, navigationRef, replace, swapRoot } from '#/core/navigation/navigationService';
import {
  ACCEPT_TERMS,
  APP,
  AUTH,
  AUTH_LOGIN,
  BALANCE,
  BALANCE_TRANSACTION_RECEIPT,
  DASHBOARD,
  DASHBOARD_RECOVER_PASSWORD_NEW,
  DEMO_SCAN,
  HISTORY,
  STATIONS,
  TRANSFER_COINS,
} from '#/core/routes';
import type { Reject } from '#/core/store/fetchState';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { ChallengeActions, type ChallengeRecord } from '#/features/challenges/challengesSlice';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { DEEP_LINK_MAP } from '#/services/links/deepLinkMap';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { changedResult } from '#test/stateAfter';
import { deepLinkWatchers } from '../deepLinkWatchers';
import { RootStack } from '../RootStack';

jest.useFakeTimers();
jest.mock('#/platform/lazyComponent');

const fetch = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('There is no network'));
const report = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
const failures: unknown[] = [];
const { actions, record } = recordActions();
const sent = (type: string) => actions.filter((action) => action.type === type);

const startStore = () =>
  makeStore({ watchers: deepLinkWatchers(), onFailure: (failure) => failures.push(failure), middleware: record });
let store: ReturnType<typeof startStore>;

const pass = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms));

async function dispatch(...sequence: Action[]) {
  for (const action of sequence) {
    act(() => void store.dispatch(action));
    await pass();
  }
}
const open = (url: string, params?: Record<string, unknown>) => dispatch(AppActions.deepLinkRedirect(url, params));

/** The token that the service's clients hold: none yet, a removed one or a good one. */
const holdToken = (token?: string) => api.setHeaders({ authorization: token as string });

async function show(firstRoute: string) {
  renderIn(
    store,
    <NavigationContainer ref={navigationRef}>
      <RootStack initialRoute={firstRoute} />
    </NavigationContainer>,
  );
  await pass();
}

async function start(isSignedIn: boolean) {
  holdToken(isSignedIn ? 'key' : '');
  await dispatch(AppActions.setIsOnline({ networkType: 'wifi' }), AppActions.setAppReady());
  await show(isSignedIn ? APP : AUTH);
}

const shown = () => {
  const { name, params } = navigationRef.getCurrentRoute()!;
  const { statusBarConfig: _look, ...told } = { ...params } as Record<string, unknown>;
  return [name, told];
};

const settings = AppInfoActions.setAppInfo({ params: {}, paramsByCountry: {} }, null);

const packed = (params: object) => `params=${btoa(JSON.stringify(params)).replaceAll('=', '%3D')}`;

beforeEach(() => {
  actions.length = 0;
  failures.length = 0;
  report.mockClear();
  store = startStore();
});
afterEach(() => expect(failures).toEqual([]));

describe('signed in', () => {
  beforeEach(() => start(true));

  test.each<[string, string, object?, Record<string, unknown>?]>([
    ['gettobrin://settings', 'ProfileSettings', { url: 'settings' }],
    ['money-vouchers', 'BalanceMain', { url: 'money-vouchers', setActiveTab: 'money' }],
    ['missions', 'JOURNEY', { url: 'missions', activeTab: 1 }],
    ['tobrin-add-trustly-account', 'BankAccountsAdd', { url: 'tobrin-add-trustly-account', type: 'trustly' }],
    ['dashboard', 'DashboardMain'],
    ['cashback', 'ReceiptsBrandsList', { url: 'cashback' }],
    ['shoppingList', 'ScannerInit'],
    ['donate-money?email=a@b.se', 'Donations', { deepLinkData: { organizationEmail: 'a@b.se' } }],
    ['coupon?id=', 'BalanceMain', { setActiveTab: 'coupons' }],
    ['receipt?id=', 'BalanceMain', { setActiveTab: 'cashback' }],
    ['redeemed-coupon?id=unknown', 'ScannerInit'],
    ['reward_tab?tab=cashback', 'BalanceMain', { setActiveTab: 'cashback' }],
    ['reward_tab', 'BalanceMain', { setActiveTab: 'cashback' }, { tab: 'cashback' }],
    ['reward_tab?tab=transfer', 'BalanceMain', { setActiveTab: 'explore' }],
    [`launch?${packed({ tobrin_type: 'reward_tab', tab: 'cashback' })}`, 'BalanceMain', { setActiveTab: 'explore' }],
    ['referral?code=ABC', 'ScannerInit'],
  ])('%s opens %s', async (link, name, params = {}, extra = undefined) => {
    const accessLevels = { SHOW_CASHBACK: { id: 'SHOW_CASHBACK', type: 'access' } };
    await dispatch(AppInfoActions.setParams({ accessLevels }));
    await open(link, extra);
    expect(shown()).toEqual([name, params]);
  });

  test.each<[string, string, object]>([
    ['shoppingList?code=AB12', 'ShoppingList/GET_INVITE_DETAILS', { data: { invite_code: 'AB12' } }],
    ['group?code=AB12', 'Household/GET_INVITE_DETAILS', { data: { invite_code: 'AB12' } }],
    [
      `group?${packed({ code: 'AB12', expired_at: '2999-01-01' })}`,
      'Household/GET_INVITE_DETAILS',
      { data: { invite_code: 'AB12' } },
    ],
    [
      `group?${packed({ code: 'AB12', expired_at: '2020-01-01' })}`,
      'Household/SET_HOUSEHOLD_ERROR_CODE',
      { value: 'group_share_link_expired' },
    ],
    [`gift?${packed({ code: 'G1' })}`, 'User/VALIDATE_GIFT_PROMO_CODE', { data: { data: 'G1' } }],
  ])('%s asks for %s', async (link, type, payload) => {
    await open(link);
    expect(sent(type)).toEqual([expect.objectContaining(payload)]);
    expect(shown()).toEqual(['ScannerInit', {}]);
  });

  test('a coupon opens that has a number for its id', async () => {
    const redeem = { id: 17 as unknown as string, redeemDate: new Date() } as Redeem;
    await dispatch(RedeemsActions.getRedeemsSuccess({ data: [redeem], etag: '', isChanged: true }));
    await open('redeemed-coupon?id=17');
    expect(shown()).toEqual(['RedeemedVoucher', { id: '17' }]);
  });

  const challenge = { id: '7', isChallenge: true, showInList: true } as ChallengeRecord;

  test.each<[string, Action[], string]>([
    ['opens it once it has come', [ChallengeActions.getChallengesSuccess([challenge])], 'TrophyDetails'],
    ['opens the challenges when there is no such one', [ChallengeActions.getChallengesSuccess([])], 'JOURNEY'],
    ['opens the challenges when they can not be fetched', [ChallengeActions.getChallengesError('down')], 'JOURNEY'],
    [
      'is dropped when the user logs out',
      [UserActions.logout(), ChallengeActions.getChallengesSuccess([])],
      'ScannerInit',
    ],
  ])('a link to a challenge %s', async (_case, answers, name) => {
    await open('challenge?id=7');
    await dispatch(...answers);
    expect(shown()[0]).toBe(name);
  });

  test.each<[string, Action, string]>([
    ['has ended leads nowhere', VouchersActions.getVouchersSuccess(changedResult([])), 'ScannerInit'],
    ['can’t be fetched leads to where it loads', VouchersActions.getVouchersError('down'), 'Voucher'],
  ])('a link to a coupon that %s', async (_case, answer, name) => {
    await open('coupon?id=7');
    await dispatch(answer, BrandsActions.getBrandsError('down'));
    expect(shown()[0]).toBe(name);
  });

  test('a link finds what was published after the last fetch', async () => {
    await dispatch(ChallengeActions.getChallengesSuccess([{ ...challenge, id: '6' }]));
    await open('challenge?id=7');
    await dispatch(ChallengeActions.getChallengesSuccess([challenge]));
    expect(shown()[0]).toBe('TrophyDetails');
  });

  test('the answer to a link moves nobody who has waited long, or has gone elsewhere', async () => {
    await open('challenge?id=7');
    await pass(60_000);
    await dispatch(ChallengeActions.getChallengesSuccess([challenge]));
    expect(shown()[0]).toBe('JOURNEY');

    await open('challenge?id=8');
    act(() => navigate(STATIONS));
    await dispatch(ChallengeActions.getChallengesSuccess([challenge]));
    expect(shown()[0]).toBe('Stations');
  });

  test.each([
    ['challenge?id=7', 'JOURNEY'],
    ['lottery?id=7', 'JOURNEY'],
    ['lotteryHistory?id=7', 'ChallengesHistory'],
    ['coupon?id=constructor', 'Voucher'],
    ['notification?id=7', 'NewsCenterDashboard'],
    ['guide?id=7', 'DashboardMain'],
  ])('%s leads to where it loads when the service is slow', async (link, name) => {
    fetch.mockReturnValue(new Promise(() => undefined));
    await open(link);
    expect(shown()[0]).toBe('ScannerInit');
    await pass(10_000);
    fetch.mockRejectedValue(new TypeError('There is no network'));
    expect(shown()[0]).toBe(name);
  });

  test.each([DEMO_SCAN, ACCEPT_TERMS] as const)(
    'the answer to a link still counts after %s, which nobody has asked for',
    async (own) => {
      await open('challenge?id=7');
      act(() => navigate(own));
      await dispatch(ChallengeActions.getChallengesSuccess([challenge]));
      act(() => navigate(APP));
      await pass();
      expect(shown()[0]).toBe('TrophyDetails');
    },
  );

  test('a link that waits for the market’s settings moves nobody who has gone elsewhere', async () => {
    for (const place of [undefined, STATIONS] as const) {
      await dispatch(AppInfoActions.getApplicationInfo());
      await open('settings');
      if (place) act(() => navigate(place));
      await dispatch(settings);
      expect(shown()[0]).toBe(place ?? 'ProfileSettings');
    }
  });

  test.each([
    ['settings', 'ProfileSettings'],
    ['notification?id=9', 'NewsCenterDashboard'],
  ])('of two links that wait for the market’s settings, the later one leads: %s', async (later, name) => {
    await dispatch(AppInfoActions.getApplicationInfo());
    await open('challenge?id=7');
    await open(later);
    await dispatch(settings);
    expect(shown()[0]).toBe(name);
    await dispatch(ChallengeActions.getChallengesSuccess([challenge]));
    expect(shown()[0]).toBe(name);
  });

  test.each([
    [`gift?${packed({ code: 'G1' })}`, UserActions.validateGiftPromoCode.type],
    ['shoppingList?code=S1', ShoppingListActions.getInviteDetails.type],
    ['group?code=H1', HouseholdActions.getInviteDetails.type],
  ])('%s waits for the network and the market’s settings, also if the user goes elsewhere', async (url, request) => {
    await dispatch(AppActions.setIsOffline(), AppInfoActions.getApplicationInfo());
    await open(url);
    act(() => navigate(STATIONS));
    await dispatch(settings);
    expect(sent(request)).toHaveLength(0);
    act(() => navigate(HISTORY));
    await dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
    expect(sent(request)).toHaveLength(1);
  });

  test.each([
    ['shoppingList?code=S1', ShoppingListActions],
    ['group?code=H1', HouseholdActions],
  ])('who can’t read the invitation %s hears why', async (url, invitation) => {
    await dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
    await open(url);
    const [{ reject }] = sent(invitation.getInviteDetails.type) as unknown as [{ reject: Reject }];
    await dispatch(invitation.getInviteDetailsFail()); // its caller hears of it after that
    reject(formError({ errorStr: 'Something went wrong.' }));
    await dispatch(invitation.getInviteDetailsError());
    expect(store.getState().appNotification.notifications).toMatchObject([{ message: 'Something went wrong.' }]);
  });

  test('the answer to a link still counts when a payment’s receipt has taken the form’s place', async () => {
    act(() => navigate(TRANSFER_COINS));
    await open('challenge?id=7');
    act(() => replace(BALANCE_TRANSACTION_RECEIPT, { transactionData: undefined }));
    await dispatch(ChallengeActions.getChallengesSuccess([challenge]));
    expect(shown()[0]).toBe('TrophyDetails');
  });

  test('a news item opens as the service gives it; without an answer the news center does', async () => {
    await dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
    await open('notification?id=../users/logout');
    expect(shown()[0]).toBe('NewsCenterDashboard');
    expect(String(fetch.mock.lastCall?.[0])).toMatch(/\/notifications\/[^/]+$/);
    const result = { _id: '9', data: { title: 'New cans', type: 'news' } };
    fetch.mockResolvedValueOnce(new Response(JSON.stringify({ success: true, result })));
    await open('notification?id=9');
    expect(shown()).toMatchObject(['NewsCenterInnerDashboard', { item: { id: '9', title: 'New cans' } }]);
  });

  test.each<[string, string | undefined, string, object]>([
    ['Donations', undefined, 'BalanceMain', { setActiveTab: 'donate' }],
    ['coupons', undefined, 'BalanceMain', { setActiveTab: 'coupons' }],
    ['Stations', '5', 'Stations', {}],
  ])('a card that names %s and %s opens %s', async (route, value, name, params) => {
    await dispatch(AppActions.handleNavigation({ route, value }));
    expect(shown()).toEqual([name, params]);
  });

  test('a card’s charity is fetched for those who have not been to the store; one that has gone is missing', async () => {
    const charity = { _id: '5', name: 'Old Woods', email: 'woods@example.org' };
    const openCard = (value: string) => dispatch(AppActions.handleNavigation({ route: 'Donations', value }));
    await openCard('5');
    expect(shown()[0]).toBe('ScannerInit');
    await dispatch(CharitiesActions.getCharitiesSuccess(changedResult([charity])));
    expect(shown()).toEqual(['OrganizationScreen', { data: charity }]);

    await openCard('6');
    await dispatch(CharitiesActions.getCharitiesError('down'));
    expect(shown()).toEqual(['OrganizationScreen', { data: undefined }]);
    await openCard('5');
    expect(shown()).toEqual(['OrganizationScreen', { data: charity }]);
  });

  test('a verified address returns to where it was asked for; a failure leaves the user where they are', async () => {
    await dispatch(UserActions.requestEmailCode({ mode: 'REDEEM_MONEY' }));
    await open('verify-email?code=1');
    await dispatch(UserActions.verifyEmailError(new Error('down')), UserActions.verifyEmailSuccess());
    expect(shown()[0]).toBe('ScannerInit');

    await dispatch(UserActions.updateEmailSuccess({ data: {} }));
    await open('verify-email?code=2');
    await dispatch(UserActions.verifyEmailSuccess());
    expect(shown()[0]).toBe('BankAccounts');
    expect(store.getState().appNotification.notifications).toHaveLength(1);
  });

  test('an expired link is told of until a new e-mail has been sent', async () => {
    const isTold = () => store.getState().appNotification.notifications.map(({ visible }) => visible);
    await open('verify-email?code=1');
    const [{ reject }] = sent('User/VERIFY_EMAIL') as unknown as [{ reject: Reject }];
    reject(formError({ errorStr: 'The code has expired.' }));
    await dispatch(UserActions.verifyEmailError());
    expect(isTold()).toEqual([true]);
    await dispatch(UserActions.requestEmailCodeSuccess());
    expect(isTold()).not.toContain(true);
  });

  test('who is verified hears which address that is', async () => {
    await dispatch(UserActions.updateEmailSuccess({ data: { email: 'mor@example.dk' } }));
    await dispatch(UserActions.verifyEmailSuccess());
    await open('verify-email?code=3');
    const notice = { title: 'mor@example.dk', message: 'Email address verified' };
    expect(store.getState().appNotification.notifications).toMatchObject([notice]);
  });

  test('a link waits while new terms lie over the app', async () => {
    await dispatch();
    act(() => navigate(ACCEPT_TERMS));
    await open('settings');
    await pass(5 * 60_000);
    expect(shown()[0]).toBe(ACCEPT_TERMS);
    act(() => navigate(APP));
    await pass();
    expect(shown()[0]).toBe('ProfileSettings');
  });

  test('a link that was tapped before a recovery waits until the new password is chosen', async () => {
    act(() => {
      store.dispatch(AppActions.deepLinkRedirect('settings'));
      navigate(DASHBOARD_RECOVER_PASSWORD_NEW);
    });
    await pass(5 * 60_000);
    expect(shown()[0]).toBe(DASHBOARD_RECOVER_PASSWORD_NEW);
    act(() => navigate(DASHBOARD));
    await pass();
    expect(shown()[0]).toBe('ProfileSettings');
  });

  test('after a logout a link finds nobody signed in', async () => {
    holdToken('');
    await open('settings');
    expect(shown()).toEqual(['OnboardingCarousal', {}]);
  });
});

describe('signed out', () => {
  beforeEach(() => start(false));

  test.each([
    ['settings', 'OnboardingCarousal'],
    ['shoppingList', 'OnboardingCarousal'],
    ['cashback', 'OnboardingCarousal'],
    ['coupon?id=42', 'OnboardingCarousal'],
    ['recover-password?code=1', 'RecoverPasswordExpired'],
  ])('%s leads to %s', async (link, name) => {
    jest.spyOn(console, 'error').mockImplementation(() => undefined);
    await open(link);
    expect(shown()[0]).toBe(name);
  });

  test('a referral is kept, and opens the registration where somebody has signed in before', async () => {
    await open('referral?code=ABC');
    expect(shown()[0]).toBe('OnboardingCarousal');
    await dispatch(AppSettingsActions.setSavedUserData({ lastLoginMethod: 'password' } as never));
    await open('referral?code=', { invite_code: 'DEF' });
    expect(shown()[0]).toBe('AuthRegister');
    expect(store.getState().app.deepLinkReferralCode).toBe('DEF');
  });

  test('a friend’s code is kept, whatever the user does while the market’s settings load', async () => {
    await dispatch(AppInfoActions.getApplicationInfo());
    await open('referral?code=ABC');
    act(() => navigate(AUTH_LOGIN));
    await dispatch(settings);
    expect(store.getState().app.deepLinkReferralCode).toBe('ABC');
  });

  test('a gift waits for the login', async () => {
    await open(`gift?${packed({ code: 'G1' })}`);
    expect(store.getState().user.giftPromoCode).toBe('G1');
  });

  test('the code of a password recovery signs in where it was asked for, also after a resend that failed', async () => {
    await dispatch(UserActions.recoverPassword({ email: 'a@b.se' }));
    await dispatch(UserActions.recoverPasswordError(new Error('lost')));
    await open('recover-password?code=123');
    expect(sent('User/VALIDATE_PASSWORD_CODE')).toMatchObject([{ data: { email: 'a@b.se', code: '123' } }]);
    await pass(20_000);
    await dispatch(TokenActions.setAuthTokenSuccess());
    expect(shown()[0]).toBe('DashboardRecoverPasswordNew');
  });

  test.each([
    ['a refusal', UserActions.validatePasswordCodeFail('wrong'), 'RecoverPasswordExpired'],
    ['a lost connection', UserActions.validatePasswordCodeError(new Error('lost')), 'OnboardingCarousal'],
  ])('a recovery link has expired only if the service says so: %s', async (_case, outcome, name) => {
    await dispatch(UserActions.recoverPassword({ email: 'a@b.se' }));
    await open('recover-password?code=123');
    await dispatch(outcome);
    expect(shown()[0]).toBe(name);
  });

  test('a recovery link that something on the way has refused says so', async () => {
    await dispatch(UserActions.recoverPassword({ email: 'a@b.se' }));
    await open('recover-password?code=123');
    const [{ reject }] = sent('User/VALIDATE_PASSWORD_CODE') as unknown as [{ reject: Reject }];
    reject(formError({ errorStr: 'Something went wrong.' }));
    await dispatch(UserActions.validatePasswordCodeError());
    expect(store.getState().appNotification.notifications).toMatchObject([{ message: 'Something went wrong.' }]);
  });
});

describe('every link of the table', () => {
  /** The screen in front, and the parameters that say which part of it. */
  const PLACES: [links: string[], name: string, params?: object][] = [
    [['settings'], 'ProfileSettings'],
    [['history'], 'History'],
    [['scanner', 'SCANNER'], 'ScannerInit'],
    [['notifications'], 'NewsCenterDashboard'],
    [['recyclable-products'], 'BalanceMain', { setActiveTab: 'partners' }],
    [['money-vouchers'], 'BalanceMain', { setActiveTab: 'money' }],
    [['coupons'], 'BalanceMain', { setActiveTab: 'coupons' }],
    [['donate-money'], 'BalanceMain', { setActiveTab: 'donate' }],
    [['balance', 'rewards', 'BALANCE'], 'BalanceMain'],
    [['stations'], 'Stations'],
    [['dashboard', 'DASHBOARD'], 'DashboardMain'],
    [['trophy-cases'], 'TrpophyCase'],
    [['shopping-lists-view'], 'SHOPPING_LIST'],
    [['recycling-bag', 'RECYCLING_BAG'], 'RecyclingBag'],
    [['DEMO_SCAN'], 'DEMO_SCAN'],
    [['cashback'], 'ReceiptsBrandsList'],
    [['tobrin-add-manual-account'], 'BankAccountsAdd', { type: 'ermolo' }],
    [['tobrin-add-trustly-account'], 'BankAccountsAdd', { type: 'trustly' }],
    [['tobrin-add-manual-trustly-account'], 'BankAccountsAdd', { type: 'manual_trustly' }],
    [['profile-tab', 'PROFILE'], 'Profile'],
    [['levels'], 'JOURNEY', { activeTab: 0 }],
    [['missions'], 'JOURNEY', { activeTab: 1 }],
    [['journey_challenges', 'CHALLENGES'], 'JOURNEY', { activeTab: 2 }],
    [['streaks'], 'JOURNEY', { activeTab: 3 }],
    [['invite-friend'], 'DashboardInviteFriends', { mode: 'regular' }],
  ];
  const WITHOUT_A_SCREEN = ['feedback', 'shoppingList', 'group'];
  const cases = PLACES.flatMap(([links, name, params = {}]) => links.map((link) => [link, name, params] as const));

  test('has a row in PLACES', () => {
    expect([...cases.map(([link]) => link), ...WITHOUT_A_SCREEN].sort()).toEqual(Object.keys(DEEP_LINK_MAP).sort());
  });

  test.each(cases)('%s opens %s from another tab', async (link, name, params) => {
    await start(true);
    act(() => navigate(DEEP_LINK_MAP[link]!.stack === BALANCE ? STATIONS : TRANSFER_COINS));
    await open(`gettobrin://${link}`);
    expect(shown()).toMatchObject([name, params]);
  });

  test.each([
    ['scanner', 'stations', 'ScannerInit'],
    ['dashboard', 'notifications', 'DashboardMain'],
    ['profile-tab', 'settings', 'Profile'],
  ])('%s leads back to the first screen of the tab from %s', async (link, further, name) => {
    await start(true);
    await open(`gettobrin://${further}`);
    await open(`gettobrin://${link}`);
    expect(shown()[0]).toBe(name);
  });

  /** The token is there a moment before the welcome screen lets the user in. */
  async function signInAround(arrive: () => Promise<void>) {
    await start(false);
    holdToken('key');
    await arrive();
    act(() => swapRoot(AUTH, APP));
    await pass();
  }

  test.each(cases)('%s opens %s after signing in', async (link, name, params) => {
    await signInAround(() => open(`gettobrin://${link}`));
    expect(shown()).toMatchObject([name, params]);
  });

  const link = 'gettobrin://missions';

  test('a link opens after signing in while the market’s settings load', async () => {
    await signInAround(() => dispatch(AppInfoActions.getApplicationInfo(), AppActions.deepLinkRedirect(link)));
    await dispatch(settings);
    expect(shown()[0]).toBe('JOURNEY');
  });

  describe.each([
    ['of the phone', { payload: { ab_uri: link } }],
    ['from the cloud', { payload: { uri: link } }],
    ['of marketing', { url: link, braze_properties: { id: 1 } }],
  ])('in a tapped push %s', (_kind, notification) => {
    const tap = () => dispatch(AppActions.notificationOpenHandler(notification));

    test.each([
      ['signed in', () => start(true).then(tap)],
      ['after signing in', () => signInAround(tap)],
    ])('opens its screen %s', async (_when, happen) => {
      await happen();
      expect(shown()).toMatchObject(['JOURNEY', { activeTab: 1 }]);
    });
  });
});

describe('a link that launches the app', () => {
  beforeEach(() => holdToken(undefined));

  test.each<[string, Action, string, string, string]>([
    ['opens after the automatic login', TokenActions.setAuthTokenSuccess(), APP, 'settings', 'ProfileSettings'],
    ['leads to the sign-in without one', TokenActions.removeAuthTokenSuccess(), AUTH, 'settings', 'OnboardingCarousal'],
    ['of a friend is kept', TokenActions.removeAuthTokenSuccess(), AUTH, 'referral?code=ABC', 'OnboardingCarousal'],
  ])('%s, however long the start takes', async (_case, login, firstRoute, link, name) => {
    await open(link);
    await pass(60_000);
    await dispatch(login, AppActions.setAppReady());
    await show(firstRoute);
    expect(shown()[0]).toBe(name);
    expect(store.getState().app.deepLinkReferralCode).toBe(link.startsWith('referral') ? 'ABC' : null);
  });

  test('opens although the service is slow to accept the stored token', async () => {
    await open('settings');
    await dispatch(AppActions.setAppReady());
    holdToken('key');
    await show(APP);
    await pass(10_000);
    expect(shown()[0]).toBe('ProfileSettings');
  });

  test('waits for the end of the maintenance that the start has met', async () => {
    await dispatch(AppActions.setIsAppServerDisabled(true), AppActions.setAppReady());
    await show(APP);
    await open('settings');
    await pass(60_000);
    expect(sent('Link/FOLLOW')).toEqual([]);
    await dispatch(AppActions.setIsAppServerDisabled(false), TokenActions.setAuthTokenSuccess());
    expect(shown()[0]).toBe('ProfileSettings');
  });
});

test.each([true, false])('hostile links change nothing and stop nothing (signed in: %s)', async (isSignedIn) => {
  await start(isSignedIn);
  const { deepLinkRedirect: _link, ...app } = store.getState().app;
  const before = { ...store.getState(), app };
  const place = shown();
  for (const link of [
    '',
    'gettobrin://',
    'constructor',
    '__proto__',
    'javascript:alert(1)',
    'https://elsewhere.example/settings',
    'launch?params=%%%',
    'launch?params=bnVsbA==',
    'gift?params=bnVsbA==',
    'gift?params=x',
  ]) {
    await open(link);
  }
  await pass(60_000);
  const { deepLinkRedirect: _last, ...appAfter } = store.getState().app;
  // Every coupon link asks when coupons can be taken again.
  const { [RedeemsActions.getNextPossibleRedeems.type]: _asked, ...phases } = store.getState().phases;
  expect({ ...store.getState(), app: appAfter, redeems: before.redeems, phases }).toEqual(before);
  expect(shown()).toEqual(place);

  await open('settings');
  expect(shown()[0]).toBe(isSignedIn ? 'ProfileSettings' : 'OnboardingCarousal');
});

test.each([
  ['recover-password?code=S3CRET', {}],
  ['verify-email?code=S3CRET', { ab_uri: 'gettobrin://verify-email?code=S3CRET' }],
  [`gift?${packed({ code: 'S3CRET' })}`, {}],
  ['recover-password', { tobrin_type: 'recover-password', code: 'S3CRET' }],
  [`launch?${packed({ tobrin_type: 'gift', code: 'S3CRET' })}`, {}],
  ['launch?code=S3CRET', { tobrin_type: 'recover-password' }],
  ['launch', { link: 'https://links.example/a?tobrin_type=recover-password&code=S3CRET' }],
  ['recover-password/?code=S3CRET', {}],
  ['group?code=S3CRET', {}],
  ['launch', { tobrin_type: 'shoppingList', code: 'S3CRET' }],
  ['https://elsewhere.example/recover-password?code=S3CRET', { link: 'x?l=verify-email%3Fcode%3DS3CRET' }],
])('no code of %s is reported', async (link, params) => {
  await start(false);
  await open(link, { ...params, campaign: 'autumn' });
  const reports = JSON.stringify(report.mock.calls);
  expect(reports).toContain('"campaign":"autumn"');
  expect(reports).not.toContain('S3CRET');
  expect(reports).not.toContain(btoa(JSON.stringify({ code: 'S3CRET' })).slice(0, 12));
});

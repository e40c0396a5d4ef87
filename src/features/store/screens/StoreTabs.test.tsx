import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { Action } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import type { Voucher } from '#/api/records/voucher';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { navigationRef } from '#/core/navigation/navigationService';
import { BALANCE_MAIN, VOUCHER } from '#/core/routes';
import { TokenActions } from '#/core/token/tokenSlice';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { MoneyVouchersActions } from '#/features/coupons/moneyVouchersSlice';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { mutate } from '#/navigation/mutate';
import { simulateBackButton } from '#/platform/backButton/index.web';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { forgetScrollAndTab } from '#/ui/layout/useKeptScroll';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { StoreTabs } from './StoreTabs';

jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }));

const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
const reported = (wanted: AnalyticsEvent) =>
  sendEvent.mock.calls.filter(([event]) => event === wanted).map(([, payload]) => payload);

function market(flags: string[], order: string[] = []) {
  const ORDER = { type: 'reward_page_tab_order', extra: { reward_page_tab_order: order } };
  const accessLevels = { ORDER, ...Object.fromEntries(flags.map((flag) => [`SHOW_${flag}`, { type: 'access' }])) };
  return AppInfoActions.setAppInfo({ accessLevels, params: {} } as never, null);
}

const now = new Date();
const offers = (couponMethod: string, length = 1) => ({
  isChanged: true,
  data: Array.from({ length }, (_, index) => {
    const id = `${couponMethod} ${index}`;
    return { id, title: id, couponMethod, active: true, redeemStartDate: now, redeemEndDate: now } as Voucher;
  }).map((voucher) => ({ ...voucher, accessAndCampaign: [] })),
});

beforeEach(() => forgetScrollAndTab());

const Stack = createStackNavigator();
const Nothing = () => null;

async function open(start: Action[], params?: object) {
  const { record, timesOf } = recordActions();
  const store = makeStore({ middleware: record });
  start.forEach(store.dispatch);
  sendEvent.mockClear();
  renderIn(
    store,
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={BALANCE_MAIN} component={mutate(StoreTabs)} initialParams={params} />
        <Stack.Screen name={VOUCHER} component={Nothing} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => {});
  return {
    state: store.getState,
    dispatch: (action: Action) => act(async () => void store.dispatch(action)),
    times: timesOf,
  };
}

const press = (name: string | RegExp, role = 'button') =>
  act(async () => fireEvent.press(screen.getByRole(role, { name })));
const tabs = () => screen.getAllByRole('tab').map(({ props }) => props.testID);
const activeTab = () => screen.queryByRole('tab', { selected: true })?.props.testID;
const headings = () => screen.queryAllByRole('heading').map(({ props }) => props.children);

const FLAGS = ['VOUCHERS', 'DONATION', 'MONEY_VOUCHERS', 'CHALLENGES'];

test.each([
  [[], [], ['explore']],
  [FLAGS, [], ['explore', 'coupons', 'donate', 'money']],
  [FLAGS, ['money', 'lottery', 'partners', 'explore'], ['money', 'explore', 'coupons', 'donate']],
])('with %j in the order %j the tabs are %j', async (flags, order, expected) => {
  const { state } = await open([market(flags, order)]);
  expect([tabs(), activeTab()]).toEqual([expected, expected[0]]);
  expect(state().household.isProfileRewardsCardShown).toBe(true);
});

test('a tab that the route asks for opens when it appears, and only once', async () => {
  const { dispatch } = await open([market([])], { setActiveTab: 'money' });
  expect(activeTab()).toBe('explore');
  await dispatch(market(FLAGS));
  expect(activeTab()).toBe('money');
  await press('Explore', 'tab');
  expect(reported(ANALYTICS_EVENTS.CLICK_REWARD_TAB_SELECT)).toEqual(
    ['explore', 'money', 'explore'].map((tab) => ({ tab })),
  );
});

test('a tab that the route asks for stays away once the user has pressed another one', async () => {
  const { dispatch } = await open([market(['VOUCHERS'])], { setActiveTab: 'money' });
  await press('Coupons', 'tab');
  await dispatch(market(FLAGS));
  expect(activeTab()).toBe('coupons');
});

test('a tab that the settings ask for opens now or never, and stays until it goes', async () => {
  const { dispatch, state } = await open([market([]), AppSettingsActions.setSelectedRewardTab('money')]);
  await dispatch(market(FLAGS));
  expect(activeTab()).toBe('explore');
  await dispatch(AppSettingsActions.setSelectedRewardTab('money'));
  expect([activeTab(), state().appSettings.selectedRewardTab]).toEqual(['money', null]);
  await dispatch(market(['MONEY_VOUCHERS']));
  expect(activeTab()).toBe('money');
  await dispatch(market([]));
  expect(activeTab()).toBe('explore');
});

const MONEY_MAP = MoneyVouchersActions.getMoneyVouchersValidationSuccess({ data: {} });

test('explore shows the blocks that are named, granted and filled, and asks for nothing else', async () => {
  const { dispatch, times } = await open([
    TokenActions.setAuthTokenSuccess(),
    market(FLAGS, ['explore', 'money', 'cashback', 'lottery', 'partners', 'coupons']),
    VouchersActions.getVouchersSuccess(offers('kupong', 7)),
    MoneyVouchersActions.getMoneyVouchersSuccess(offers('money')),
    ReceiptsActions.getVouchersReceiptsSuccess(offers('receipt')),
  ]);
  const loads = () =>
    [
      MoneyVouchersActions.getMoneyVouchersValidation(),
      RedeemsActions.getNextPossibleRedeems(),
      RedeemsActions.getNextPossibleRedeemsReceipts(),
    ].map(times);

  expect(headings()).toEqual(['Turn Coins into money', 'Save money with coupons']);
  // The row draws its later cards once it knows its width.
  const row = screen.UNSAFE_getAllByType(ScrollView).find(({ props }) => props.getItemLayout)!;
  fireEvent(row, 'layout', { nativeEvent: { layout: { width: 900, height: 200 } } });
  fireEvent(row, 'contentSizeChange', 1755, 200);
  await screen.findByRole('button', { name: 'kupong 4' });
  expect(screen.getAllByRole('button', { name: /^kupong/ })).toHaveLength(5);
  await dispatch(RedeemsActions.getNextPossibleRedeemsSuccess({}));
  await dispatch(RedeemsActions.getNextPossibleRedeemsReceiptsSuccess({}));
  await dispatch(MONEY_MAP);
  expect(loads()).toEqual([1, 1, 0]);

  await press('View all: Money');
  expect([activeTab(), headings()]).toEqual(['money', ['Turn Coins into money']]);
  expect(reported(ANALYTICS_EVENTS.CLICK_VIEW_ALL_EXPLORE_TAB)).toEqual([{ tab: 'money' }]);
  await dispatch(MONEY_MAP);
  await press('Explore', 'tab');
  expect(loads()).toEqual([3, 1, 0]);
});

test('Back leads from a tab to the link that has opened it, and after that out of the store', async () => {
  await open([market(FLAGS, ['explore', 'money']), MoneyVouchersActions.getMoneyVouchersSuccess(offers('money'))]);
  const goBack = () => act(async () => simulateBackButton());
  await press('View all: Money');
  expect([await goBack(), activeTab(), await goBack()]).toEqual([true, 'explore', false]);
  await press('View all: Money');
  await press('Coupons', 'tab');
  expect([await goBack(), activeTab()]).toEqual([false, 'coupons']);
});

const refused = 'This couldn’t be loaded';

test('a block of explore waits for those above it, and one that was refused can be asked for again', async () => {
  const { dispatch, times } = await open([market(FLAGS, ['explore', 'coupons', 'money', 'donate'])]);
  await dispatch(MoneyVouchersActions.getMoneyVouchersSuccess(offers('money')));
  expect(headings()).toEqual(['Save money with coupons']);
  await dispatch(VouchersActions.getVouchersFail('Not now.'));
  expect(headings()).toEqual(['Save money with coupons', 'Turn Coins into money', 'Donate to charity']);
  expect(screen.getAllByText(refused)).toHaveLength(1);

  const before = times(VouchersActions.getVouchersData());
  await press('Try again');
  expect(times(VouchersActions.getVouchersData())).toBe(before + 1);
  await dispatch(VouchersActions.getVouchersSuccess(offers('kupong', 0)));
  expect(headings()).toEqual(['Turn Coins into money', 'Donate to charity']);
});

test('one answer that doesn’t come hides the others for a moment only', async () => {
  jest.useFakeTimers();
  const { dispatch } = await open([market(FLAGS, ['explore', 'coupons', 'money'])]);
  await dispatch(MoneyVouchersActions.getMoneyVouchersSuccess(offers('money')));
  expect(headings()).toEqual(['Save money with coupons']);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(headings()).toEqual(['Save money with coupons', 'Turn Coins into money']);
  jest.useRealTimers();
});

test.each<[string, string, Action, Action, Action, string | RegExp]>([
  [
    'coupons',
    'VOUCHERS',
    VouchersActions.getVouchersFail('Not now.'),
    VouchersActions.getVouchersData(),
    VouchersActions.getVouchersSuccess(offers('kupong', 0)),
    /any available coupons/,
  ],
  [
    'money',
    'MONEY_VOUCHERS',
    MoneyVouchersActions.getMoneyVouchersFail('Not now.'),
    MoneyVouchersActions.getMoneyVouchersData(),
    MoneyVouchersActions.getMoneyVouchersSuccess(offers('money', 0)),
    'No vouchers available',
  ],
  [
    'partners',
    'PARTNERS',
    BrandsActions.getBrandsFail('Not now.'),
    BrandsActions.getBrandsData(),
    BrandsActions.getBrandsSuccess({ data: [], isChanged: true }),
    /^Coming soon/,
  ],
  [
    'donate',
    'DONATION',
    CharitiesActions.getCharitiesFail('Not now.'),
    CharitiesActions.getDonationsData(),
    CharitiesActions.getCharitiesSuccess({ data: [], isChanged: true }),
    /any available charities/,
  ],
  [
    'cashback',
    'CASHBACK',
    ReceiptsActions.getVouchersReceiptsFail('Not now.'),
    ReceiptsActions.getVouchersReceipts(),
    ReceiptsActions.getVouchersReceiptsSuccess(offers('receipt', 0)),
    /any available cashback/i,
  ],
])('the tab "%s" says that there is nothing only after an answer', async (tab, flag, fail, request, empty, nothing) => {
  const { dispatch, times } = await open([market([flag]), RedeemsActions.getRedeemsSuccess(offers('', 0) as never)], {
    setActiveTab: tab,
  });
  expect([screen.queryByText(nothing), screen.queryByText(refused)]).toEqual([null, null]);
  await dispatch(fail);
  expect([screen.queryByText(nothing), screen.queryByText(refused)]).toEqual([null, expect.anything()]);
  const before = times(request);
  await press('Try again');
  expect(times(request)).toBe(before + 1);
  await dispatch(empty);
  expect([screen.queryByText(nothing), screen.queryByText(refused)]).toEqual([expect.anything(), null]);
});

test('explore keeps the brands that it has drawn when an answer brings the same ones', async () => {
  const brands = Array.from({ length: 20 }, (_, index) => ({
    id: `${index}`,
    name: `Brand ${index}`,
    packageTypes: [],
    showOnPartner: true,
  }));
  const answer = (length: number) =>
    BrandsActions.getBrandsSuccess({ data: brands.slice(0, length) as never, isChanged: true });
  const { dispatch } = await open([market(['PARTNERS'], ['explore', 'partners']), answer(20)]);
  const shown = () => screen.getAllByRole('button', { name: /^Brand/ }).map(({ props }) => props.accessibilityLabel);
  const drawn = shown();
  expect(drawn).toHaveLength(8);
  await dispatch(answer(20));
  expect(shown()).toEqual(drawn);
  await dispatch(answer(5));
  expect(shown()).toHaveLength(5);
});

test('a cashback coupon goes into the cart and out again, and opens also when it is sold out', async () => {
  const { state } = await open([
    market(['CASHBACK'], ['explore', 'cashback']),
    ReceiptsActions.getVouchersReceiptsSuccess(offers('receipt', 2)),
    RedeemsActions.getNextPossibleRedeemsReceiptsSuccess({ 'receipt 0': { soldOut: true } }),
  ]);
  await press('Add to list, receipt 1');
  expect(Object.keys(state().receipts.cart)).toEqual(['receipt 1']);
  expect(reported(ANALYTICS_EVENTS.CLICK_ADD_CASHBACK_COUPON)).toMatchObject([{ origin: 'rewards-explore' }]);
  await press('Remove from list, receipt 1');
  expect(state().receipts.cart).toEqual({});

  await press('receipt 0, Sold out');
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: VOUCHER,
    params: { id: 'receipt 0', mode: 'receipt', cartInputEnabled: true, isDisabled: true },
  });
});

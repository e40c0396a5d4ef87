import { NavigationContext } from '@react-navigation/native';
import type { Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Failure } from '#/api/Failure';
import { doOnce } from '#/api/lostAnswers/doOnce';
import { setStage } from '#/api/lostAnswers/stages';
import type { NextPossibleRedeem } from '#/api/records/nextPossibleRedeem';
import type { Redeem } from '#/api/records/redeem';
import type { Voucher } from '#/api/records/voucher';
import { formError, UNCONFIRMED } from '#/api/rest/handleError';
import { AppActions } from '#/core/app/appSlice';
import { dayjs } from '#/core/dates/dayjs';
import * as navigationService from '#/core/navigation/navigationService';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { openAlerts, simulateAlertPress } from '#/platform/alert/index.web';
import { recordedLinks } from '#/platform/linkOpener/index.web';
import { makeStore } from '#test/makeStore';
import { showSheet } from '#test/sheetStage';
import { changedResult, stateAfter } from '#test/stateAfter';
import { MoneyVouchersActions } from '../moneyVouchersSlice';
import { RedeemsActions } from '../redeemsSlice';
import { VouchersActions } from '../vouchersSlice';
import { RedeemedCoupon } from './RedeemedCoupon';
import { VoucherList } from './VoucherList';
import { VyVoucher } from './VyVoucher';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ setOptions() {} }),
  useRoute: () => ({ name: 'Voucher' }),
  useIsFocused: () => mockIsFocused,
}));

let mockIsFocused: boolean;
beforeEach(() => void (mockIsFocused = true));

const inDays = (days: number) => dayjs().add(days, 'day').toDate();

const coupon = (fields?: Partial<Voucher>): Voucher => ({
  id: 'bun',
  order: 0,
  title: 'A bun',
  active: true,
  couponMethod: 'kupong',
  couponId: 1,
  price: { points: 60 },
  stores: [],
  rules: [],
  accessAndCampaign: [],
  redeemStartDate: inDays(-9),
  redeemEndDate: inDays(9),
  createdAt: '',
  updatedAt: '',
  ...fields,
});

type Request = { type: string; resolve?: (result: unknown) => void; reject?: (refusal: unknown) => void };
let requests: Request[];

/** A user with 100 Coins. Requests wait until the test answers them. */
function startStore(voucher: Voucher, entry: NextPossibleRedeem = {}) {
  requests = [];
  const state = stateAfter(
    VouchersActions.getVouchersSuccess(changedResult([voucher])),
    ReceiptsActions.getVouchersReceiptsSuccess(changedResult([voucher])),
    RedeemsActions.getNextPossibleRedeemsSuccess({ bun: entry }),
    RedeemsActions.getNextPossibleRedeemsReceiptsSuccess({ bun: entry }),
    MoneyVouchersActions.getMoneyVouchersSuccess(changedResult([voucher])),
    MoneyVouchersActions.getMoneyVouchersValidationSuccess(changedResult({ bun: entry })),
  );
  const listen: Middleware = () => (next) => (action) => {
    if ((action as Request).resolve) requests.push(action as Request);
    return next(action);
  };
  return makeStore({
    middleware: listen,
    preloadedState: {
      ...state,
      app: { ...state.app, isOnline: true },
      balance: { ...state.balance, balanceId: 1, points: 100 },
    },
  });
}

async function open(voucher: Voucher, entry?: NextPossibleRedeem, mode?: string, isDisabled?: boolean) {
  const store = startStore(voucher, entry);
  const navigation = { isFocused: () => mockIsFocused, addListener: () => () => {} } as never;
  await showSheet(
    <NavigationContext value={navigation}>
      <VyVoucher id="bun" mode={mode} isDisabled={isDisabled} />
    </NavigationContext>,
    store,
  );
  return store;
}

const button = (name: string) => screen.getByRole('button', { name: new RegExp(name) });
const press = (name: string) => act(async () => fireEvent.press(button(name)));
const answer = (index: number, result: unknown) => act(async () => requests[index]!.resolve!(result));
const choose = (text: string) => act(async () => simulateAlertPress(text));
const shown = (pattern: RegExp) =>
  screen.queryAllByText(pattern).map(({ props }) => String(props.children).split(':')[0]);

test.each<[string, NextPossibleRedeem, string[]]>([
  ['today', { date: inDays(0).toISOString() }, []],
  ['tomorrow', { date: inDays(1).toISOString() }, ['Redeemed', 'Available again']],
  ['never again', { date: null }, ['Redeemed']],
  ['sold out', { date: inDays(1).toISOString(), soldOut: true, fewLeft: true }, ['Sold out', 'Few left']],
])('the tags of a coupon that is to be had %s', async (_when, entry, tags) => {
  await open(coupon(), entry);
  expect(shown(/^(Redeemed|Sold out|Few left|Available again)/)).toEqual(tags);
});

test.each([
  ['voucher', 'kupong', 'Activate', RedeemsActions.getNextPossibleRedeemsSuccess({ bun: {} })],
  [
    'moneyVoucher',
    'money',
    'Redeem money',
    MoneyVouchersActions.getMoneyVouchersValidationSuccess(changedResult({ bun: { date: null } })),
  ],
])('a %s can be had when its list says so, whatever its opener has said', async (mode, couponMethod, name, news) => {
  for (const isDisabled of [false, true]) {
    const store = await open(coupon({ couponMethod }), { date: inDays(1).toISOString() }, mode, isDisabled);
    expect(button(name)).toBeDisabled();
    await act(async () => store.dispatch(news));
    expect(button(name)).toBeEnabled();
    screen.unmount();
  }
});

test('two presses ask once and send once', async () => {
  await open(coupon({ showShare: true }));
  // The second one comes before the page has drawn anew.
  await act(async () => ['Activate', 'Activate'].forEach((name) => fireEvent.press(button(name))));
  expect(button('Activate')).toBeBusy();
  await press('Activate');
  await answer(0, true);
  for (const name of ['Activate', 'Print/Share']) await press(name);
  expect(openAlerts).toHaveLength(1);
  await choose('ACTIVATE');
  expect(button('Activate')).toBeBusy();
  await press('Print/Share');
  expect(requests.map(({ type }) => type)).toEqual([
    VouchersActions.validateVoucher.type,
    RedeemsActions.redeemVoucher.type,
  ]);
});

test.each([
  ['Activate', 'ACTIVATE', 'reject', 'Sold out', { message: 'Sold out' }],
  ['Activate', 'ACTIVATE', 'resolve', { id: 'mine' }, { link: 'redeemed-coupon?id=mine' }],
  ['Print/Share', 'Share voucher', 'resolve', { url: 'abc' }, { link: 'coupon?id=bun' }],
] as const)('who has left after "%s" is told by a notice (%#)', async (name, yes, end, outcome, notice) => {
  const store = await open(coupon({ showShare: true }));
  await press(name);
  await answer(0, true);
  await choose(yes);
  mockIsFocused = false;
  await act(async () => requests[1]![end]!(outcome));
  expect(store.getState().appNotification.notifications).toMatchObject([notice]);
  expect(screen.queryByText('Sold out')).toBeNull();
});

test('a coupon whose answer got lost is asked for again, and not judged as a second one', async () => {
  const store = await open(coupon());
  await press('Activate');
  await answer(0, true);
  await choose('ACTIVATE');
  setStage('lost', 'doubted');
  await act(async () => requests[1]!.reject!(formError({ errorCode: UNCONFIRMED, key: 'lost' })));
  await act(async () => store.dispatch(RedeemsActions.getNextPossibleRedeemsSuccess({ bun: { date: null } })));
  await act(async () => fireEvent.press(screen.getByText('Activate voucher', { includeHiddenElements: true })));
  await choose('ACTIVATE');
  expect(requests[2]!.type).toBe(RedeemsActions.redeemVoucher.type);
});

test('a "yes" to a question whose page has been left buys nothing, and says so', async () => {
  const store = await open(coupon());
  await press('Activate');
  await answer(0, true);
  mockIsFocused = false;
  await choose('ACTIVATE');
  expect(requests).toHaveLength(1);
  const notice = { title: 'A bun', message: expect.stringContaining('could not be completed') };
  expect(store.getState().appNotification.notifications).toMatchObject([notice]);
});

test('a shared link that is yet to be saved is shown; without an answer nothing is asked', async () => {
  const store = await open(coupon({ showShare: true, couponId: undefined }));
  expect(screen.queryByText('Activate voucher')).toBeNull();
  await press('Print/Share');
  await answer(0, null);
  expect(openAlerts).toEqual([]);

  act(() => void store.dispatch(VouchersActions.keepSharedUrl('bun', 'https://shop.example/abc')));
  await press('Open in browser');
  expect(recordedLinks.at(-1)?.[1]).toBe('https://shop.example/abc');
});

test('a failure without words of its own still says something, but not of a lack of network', async () => {
  const store = await open(coupon({ showShare: true }));
  await act(async () => store.dispatch(AppActions.setIsOffline()));
  expect(button('Activate')).toBeDisabled();
  await press('Print/Share');
  await act(async () => requests[0]!.reject!(formError({ isOffline: true })));
  expect(screen.queryByText(/Something went wrong/)).toBeNull();
  await act(async () => store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' })));
  expect(screen.queryByText(/Something went wrong/)).toBeNull();
  await press('Print/Share');
  await act(async () => requests[1]!.reject!(new Error('socket hang up')));
  expect(screen.getByText(/Something went wrong/)).toBeTruthy();
});

test.each<[string, number, NextPossibleRedeem, boolean]>([
  ['for all the Coins', 100, { redeemsLeft: 1 }, true],
  ['for one more', 101, { redeemsLeft: 1 }, false],
  ['of which nothing is known', 1, {}, false],
  ['that has been had', 1, { redeemsLeft: 1, date: null }, false],
])('cashback %s', async (_which, points, entry, canBeAdded) => {
  const store = await open(coupon({ price: { points } }), entry, 'receipt');
  expect(screen.queryAllByText(/^You need 1p to redeem/)).toHaveLength(points > 100 ? 1 : 0);
  await press('Add to list');
  expect('bun' in store.getState().receipts.cart).toBe(canBeAdded);
});

test('Coins that are planned for another cashback are not missing, but are too few for both', async () => {
  const [wanted, planned] = [coupon({ price: { points: 90 } }), coupon({ id: 'planned', price: { points: 20 } })];
  const store = startStore(wanted, { redeemsLeft: 1 });
  store.dispatch(ReceiptsActions.getVouchersReceiptsSuccess(changedResult([wanted, planned])));
  store.dispatch(ReceiptsActions.cartSetAmount(planned, 1));
  await showSheet(<VyVoucher id="bun" mode="receipt" />, store);
  expect(screen.queryByText(/^You need/)).toBeNull();
  expect(screen.getByText('Not enough Coins to redeem all')).toBeOnTheScreen();
  expect(button('Add to list')).toBeDisabled();
});

test('a double tap puts a cashback on the list and leaves it there', async () => {
  const store = await open(coupon(), { redeemsLeft: 1 }, 'receipt');
  const tap = (name: RegExp) =>
    act(async () => fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { pageX: 9, pageY: 9 } }));
  // The button has been there for a while, and the second tap comes at once, however busy the machine is.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
  await tap(/Add to list/);
  await tap(/Remove from list/);
  clock.mockRestore();
  expect(Object.keys(store.getState().receipts.cart)).toEqual(['bun']);
});

test('a coupon that has ended leaves the cart with its next change', async () => {
  const store = startStore(coupon(), { redeemsLeft: 1 });
  const inCart = () => Object.keys(store.getState().receipts.cart);
  await showSheet(<VyVoucher id="bun" mode="receipt" />, store);
  act(() => void store.dispatch(ReceiptsActions.cartSetAmount(coupon({ id: 'ended', price: {} }), 1)));
  expect(inCart()).toEqual([]);
  await press('Add to list');
  expect(inCart()).toEqual(['bun']);
  await press('Remove from list');
  expect(inCart()).toEqual([]);
});

test('a brand’s coupons that nobody handed over are fetched, and missing only when an answer says so', async () => {
  const store = makeStore();
  await showSheet(<VoucherList brandId="baker" />, store);
  const none = () => screen.queryByText('No vouchers found :(');
  expect(none()).toBeNull();
  act(() => void store.dispatch(VouchersActions.getVouchersError('refused')));
  expect(none()).toBeNull();
  expect(screen.getByText('This couldn’t be loaded')).toBeTruthy();
  act(() => void store.dispatch(VouchersActions.getVouchersSuccess(changedResult([coupon({ brand_id: 'other' })]))));
  expect(none()).toBeTruthy();
  act(() => void store.dispatch(VouchersActions.getVouchersSuccess(changedResult([coupon({ brand_id: 'baker' })]))));
  expect(none()).toBeNull();
});

test('a coupon that the known list lacks is missing only when the next answer says so', async () => {
  const store = startStore(coupon());
  await showSheet(<VyVoucher id="new" mode="voucher" />, store);
  act(() => void store.dispatch(VouchersActions.getVouchersError('down')));
  expect(screen.queryByText('No vouchers found :(')).toBeNull();
  expect(screen.getByText('This couldn’t be loaded')).toBeTruthy();
  act(() => void store.dispatch(VouchersActions.getVouchersSuccess(changedResult([coupon()]))));
  expect(screen.getByText('No vouchers found :(')).toBeTruthy();
});

const link = { couponButtonTitle: 'To the shop', couponButtonUrl: 'https://shop.example' };

async function showTaken(interleavedCode: string, fields: Partial<Voucher>) {
  const store = startStore(coupon(fields));
  const now = new Date();
  const dates = { redeemDate: now, createdAt: now, updatedAt: now, validFrom: now, validTo: inDays(1) };
  const redeem: Redeem = { id: 'mine', voucherId: 'bun', interleavedCode, ...dates };
  store.dispatch(RedeemsActions.redeemVoucherSuccess({ data: redeem }));
  await showSheet(<RedeemedCoupon id="mine" />, store);
}

test.each<[string, Partial<Voucher>, string | RegExp]>([
  ['1234567890', {}, '12 34 56 78 90'],
  ['ABCDEFGHIJK', {}, 'ABC DEF GHI JK'],
  ['1234567', link, '12 34 56 7'],
  ['1234567', { showSpaceBetweenSymbols: false }, '1234567'],
  ['1234567', { ...link, couponMethod: 'url' }, 'To the shop'],
  ['1', { userLimit: 1, rules: ['Once'] }, `Valid until ${dayjs(inDays(1)).format('YYYY-MM-DD')}`],
])('the code %s of %j shows as "%s"', async (interleavedCode, fields, expected) => {
  await showTaken(interleavedCode, fields);
  expect(screen.getByText(expected)).toBeTruthy();
});

test.each([
  ['shop.example/offer ', ['open', 'https://shop.example/offer/1234567']],
  ['see the newsletter', undefined],
  ['javascript:alert(1)//', undefined],
])('who has paid for a coupon of the shop "%s" gets there, or gets the code', async (couponButtonUrl, opened) => {
  recordedLinks.length = 0;
  await showTaken('1234567', { ...link, couponButtonUrl, couponMethod: 'url' });
  await press('To the shop');
  expect(recordedLinks).toEqual(opened ? [opened] : []);
  expect(Boolean(screen.queryByText('12 34 56 7'))).toBe(!opened);
});

describe('a money voucher that got lost', () => {
  const back = jest.spyOn(navigationService, 'back').mockReturnValue();
  const exchange = () => screen.getByText('Redeem money voucher', { includeHiddenElements: true });
  const send = (failure: Failure) =>
    doOnce({ endpoint: 'redeemVoucher', content: 'bun', once: true }, () => Promise.reject(failure as Error)).catch(
      () => failure,
    );
  const refuse = () => act(() => send({ status: 400, response: { body: { error: 'Sold out' } } } as Failure));
  let key: string;
  beforeEach(async () => {
    key = (await send({})).key!;
    back.mockClear();
    await open(coupon({ couponMethod: 'money' }), {}, 'moneyVoucher');
    await press('Redeem money');
    await answer(0, true);
    await choose('Confirm');
    setStage(key, 'doubted');
    await act(async () => requests[1]!.reject!(formError({ errorCode: UNCONFIRMED, key })));
  });

  test('can be tried again until it is found, which leads back, also once its refusal is closed', async () => {
    await press('Close');
    expect(exchange()).toBeEnabled();
    await act(async () => setStage(key, 'shown'));
    expect(exchange()).toBeDisabled();
    expect(back).toHaveBeenCalledTimes(1);
  });

  test('leads nowhere when it is refused on another page', async () => {
    await refuse();
    expect(exchange()).toBeEnabled();
    expect(back).not.toHaveBeenCalled();
  });

  test('leads nowhere when another try is refused', async () => {
    await act(async () => fireEvent.press(exchange()));
    await choose('Confirm');
    await refuse();
    await act(async () => requests[2]!.reject!('Sold out'));
    expect(screen.getByText('Sold out')).toBeVisible();
    expect(back).not.toHaveBeenCalled();
  });
});

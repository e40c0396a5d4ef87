import { act, screen } from '@testing-library/react-native';
import type { Voucher } from '#/api/records/voucher';
import { dayjs } from '#/core/dates/dayjs';
import { VoucherDetailsCartBlock } from '#/features/coupons/components/details/VoucherDetailsCartBlock';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { makeStore } from '#test/makeStore';
import { showSheet } from '#test/sheetStage';
import { changedResult, stateAfter } from '#test/stateAfter';
import { ReceiptsActions } from '../receiptsSlice';
import { MyCashbackList } from '../screens/MyCashbackList';
import { CouponsCart } from './CouponsCart';

let mockRoute: string;
let mockIsFocused: boolean;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ setOptions() {} }),
  useRoute: () => ({ name: mockRoute }),
  useIsFocused: () => mockIsFocused,
}));
beforeEach(() => void ([mockRoute, mockIsFocused] = ['Voucher', true]));

const coupon = (id: string): Voucher => ({
  id,
  title: `Coupon ${id}`,
  order: 0,
  active: true,
  couponMethod: 'receipt',
  price: { points: 10 },
  stores: [],
  rules: [],
  accessAndCampaign: [],
  redeemStartDate: new Date(0),
  redeemEndDate: dayjs().add(9, 'day').toDate(),
  createdAt: '',
  updatedAt: '',
});
const [a, b, c] = [coupon('a'), coupon('b'), coupon('c')];

const page = () => (
  <>
    <VoucherDetailsCartBlock data={a} cartInputEnabled />
    <CouponsCart />
  </>
);

/** With a cart that costs 40 Coins. */
async function open(points = 40, content = page(), balanceId = 1) {
  const state = stateAfter(
    ReceiptsActions.getVouchersReceiptsSuccess(changedResult([a, b, c])),
    ...[a, b, c].map((one) => ReceiptsActions.cartSetAmount(one, one === b ? 2 : 1)),
  );
  const preloadedState = { ...state, balance: { ...state.balance, balanceId, points } };
  const store = makeStore({ preloadedState });
  const update = await showSheet(content, store);
  const cart = () => Object.entries(store.getState().receipts.cart).map(([id, { amount }]) => id + amount);
  return { store, update, cart };
}

test('two coupon pages at once keep one cart', async () => {
  const pages = [a, b].map((data) => <VoucherDetailsCartBlock key={data.id} data={data} cartInputEnabled />);
  const { store, cart } = await open(40, <>{pages}</>);
  act(() => void store.dispatch(ReceiptsActions.cartRemoveItem(c)));
  expect(cart()).toEqual(['a1', 'b2']);
});

test('a coupon that has a number for its id stays in the cart when its list comes again', async () => {
  const { store, cart } = await open();
  const numbered = coupon(17 as unknown as string);
  const list = () =>
    act(() => void store.dispatch(ReceiptsActions.getVouchersReceiptsSuccess(changedResult([numbered]))));
  list();
  act(() => void store.dispatch(ReceiptsActions.cartSetAmount(numbered, 1)));
  list();
  expect(cart()).toEqual(['171']);
});

test('an ended coupon leaves in silence, a sold-out one is shown, and a screen behind waits its turn', async () => {
  const { store, update, cart } = await open();
  expect(screen.getByText('4 Cashback')).toBeTruthy();
  act(() => void store.dispatch(ReceiptsActions.getVouchersReceiptsSuccess(changedResult([a, b]))));
  expect(cart()).toEqual(['a1', 'b2']);
  expect(screen.queryByText('Cashback(s) sold out or expired')).toBeNull();

  mockIsFocused = false;
  act(() => void store.dispatch(RedeemsActions.getNextPossibleRedeemsReceiptsSuccess({ b: { soldOut: true } })));
  expect(cart()).toEqual(['a1', 'b2']);
  mockIsFocused = true;
  await update(<>{page()}</>);
  expect(cart()).toEqual(['a1', 'b1']);
  expect(screen.getByText('Coupon b')).toBeTruthy();
});

test('the sheet stays through further lists, and gains what they take out', async () => {
  const { store } = await open();
  const soldOut = (entries: Record<string, { soldOut: true }>) =>
    act(() => void store.dispatch(RedeemsActions.getNextPossibleRedeemsReceiptsSuccess(entries)));
  soldOut({ a: { soldOut: true } });
  act(() => void store.dispatch(ReceiptsActions.getVouchersReceiptsSuccess(changedResult([a, b, c]))));
  soldOut({ a: { soldOut: true }, c: { soldOut: true } });
  expect(screen.getAllByText(/^Coupon [abc]$/).map(({ children }) => children[0])).toEqual(['Coupon a', 'Coupon c']);
});

test.each([
  ['MY_CASHBACK_LIST', 40, true],
  ['MY_CASHBACK_LIST', 39, false],
  ['MY_CASHBACK_LIST', undefined, true],
  ['BalanceMain', 39, true],
])('on %s with %p Coins the way on is open: %p', async (route, points, isOpen) => {
  mockRoute = route;
  await open(points ?? 0, page(), points === undefined ? 0 : 1);
  expect(screen.getByRole('button', { name: 'Add receipt and redeem', disabled: !isOpen })).toBeTruthy();
});

test('the list of an emptied cart leads back to the offers', async () => {
  mockRoute = 'MY_CASHBACK_LIST';
  const { store } = await open(40, <MyCashbackList />);
  expect(screen.queryByRole('button', { name: 'Continue to cashback' })).toBeNull();
  act(() => [a, b, b, c].forEach((one) => store.dispatch(ReceiptsActions.cartRemoveItem(one))));
  expect(screen.getByRole('button', { name: 'Continue to cashback' })).toBeTruthy();
});

import { act, fireEvent, screen } from '@testing-library/react-native';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { useFetchedCashbacks } from '#/features/coupons/useCouponLists';
import { demoUser } from '#sandbox/seed/users';
import { changeTimeouts } from '#test/changeTimeouts';
import { showSheet, untilAtRest } from '#test/sheetStage';
import { startWholeApp, type WholeApp } from '#test/wholeApp';
import { CouponsCart } from '../components/CouponsCart';
import { ReceiptsActions } from '../receiptsSlice';
import { ReceiptPreview } from './ReceiptPreview';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({ name: 'BalanceMain' }),
}));

jest.mock('../components/ReceiptFile', () => ({ ReceiptFile: () => null }));

const [BREAD, JUICE] = ['cashback-crispbread', 'cashback-juice'];
const PHOTO = { uri: 'file:///receipt.jpg', base64: '' };

function Page() {
  useFetchedCashbacks();
  return <ReceiptPreview img={PHOTO} />;
}

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await untilAtRest();
}

let app: WholeApp;

/** With two coupons in the cart. */
beforeEach(async () => {
  app = await startWholeApp();
  const { store, signIn, untilSettled } = app;
  signIn(demoUser);
  await showSheet(<Page />, store);
  await act(untilSettled);
  const offers = store.getState().receipts.data.filter(({ id }) => [BREAD, JUICE].includes(id));
  act(() => offers.forEach((offer) => store.dispatch(ReceiptsActions.cartSetAmount(offer, 1))));
});
afterEach(async () => {
  app.signOut();
  await app.sandbox.stop();
});

const juice = () => app.sandbox.state.coupons.find(({ id }) => id === JUICE)!;

test('a cashback that sells out while the receipt is photographed is named once, and the other one is paid', async () => {
  juice().stock = 0;
  await press('Continue');
  await screen.findByText('Half of your orange juice is on us');
  await press('Close');
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  await press('Continue');
  await act(app.untilSettled);
  const own = app.sandbox.state.receipts.filter(({ owner }) => owner === demoUser.id);
  expect(own.map(({ claims }) => claims.map(({ couponId }) => couponId))).toEqual([[BREAD]]);
});

test('a cashback that ends while the receipt is photographed is named, and can’t be added again', async () => {
  juice().end = new Date(0).toISOString();
  await press('Continue');
  await screen.findByText('Half of your orange juice is on us');
  expect(screen.queryByRole('button', { name: /^Add to list/ })).toBeNull();
});

test('a receipt whose answer got lost doesn’t tell its cashback as sold out, and can be sent again', async () => {
  const { steer } = app.sandbox;
  steer.disturb({ on: 'POST /vouchers/receipts/redeem', times: 1, drop: true, afterwards: true });
  steer.disturb({ on: 'GET /vouchers/receipts/redeem', status: 400 });
  await press('Continue');
  await screen.findByText(/may have gone through/);
  await act(app.untilSettled);
  expect(screen.queryByText('Half of your orange juice is on us')).toBeNull();
  steer.endDisturbances();
  await press('Close');
  await press('Continue');
  await act(app.untilSettled);
  expect(app.store.getState().receipts.cart).toEqual({});
  expect(app.sandbox.state.receipts.filter(({ owner }) => owner === demoUser.id)).toHaveLength(1);
});

test.each([
  ['is on its way', { delay: 2000 }],
  ['may have arrived', { drop: true }],
])('who looks at the offers while a receipt %s doesn’t read that its cashback is sold out', async (_, how) => {
  const { steer } = app.sandbox;
  const restoreTimeouts = changeTimeouts((ms) => (ms === 3000 ? 10 : ms)); // the offers wait so long for an upload
  steer.disturb({ on: 'POST /vouchers/receipts/redeem', times: 1, afterwards: true, ...how });
  steer.disturb({ on: 'GET /vouchers/receipts/redeem', status: 400 });
  await press('Continue');
  await showSheet(<CouponsCart />, app.store);
  act(() => void app.store.dispatch(RedeemsActions.getNextPossibleRedeemsReceipts()));
  await untilAtRest();
  restoreTimeouts();
  expect(app.store.getState().redeems.nextPossibleRedeemsReceipts[JUICE]?.redeemsLeft).toBe(0);
  expect(screen.queryByText('Half of your orange juice is on us')).toBeNull();
  expect(screen.getByText('2 Cashback')).toBeTruthy();
  await act(app.untilSettled);
});

test('a cashback that sells out after its lost receipt was looked for in vain is named', async () => {
  const restoreTimeouts = changeTimeouts((ms) => (ms === 2000 ? 10 : ms)); // the app waits so long before it looks
  app.sandbox.steer.disturb({ on: 'POST /vouchers/receipts/redeem', times: 1, drop: true });
  await press('Continue');
  await screen.findByText(/may have gone through/);
  await act(app.untilSettled);
  restoreTimeouts();
  juice().stock = 0;
  act(() => void app.store.dispatch(RedeemsActions.getNextPossibleRedeemsReceipts()));
  await screen.findByText('Half of your orange juice is on us');
});

test('another photo waits while a receipt is on its way, also when a change to an older one has ended', async () => {
  const answer = app.sandbox.hold({ on: 'POST /vouchers/receipts/redeem' });
  await press('Continue');
  await showSheet(<Page />, app.store);
  act(() => void app.store.dispatch(ReceiptsActions.deleteVouchersReceiptSuccess()));
  expect(screen.getByRole('button', { name: 'Continue' })).toBeBusy();
  answer();
  await act(app.untilSettled);
});

test('another photo of a receipt that was taken meanwhile says why it can’t be sent', async () => {
  act(() => void app.store.dispatch(ReceiptsActions.createReceiptSuccess([BREAD, JUICE])));
  expect(screen.getByRole('button', { name: 'No cashback chosen' })).toBeDisabled();
});

test('a slow second press on the shutter doesn’t send the photo unseen', async () => {
  const own = () => app.sandbox.state.receipts.filter(({ owner }) => owner === demoUser.id).length;
  const before = own();
  const pressThere = (name: string) =>
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { pageX: 180, pageY: 440 } });
  const start = Date.now() + 1000; // the button has been there for a while
  const clock = jest.spyOn(Date, 'now').mockReturnValue(start);
  pressThere('Change receipt');
  await showSheet(<Page />, app.store); // with the new photo
  clock.mockReturnValue(start + 700);
  pressThere('Continue');
  clock.mockRestore();
  await untilAtRest();
  await act(app.untilSettled);
  expect(own()).toBe(before);
});

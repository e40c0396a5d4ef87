import { readFileSync } from 'node:fs';
import type { Action } from '@reduxjs/toolkit';
import { waitFor } from '@testing-library/react-native';
import { isInDoubt, setStage, unsettledRequests } from '#/api/lostAnswers/stages';
import { forgetUnsettled } from '#/api/lostAnswers/stored';
import { takeCutOff } from '#/api/lostAnswers/outcome/tell';
import { readRefusal } from '#/api/rest/readRefusal';
import { accessToken } from '#/api/token/accessToken';
import { tokenWatchers } from '#/api/token/tokenWorkflows';
import { refetchWatchers } from '#/app/start/refetch';
import { AppActions } from '#/core/app/appSlice';
import { sleep } from '#/core/time/sleep';
import { UserActions } from '#/core/user/userSlice';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { infiniteScrollWatchers } from '#/features/feeds/feedWorkflows';
import { imageTools } from '#/platform/imageTools';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { issueToken } from '#sandbox/auth';
import { balanceOf } from '#sandbox/ledger';
import { demoUser } from '#sandbox/seed/users';
import { changeTimeouts } from '#test/changeTimeouts';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { loadReceipts, PENDING_FEED, selectReceiptsOf, USED_FEED } from './receiptFeeds';
import { ReceiptsActions, type NewReceipt } from './receiptsSlice';
import { receiptWatchers } from './receiptsWorkflows';

const [BREAD, JUICE] = ['cashback-crispbread', 'cashback-juice'];
const NOT_SENT = 'Error while sending data';
const bytesOf = (uri: string) => readFileSync(`sandbox/pictures/receipt${uri.slice(-4)}`);
const fileAt = (uri: string) => ({ uri, base64: bytesOf(uri).toString('base64') });
const photo = fileAt('file:///cache/my%20kvittå.png');
const pdf = { ...fileAt('file:///cache/shop.pdf'), isPdf: true };

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;
let forms: FormData[];
/** The service gets the last receipt once more, as an HTTP client may send it. */
let sendLate: () => Promise<unknown>;

const { fetch } = globalThis;
globalThis.fetch = async (address, options) => {
  if (!(options?.body instanceof FormData)) return fetch(address, options);
  forms.push(options.body);
  sendLate = () => fetch(address, options);
  const answer = await fetch(address, options);
  // The photos have a host of their own, which needn't tell its time.
  const { serverDateTime: _time, ...told } = await answer.json();
  return new Response(JSON.stringify(told), answer);
};
jest.spyOn(imageTools, 'toBase64').mockImplementation(async (uri) => bytesOf(uri).toString('base64'));
jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);

function startApp() {
  const watchers = [receiptWatchers, infiniteScrollWatchers, tokenWatchers, refetchWatchers].flatMap((list) => list());
  return makeStore({ watchers });
}

const state = () => app.getState();
const feed = (key: typeof PENDING_FEED | typeof USED_FEED) => selectReceiptsOf(key)(state());
const balance = () => balanceOf(sandbox.state, demoUser);
const stored = () => sandbox.state.receipts.at(-1)!;

async function run(...actions: Action[]) {
  actions.forEach((action) => app.dispatch(action));
  const flags = () => [state().receipts.inProgress, state().infiniteScroll.inProgress[PENDING_FEED]];
  await waitFor(() => expect(flags()).toEqual([false, false]), { timeout: 10_000 });
}

/** What the user is told, and which attempt the next one is. */
async function send(receipt?: Partial<NewReceipt>) {
  const request = { couponsIds: [BREAD], photo, ...receipt };
  const told = await new Promise<string>((tell) => {
    const refuse = (refusal: unknown) => {
      const { title, message } = readRefusal(refusal);
      tell(title ?? message);
    };
    app.dispatch<Action>(ReceiptsActions.createReceipt(request, () => tell('taken'), refuse));
  });
  return [told, state().redeems.userRedeemMLTries];
}

afterEach(() => app.dispatch(UserActions.logout()));
beforeEach(() => {
  forgetUnsettled();
  [forms, app] = [[], startApp()];
  accessToken.value = issueToken(sandbox.state, demoUser);
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
});

test.each([
  [photo, { name: 'receipt_my%20kvitt.png', type: 'image/jpeg' }],
  [pdf, { name: 'receipt_shop.pdf', type: 'application/pdf' }],
])('the service gets the parts in their order, and the bytes of %p', async (file, part) => {
  const before = balance();
  await send({ photo: file, couponsIds: [BREAD, BREAD], comment: 'Thanks' });
  const parts = Object.fromEntries(forms[0] as unknown as Iterable<[string, unknown]>);
  expect(Object.keys(parts)).toEqual(['img', 'deviceUID', 'comment', 'vouchers', 'user_ml_tries']);
  expect(parts).toMatchObject({ img: part, vouchers: `["${BREAD}","${BREAD}"]`, user_ml_tries: '1' });
  const kept = sandbox.state.pictures.get(stored().photos[0]!.source.replace('/pictures/', ''))!;
  expect(kept.bytes.equals(bytesOf(file.uri))).toBe(true);
  expect(balance()).toMatchObject({ points: before.points - 40, cash: before.cash, pending_cash: 16 });
});

test('two refusals are explained, the third is final, silence does not count, and a success starts again', async () => {
  const explained = 'We can’t read your receipt';
  sandbox.steer.setReceiptReader({ mode: 'Can’t read' });
  expect(await send()).toEqual([explained, 2]);
  sandbox.steer.disturb({ times: 1, drop: true });
  expect(await send()).toEqual([expect.stringContaining('may have gone through'), 2]);
  expect(await send()).toEqual([explained, 3]);
  expect(await send()).toEqual(['The receipt could not be read', 4]);
  sandbox.steer.setReceiptReader({ mode: 'Reads' });
  expect(await send()).toEqual(['taken', 1]);
});

test('a refusal without words, or with a bare code, gets some, and so does a file that can’t be read', async () => {
  const code = 'receipt_unreadable';
  sandbox.steer.disturb({ on: 'POST /vouchers/receipts/redeem', times: 1, status: 400, errorCode: code, error: code });
  expect(await send()).toEqual([NOT_SENT, 2]);
  sandbox.steer.setReceiptReader({ mode: 'Says nothing' });
  expect(await send()).toEqual([NOT_SENT, 3]);
  jest.spyOn(imageTools, 'toBase64').mockRejectedValueOnce(new Error('There is no such file'));
  expect(await send()).toEqual([NOT_SENT, 3]);
});

test('a receipt is sent once, however often it is asked for', async () => {
  const action = ReceiptsActions.createReceipt({ couponsIds: [BREAD], photo });
  await run(action, action);
  expect(forms).toHaveLength(1);
});

const on = 'POST /vouchers/receipts/redeem';
const unconfirmed = expect.stringContaining('may have gone through');

test.each([
  ['was found there', { times: 1, drop: true, afterwards: true }],
  ['was told', { times: 1 }],
])(
  'a receipt whose answer got lost is taken when it is under review, and not when only one that %s is',
  async (_, how) => {
    const before = balance();
    app.dispatch(RedeemsActions.setUserRedeemMLTries(2));
    sandbox.steer.disturb({ on, ...how });
    expect(await send()).toEqual(['taken', 1]);
    sandbox.steer.disturb({ on, times: 1, drop: true });
    expect(await send()).toEqual([unconfirmed, 1]);
    expect(await send()).toEqual(['taken', 1]);
    expect(balance().points).toBe(before.points - 40);
  },
);

const LIST = 'GET /vouchers/receipts/redeem';

/** Sends a receipt that nobody can look for. */
async function lose(arrives: boolean, receipt?: Partial<NewReceipt>) {
  jest.mocked(imageTools.toBase64).mockImplementationOnce(async (uri) => {
    sandbox.steer.disturb({ on: LIST, status: 400 });
    return bytesOf(uri).toString('base64');
  });
  sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: arrives });
  expect(await send(receipt)).toEqual([unconfirmed, 1]);
}

test('a new photo of a receipt that may have arrived goes out only if that has not, and the next one is another receipt', async () => {
  const before = balance();
  await lose(true);
  const { key } = unsettledRequests('createReceipt')[0]!;
  setStage(key, 'shown');
  expect(await send({ photo: pdf })).toEqual([unconfirmed, 1]);
  expect(isInDoubt(key)).toBe(true);
  sandbox.steer.endDisturbances();
  expect(await send({ photo: pdf })).toEqual(['taken', 1]);
  expect([forms.length, balance().points]).toEqual([1, before.points - 20]);
  expect(await send({ photo: pdf })).toEqual(['taken', 1]);
  expect([forms.length, balance().points]).toEqual([2, before.points - 40]);
});

test('a lost receipt that the service may still be at work on keeps another photo waiting, and leaves the cart later', async () => {
  const restoreTimeouts = changeTimeouts((ms) => (ms === 10_000 ? 100 : ms));
  const before = balance();
  app.dispatch(ReceiptsActions.cartSetAmount({ id: BREAD } as never, 1));
  sandbox.steer.disturb({ on, times: 3, status: 504 });
  expect(await send()).toEqual([unconfirmed, 1]);
  expect(await send({ photo: pdf })).toEqual([unconfirmed, 1]);
  expect(await send({ couponsIds: [BREAD, JUICE], photo: pdf })).toEqual([unconfirmed, 1]);
  expect(forms).toHaveLength(1);
  expect(await send()).toEqual([unconfirmed, 1]);
  // The phone copies what is chosen to a new place each time.
  expect(await send({ photo: fileAt('file:///cache/again.png') })).toEqual([unconfirmed, 1]);
  expect(forms).toHaveLength(3);
  restoreTimeouts();
  await sleep(2500); // it has been looked for in vain
  await sendLate();
  app.dispatch(ReceiptsActions.getVouchersReceipts());
  await waitFor(() => expect(state().receipts.cart).toEqual({}), { timeout: 4000 });
  expect(balance().points).toBe(before.points - 20);
});

test('coupons of a lost receipt that has arrived aren’t paid for again beside others', async () => {
  const before = balance();
  for (const id of [BREAD, JUICE]) app.dispatch(ReceiptsActions.cartSetAmount({ id } as never, 1));
  await lose(true);
  sandbox.steer.endDisturbances();
  expect(await send({ couponsIds: [BREAD, JUICE], photo: pdf })).toEqual([unconfirmed, 1]);
  await waitFor(() => expect(Object.keys(state().receipts.cart)).toEqual([JUICE]), { timeout: 4000 });
  expect(balance().points).toBe(before.points - 20);
  expect(await send({ couponsIds: [JUICE], photo: pdf })).toEqual(['taken', 1]);
});

test('nobody reads what the service has against a key', async () => {
  await lose(false);
  sandbox.steer.endDisturbances();
  sandbox.steer.disturb({ on, times: 1, status: 422, error: 'This key is another request’s' });
  expect(await send()).toEqual([unconfirmed, 1]);
});

test('one coupon that cannot be had refuses the whole receipt, which then costs nothing', async () => {
  const before = balance();
  expect(await send({ couponsIds: [BREAD, 'cashback-crisps'] })).toEqual(['Sold out', 2]);
  expect(balance()).toEqual(before);
});

test('a refused photo is replaced; without its refused coupon the receipt is used, and those Coins return', async () => {
  const before = balance();
  await run(loadReceipts(PENDING_FEED), loadReceipts(USED_FEED));
  await send({ couponsIds: [BREAD, BREAD, BREAD] });
  const { id: receiptId, claims } = stored();
  sandbox.steer.reviewReceipt({ id: receiptId, photoFault: 'receipt_cannot_read' });
  await run(ReceiptsActions.updateReceiptImage({ receiptId, photo: pdf }));
  expect(feed(PENDING_FEED)).toMatchObject([{ data: { status: { status: 'PENDING' }, images: [{}, {}] } }]);

  sandbox.steer.reviewReceipt({ id: receiptId, refusedClaim: claims[1]!.id });
  await run(loadReceipts(PENDING_FEED));
  await run(ReceiptsActions.deleteVouchersReceipt({ receiptId, vouchers: [claims[1]!.redeemId] }));
  expect(feed(PENDING_FEED)).toEqual([]);
  expect(feed(USED_FEED)).toMatchObject([{ data: { status: { status: 'APPROVED' }, vouchers: [{}, {}] } }]);
  expect(balance()).toMatchObject({ points: before.points - 40, cash: before.cash + 16, pending_cash: 0 });
});

test('a refused removal tells its caller; a deletion undoes the receipt', async () => {
  const before = balance();
  await send();
  const receiptId = stored().id;
  await run(loadReceipts(PENDING_FEED));
  const removal = new Promise((...ends) =>
    app.dispatch<Action>(ReceiptsActions.deleteVouchersReceipt({ receiptId, vouchers: ['unknown'] }, ...ends)),
  );
  expect(await removal.catch(readRefusal)).toMatchObject({ message: expect.stringMatching(/./) });
  expect(feed(PENDING_FEED)).toHaveLength(1);

  await new Promise((...ends) => app.dispatch<Action>(ReceiptsActions.deleteReceipt({ receiptId }, ...ends)));
  expect(feed(PENDING_FEED)).toEqual([]);
  expect(balance()).toEqual(before);
});

const ONE = [BREAD];
const TWO = [BREAD, BREAD];

test.each<[string, receipts: [string[], arrives: boolean][], told: number, others?: number]>([
  ['the one that has arrived', [[ONE, true]], 1],
  [
    'both that have',
    [
      [ONE, true],
      [TWO, true],
    ],
    2,
  ],
  [
    'the one that has, beside one that has not',
    [
      [ONE, false],
      [ONE, true],
    ],
    1,
  ],
  ['none that has not', [[ONE, false]], 0],
  ['none that has not, when two others have been sent since', [[ONE, false]], 0, 2],
])('whose app is ended while receipts are on their way hears of %s', async (_, receipts, told, others = 0) => {
  const restoreTimeouts = changeTimeouts((ms) => (ms === 2000 ? 10 : ms));
  const before = balance().points;
  for (const [index, [couponsIds, arrives]] of receipts.entries()) {
    await lose(arrives, { couponsIds, photo: [photo, pdf][index] });
    sandbox.steer.endDisturbances();
  }
  const arrived = receipts.flatMap(([couponsIds, arrives]) => (arrives ? couponsIds : []));
  if (arrived.length) sandbox.steer.reviewReceipt({ id: stored().id });

  app.dispatch(UserActions.logout()); // the next run has a session of its own too
  accessToken.value = issueToken(sandbox.state, demoUser);
  for (let sent = 0; sent < others; sent++) expect(await send({ photo: pdf })).toEqual(['taken', 1]);
  app.dispatch(ReceiptsActions.cartSetAmount({ id: BREAD } as never, 4));
  await takeCutOff();
  sandbox.steer.disturb({ on: LIST, times: 1, status: 403 }); // the way to the service is bad at the start
  app.dispatch(UserActions.autoLoginSuccess({}));
  await sleep(1600);
  app.dispatch(ReceiptsActions.getVouchersReceipts());
  await sleep(400);
  restoreTimeouts();
  expect(state().appNotification.notifications).toHaveLength(told);
  expect(state().receipts.cart[BREAD]?.amount).toBe(4 - arrived.length);

  // Who hasn't read it yet photographs the same receipt anew.
  if (told) expect(await send({ photo: pdf })).toEqual(['taken', 1]);
  expect(before - balance().points).toBe(20 * (arrived.length + others));
});

test.each([
  ['the network is back', [AppActions.setIsOffline(), AppActions.setIsOnline({ networkType: 'wifi' })]],
  ['the user looks at the history', [loadReceipts(PENDING_FEED)]],
  [
    'another one has been sent since',
    [ReceiptsActions.createReceipt({ couponsIds: [JUICE], photo: pdf }), loadReceipts(PENDING_FEED)],
  ],
])('a receipt in doubt leaves the cart when it is under review and %s', async (_, actions) => {
  const coupon = { id: BREAD } as never;
  app.dispatch(ReceiptsActions.cartSetAmount(coupon, 1));
  sandbox.steer.disturb({ on: 'GET /vouchers/receipts/redeem', status: 400 });
  sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
  expect(await send()).toEqual([unconfirmed, 1]);
  expect(state().receipts.cart).toHaveProperty(BREAD);
  sandbox.steer.endDisturbances();
  for (const action of actions) app.dispatch(action as Action);
  await waitFor(() => expect(state().receipts.cart).toEqual({}), { timeout: 4000 });
});

test.each([
  ['stays beside coupons of the next one', [JUICE], pdf],
  ['goes with the last coupon', [], null],
])('when a receipt in doubt is found, the photo %s', async (_, others, left) => {
  for (const id of [BREAD, ...others]) app.dispatch(ReceiptsActions.cartSetAmount({ id } as never, 1));
  app.dispatch(ReceiptsActions.setSavedPhoto(pdf));
  sandbox.steer.disturb({ on: 'GET /vouchers/receipts/redeem', status: 400 });
  sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
  expect(await send()).toEqual([unconfirmed, 1]);
  sandbox.steer.endDisturbances();
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  await waitFor(() => expect(state().appNotification.notifications).toHaveLength(1), { timeout: 4000 });
  const { cart, savedPhoto } = state().receipts;
  expect([Object.keys(cart), savedPhoto]).toEqual([others, left]);
});

test('a lost receipt is told of also when another one is handed in before it is found', async () => {
  sandbox.steer.disturb({ on: 'GET /vouchers/receipts/redeem', status: 400 });
  sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
  expect(await send()).toEqual([unconfirmed, 1]);
  sandbox.steer.endDisturbances();
  expect(await send({ couponsIds: [JUICE], photo: pdf })).toEqual(['taken', 1]);
  await waitFor(() => expect(state().appNotification.notifications).toHaveLength(1), { timeout: 4000 });
});

test('a lost receipt that arrives after another one was found is told of, too', async () => {
  for (const id of [BREAD, JUICE]) app.dispatch(ReceiptsActions.cartSetAmount({ id } as never, 1));
  await lose(true);
  const restoreTimeouts = changeTimeouts((ms) => (ms === 10_000 ? 100 : ms));
  sandbox.steer.disturb({ on, times: 1, status: 504 });
  expect(await send({ couponsIds: [JUICE], photo: pdf })).toEqual([unconfirmed, 1]);
  restoreTimeouts();
  sandbox.steer.endDisturbances();
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  await waitFor(() => expect(Object.keys(state().receipts.cart)).toEqual([JUICE]), { timeout: 4000 });
  await sendLate();
  await sleep(2500); // it has been looked for in vain
  app.dispatch(ReceiptsActions.getVouchersReceipts());
  await waitFor(() => expect(state().receipts.cart).toEqual({}), { timeout: 4000 });
  expect(state().appNotification.notifications).toHaveLength(2);
});

import { combineReducers, configureStore, Tuple, type Action } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { forgetUnsettled, hasLost } from '#/api/rest/doOnce';
import { readRefusal } from '#/api/rest/readRefusal';
import { selectShowMaintenancePopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { LOCAL_SERVER } from '#/core/config/settings';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { promisifyAction } from '#/core/store/promisifyAction';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { runWatchers } from '#/core/workflow/runWatchers';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { TrophiesActions } from '#/features/challenges/trophiesSlice';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import type { TransactionData } from '#/features/payments/TransactionData';
import { TransactionActions } from '#/features/payments/transactionSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { StationActions } from '#/features/stations/stationSlice';
import { simulateLocation } from '#/platform/location/index.web';
import { simulatePermission } from '#/platform/permissions/index.web';
import { deviceInfo } from '#/services/deviceInfo';
import { issueToken } from '#sandbox/auth';
import type { Disturbance } from '#sandbox/disturbances';
import { balanceIdOf, balanceOf, enter, newEntry } from '#sandbox/ledger';
import { charities } from '#sandbox/seed/charities';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { reducers } from './reducers';
import { watchers } from './watchers';

/** Whatever goes wrong on the way, the ledger, the balance in the app and the words for the user agree. */

jest.mock('#/core/money/transactionToken', () => ({
  ...jest.requireActual('#/core/money/transactionToken'),
  getSigningKey: () => mockKey(),
}));
const mockKey = () => sandbox.signingKey;
jest.mock('#/platform/imageTools', () => ({ imageTools: { toBase64: async () => mockPhoto } }));
const mockPhoto = '/9j/4AAQSkZJRg==';

let sandbox: RunningSandbox;

/** As an HTTP client does by itself when a connection dies before the first byte of the answer. */
let sendsAgain = false;
const { fetch } = globalThis;
globalThis.fetch = async (address, options) => {
  const send = () => fetch(String(address).replace(LOCAL_SERVER, sandbox.url), options);
  return send().catch((failure: unknown) => {
    if (!sendsAgain || options?.method !== 'POST') throw failure;
    sendsAgain = false;
    return send();
  });
};

/** Time limits are minutes long. */
let isHurried = false;
const { setTimeout: wait } = globalThis;
globalThis.setTimeout = ((run: () => void, ms?: number) =>
  wait(run, isHurried && ms! >= 3000 ? 150 : ms)) as typeof setTimeout;

const workflows = createSagaMiddleware();
const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple(workflows) });

async function until(isDone: () => unknown) {
  for (const end = Date.now() + 8000; !isDone(); await new Promise((resolve) => wait(resolve, 5))) {
    if (Date.now() > end) throw new Error(`It never came about: ${isDone}`);
  }
}

/** What the user reads after a press. */
const ask =
  <Data, Result>(creator: (data: Data, resolve: Resolve<Result>, reject: Reject) => Action, data: Data) =>
  () =>
    promisifyAction<Data, Result>((...request) => store.dispatch(creator(...request)))(data).then(
      () => 'done',
      (rejection: unknown) => {
        const { isCancelled, isUnconfirmed, message } = readRefusal(rejection);
        if (isUnconfirmed) expect(message).toContain('may have gone through');
        return (isCancelled && 'cancelled') || (isUnconfirmed && 'unknown') || 'refused';
      },
    );

const own = { balance_id: balanceIdOf(demoUser), account_id: demoUser.id };
const transaction = (target: TransactionData['target'], value: TransactionData['value']) =>
  ask(TransactionActions.run, { source: own, target, value });
const booked = (type: string) => () => ledger().filter((entry) => entry.type === type).length;

const stationToRecycle = { id: 'stockholm-1', ignoreConditions: true } as never;
const HOME = { latitude: 59.33329, longitude: 18.06873 };
const ledger = () => sandbox.state.history.filter(({ owner }) => owner === demoUser.id);
const dropOffs = () => new Set(ledger().flatMap(({ receipt_id }) => (receipt_id ? [receipt_id] : [])));
const campaignDonation = (): TransactionData['value'] => ({
  type: 'donation_campaign',
  cash: 0,
  points: 5,
  donation_campaign_id: sandbox.state.campaign._id,
  receipt_id: String([...dropOffs()].at(-1)),
});

type Way = {
  /** What the faults strike. */
  on: string;
  press: () => Promise<string>;
  /** How often the service has done it. */
  count: () => number;
  arrange?: () => unknown;
};

const { deviceUID } = deviceInfo;
const SIMPLE = 'POST /transactions/simple';

const WAYS: Record<string, Way> = {
  withdrawal: {
    on: SIMPLE,
    press: transaction(own, { type: 'redeems', cash: -20, points: 0, account_id: 7001 }),
    count: booked('redeems'),
  },
  'transfer of cash': {
    on: SIMPLE,
    press: transaction({ account_email: friendUser.email }, { type: 'transfers', cash: 20, points: 0 }),
    count: booked('transfers'),
  },
  'transfer of Coins': {
    on: SIMPLE,
    press: transaction({ account_email: friendUser.email }, { type: 'transfers', cash: 0, points: '10' }),
    count: booked('transfers'),
  },
  donation: {
    on: SIMPLE,
    press: transaction({ account_email: charities[0]!.email }, { type: 'donations', cash: 20, points: 0 }),
    count: booked('donations'),
  },
  'charity button': {
    on: SIMPLE,
    press: () => transaction({ account_email: sandbox.state.campaign.company.email }, campaignDonation())(),
    count: booked('donation_campaign'),
  },
  coupon: {
    on: 'POST /vouchers/redeem',
    press: ask(RedeemsActions.redeemVoucher, { voucher_type_id: 'ice-cream', deviceUID }),
    count: booked('vouchers'),
  },
  'share link': {
    on: 'POST /vouchers/url/',
    press: ask(VouchersActions.getVoucherShareUrl, { voucher_type_id: 'ice-cream', deviceUID }),
    count: booked('vouchers'),
  },
  'money voucher': {
    on: 'POST /vouchers/redeem',
    press: ask(RedeemsActions.redeemVoucher, {
      ...{ voucher_type_id: 'money-1', couponMethod: 'money', deviceUID },
      price: { points: 100 },
    }),
    count: booked('money_vouchers'),
  },
  gift: {
    on: 'POST /promotion/redeem',
    press: ask(UserActions.redeemGiftPromoCode, 'WELCOME'),
    count: booked('gift_reward'),
  },
  'cashback receipt': {
    on: 'POST /vouchers/receipts/redeem',
    press: ask(ReceiptsActions.createReceipt, {
      couponsIds: ['cashback-crispbread'],
      photo: { uri: 'file:///receipt.jpg', base64: '' },
    }),
    count: () => sandbox.state.receipts.length,
  },
  'prize claim': {
    on: 'ClaimLotteryPrize',
    press: ask(LotteryActions.claimLotteryPrize, { lotteryHistoryId: 'lottery-autumn' } as never),
    count: booked('lottery'),
  },
  'challenge photo': {
    on: 'POST /trophies/challenge/:id/registerImage',
    press: ask(TrophiesActions.setImageChallengeImage, {
      achievementId: 'challenge-litter',
      img: { base64: mockPhoto },
      deviceUID,
    } as never),
    count: () => sandbox.state.challengePhotos.length,
  },
  'drop-off': {
    on: 'POST /scans/recycle',
    async arrange() {
      sandbox.steer.fillBag(demoUser);
      store.dispatch(ScannerActions2.getRecyclingBag());
      await until(() => store.getState().scanner2.recyclingBag.length);
      store.dispatch(HouseholdActions.setTargetPackagesListForRecycle(store.getState().scanner2.recyclingBag));
    },
    press: ask(ScannerActions2.confirmScan, { noCodeNeeded: true, stationToRecycle }),
    count: () => dropOffs().size,
  },
  'station of the user’s own': {
    on: 'POST /station/v2/create',
    press: ask(StationActions.createStation, {
      ...{ img: { uri: `data:image/jpeg;base64,${mockPhoto}` }, name: 'Our yard', type_id: ['glass'], public: false },
      ...{ coords: { lat: HOME.latitude, lng: HOME.longitude }, mode: 'auto', registerStationInfo_id: 'private_bin' },
    } as never),
    count: () => sandbox.state.stations.length,
  },
};

/** What goes wrong, what the first press tells, and how often the service has done it by then. */
const FAULTS: [name: string, fault: Disturbance, told: string, done: number][] = [
  ['nothing', {}, 'done', 1],
  ['a lost request', { drop: true }, 'unknown', 0],
  ['a lost answer', { drop: true, afterwards: true }, 'unknown', 1],
  ['an unnoticed repeat', { drop: true, afterwards: true, silently: true }, 'done', 1],
  ['a failure afterwards', { status: 500, afterwards: true }, 'unknown', 1],
  ['an expired token', { status: 401 }, 'done', 1],
  ['too many requests', { status: 429 }, 'refused', 0],
  ['a late answer', { delay: 400, afterwards: true }, 'unknown', 1],
];

beforeAll(async () => {
  // The sandbox complains when nobody waits for a late answer any more.
  jest.spyOn(console, 'error').mockImplementation();
  sandbox = await startSandbox();
  workflows.run(runWatchers, watchers, (failure) => {
    throw failure;
  });
  await until(() => store.getState().app.isOnline);
  simulatePermission('location', 'granted');
  simulateLocation(HOME);
  store.dispatch(TokenActions.setAuthToken({ accessToken: issueToken(sandbox.state, demoUser) }));
  store.dispatch(UserActions.loginSuccess({ id: demoUser.id, email: demoUser.email } as never));
});
afterAll(() => sandbox.stop());
beforeEach(async () => {
  sandbox.steer.reset();
  forgetUnsettled();
  isHurried = false;
  store.dispatch(BalanceActions.refresh());
  await balanceAgrees();
});

const balanceAgrees = () =>
  until(() => {
    const { cash, points } = balanceOf(sandbox.state, demoUser);
    const { balance } = store.getState();
    return balance.cash === cash && balance.points === points;
  });

describe.each(Object.entries(WAYS))('%s', (_way, { on, press, count, arrange }) => {
  test.each(FAULTS)('%s', async (_name, fault, told, done) => {
    await arrange?.();
    const before = count();
    sandbox.steer.disturb({ on, times: 1, ...fault });
    sendsAgain = Boolean(fault.silently);
    isHurried = Boolean(fault.delay);
    const outcome = await press();
    // The app may also find out what has become of it.
    expect([told, done ? 'done' : 'refused']).toContain(outcome);
    expect(count() - before).toBe(done);
    expect(selectShowMaintenancePopup()(store.getState())).toBe(false);
    await balanceAgrees();
    if (outcome === 'done') return;
    isHurried = false;
    expect([await press(), count() - before]).toEqual(['done', 1]);
    await balanceAgrees();
  });

  test('a double press', async () => {
    await arrange?.();
    const before = count();
    expect(await Promise.all([press(), press()])).toEqual(['done', 'cancelled']);
    expect(count() - before).toBe(1);
    await balanceAgrees();
  });
});

const notices = () => store.getState().appNotification.notifications.map(({ message }) => message);

describe('what gets lost with the network', () => {
  const online = () => store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));

  /** Loses the service in the middle of a payment. Gives all that the user is told once it is back. */
  async function lose({ press }: Way, fault: Disturbance, meanwhile: () => unknown = () => {}) {
    isHurried = true;
    sandbox.steer.disturb({ drop: true, ...fault });
    expect(await press()).toBe('unknown');
    await until(hasLost);
    sandbox.steer.calm();
    await meanwhile();
    const told = jest.spyOn(AppNotificationActions, 'addNotification').mockClear();
    sandbox.steer.disturb({ on: 'GET /users/history', times: 2 }); // counts the looks
    online();
    await until(() => !sandbox.state.disturbances.length);
    await new Promise((resolve) => wait(resolve, 50));
    online();
    await new Promise((resolve) => wait(resolve, 400));
    isHurried = false;
    return told.mock.calls.map(([{ message }]) => message);
  }

  test.each([
    ['withdrawal', 'transfer of Coins'],
    ['transfer of Coins', 'withdrawal'],
    ['money voucher', 'donation'],
  ])('%s, and another payment since', async (name, other) => {
    const way = WAYS[name]!;
    const before = way.count();
    expect(await lose(way, { afterwards: true }, WAYS[other]!.press)).toEqual(['Your transaction has gone through.']);
    await until(() => !hasLost());
    expect([await way.press(), way.count() - before]).toEqual(['done', 2]);
  });

  test('a payment that never arrived is not told as made, whatever another phone pays later', async () => {
    const way = WAYS['transfer of Coins']!;
    const date = new Date(Date.now() + 60_000).toISOString();
    const payElsewhere = () => enter(sandbox, newEntry(demoUser.id, 'transfers', { points: -10, date }));
    expect(await lose(way, {}, payElsewhere)).toEqual([]);
    const before = way.count();
    expect([await way.press(), way.count() - before]).toEqual(['done', 1]);
  });

  test('nor is another one that still waits for its answer', async () => {
    const { press, count } = WAYS.withdrawal!;
    const before = count();
    let answer = () => {};
    let pressed: Promise<string> | undefined;
    const told = await lose(WAYS['transfer of Coins']!, {}, async () => {
      answer = sandbox.hold({ on: SIMPLE, times: 1, afterwards: true });
      isHurried = false;
      pressed = press();
      await until(() => count() > before);
      isHurried = true;
    });
    answer();
    expect([told, await pressed]).toEqual([[], 'done']);
  });
});

const { email: username, password } = demoUser;
const signIn = ask(UserActions.login, { username, password, lang: 'en', app_data: {} } as never);

test('who has to sign in again after a lost answer pays no second time', async () => {
  const { on, press, count } = WAYS.coupon!;
  expect(await signIn()).toBe('done');
  const before = count();
  sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
  expect(await press()).toBe('unknown');
  store.dispatch(UserActions.logout());
  expect([await signIn(), await press(), count() - before]).toEqual(['done', 'done', 1]);
});

test.each([
  ['comes before', true],
  ['is still on its way', false],
])(
  'who is signed out in the middle of a payment hears of it at the next sign-in: the answer %s',
  async (_case, comes) => {
    const { on, press, count } = WAYS.coupon!;
    store.dispatch(UserActions.logout());
    expect([await signIn(), notices()]).toEqual(['done', []]);
    const before = count();
    const answer = sandbox.hold({ on, times: 1, afterwards: true });
    const pressed = press();
    await until(() => count() > before);
    store.dispatch(UserActions.logout());
    expect(await pressed).toBe('cancelled');
    if (comes) answer();
    await new Promise((resolve) => wait(resolve, 50));
    expect([await signIn(), notices()]).toEqual(['done', [expect.stringContaining('may have gone through')]]);
    answer();
  },
);

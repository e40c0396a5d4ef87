import type { Action } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { isInDoubt } from '#/api/lostAnswers/stages';
import { forgetUnsettled, setKeyOwner } from '#/api/lostAnswers/stored';
import type { Voucher } from '#/api/records/voucher';
import { readRefusal } from '#/api/rest/readRefusal';
import { selectShowMaintenancePopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { promisifyAction } from '#/core/store/promisifyAction';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { HISTORY } from '#/core/routes';
import { TokenActions } from '#/core/token/tokenSlice';
import { sleep } from '#/core/time/sleep';
import { UserActions } from '#/core/user/userSlice';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { TrophiesActions } from '#/features/challenges/trophiesSlice';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { useRedemption } from '#/features/coupons/useRedemption';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import type { TransactionData } from '#/features/payments/TransactionData';
import { TransactionActions } from '#/features/payments/transactionSlice';
import { usePayment } from '#/features/payments/usePayment';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { StationActions } from '#/features/stations/stationSlice';
import { closeAlerts, openAlerts, simulateAlertPress } from '#/platform/alert/index.web';
import { simulateLocation } from '#/platform/location/index.web';
import { simulateAppState } from '#/platform/appState/index.web';
import { deviceStore } from '#/platform/keyValueStore';
import { simulatePermission } from '#/platform/permissions/index.web';
import { deviceInfo } from '#/services/deviceInfo';
import { issueToken } from '#sandbox/auth';
import type { Disturbance } from '#sandbox/disturbances';
import { balanceIdOf, balanceOf, bookEntries, newEntry } from '#sandbox/ledger';
import { charities } from '#sandbox/seed/charities';
import { demoUser, friendUser, veteranUser, type User } from '#sandbox/seed/users';
import { changeTimeouts } from '#test/changeTimeouts';
import { makeStore } from '#test/makeStore';
import { mockCurrentRoute } from '#test/mockCurrentRoute';
import { inStore } from '#test/renderIn';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { watchers } from './watchers';

/** Whatever goes wrong on the way, the ledger, the balance in the app and the words for the user agree. */

jest.mock('#/core/money/transactionToken', () => ({
  ...jest.requireActual('#/core/money/transactionToken'),
  getSigningKey: () => mockKey(),
}));
const mockKey = () => sandbox.signingKey;
jest.mock('#/platform/imageTools', () => ({ imageTools: { toBase64: async () => mockPhoto } }));
const PHOTO = '/9j/4AAQSkZJRg==';
let mockPhoto = PHOTO;

const sandbox = serveSandbox();

/** As an HTTP client does by itself when a connection dies before the first byte of the answer. */
let sendsAgain = false;
/** Brings the last request whose connection died to the service after all. */
let arriveLate: () => Promise<unknown>;
/** Of the pages that a gateway or a company's filter puts in the place of the next answers to such a POST. */
let pages: { on: string; statuses: number[] } = { on: '', statuses: [] };
const lastPart = (path: string) => path.split('/').filter(Boolean).at(-1);
const { fetch } = globalThis;
globalThis.fetch = async (address, options) => {
  const send = async () => {
    const answer = await fetch(address, options);
    if (options?.method !== 'POST' || lastPart(pages.on) !== lastPart(String(address))) return answer;
    const status = pages.statuses.shift();
    if (!status) return answer;
    return new Response('<html>', { status, headers: { 'content-type': 'text/html' } });
  };
  return send().catch((failure: unknown) => {
    arriveLate = send;
    if (!sendsAgain || options?.method !== 'POST') throw failure;
    sendsAgain = false;
    return send();
  });
};

/** Time limits are minutes long. */
let isHurried = false;
changeTimeouts((ms) => (isHurried && ms >= 3000 ? 150 : ms));

let store: ReturnType<typeof makeStore>;

/** Of the last press of which nobody knows. */
let lostKey = '';

/** What the user reads after a press. */
const ask =
  <Data, Result>(creator: (data: Data, resolve: Resolve<Result>, reject: Reject) => Action, data: Data) =>
  () =>
    promisifyAction<Data, Result>((...request) => store.dispatch(creator(...request)))(data).then(
      () => 'done',
      (rejection: unknown) => {
        const { isCancelled, isUnconfirmed, message, key = lostKey } = readRefusal(rejection);
        lostKey = key;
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
    press: ask(RedeemsActions.redeemVoucher, { voucher_type_id: 'ice-cream', deviceUID, price: { points: 40 } }),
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
const FAULTS: [name: string, fault: Disturbance & { pages?: number[] }, told: string, done: number][] = [
  ['nothing', {}, 'done', 1],
  ['a lost request', { drop: true }, 'unknown', 0],
  ['a lost answer', { drop: true, afterwards: true }, 'unknown', 1],
  ['an unnoticed repeat', { drop: true, afterwards: true, silently: true }, 'done', 1],
  ['a failure afterwards', { status: 500, afterwards: true }, 'unknown', 1],
  ['a filter’s page in place of the answer', { pages: [403] }, 'unknown', 1],
  ['a hotspot’s page in place of the answer', { pages: [200] }, 'unknown', 1],
  ['a page that asks for a sign-in in place of the answer', { pages: [401] }, 'done', 1],
  ['a page that asks for a sign-in in place of each answer', { pages: [401, 401] }, 'unknown', 1],
  ['a page that asks for a sign-in, and a repeat that is turned away', { pages: [401, 429] }, 'unknown', 1],
  ['an expired token', { status: 401 }, 'done', 1],
  ['too many requests', { status: 429 }, 'refused', 0],
  ['a late answer', { delay: 400, afterwards: true }, 'unknown', 1],
];

beforeAll(async () => {
  // The sandbox complains when nobody waits for a late answer any more.
  jest.spyOn(console, 'error').mockImplementation();
  store = makeStore({ watchers });
  await until(() => store.getState().app.isOnline);
  simulatePermission('location', 'granted');
  simulateLocation(HOME);
  store.dispatch(TokenActions.setAuthToken({ accessToken: issueToken(sandbox.state, demoUser) }));
  store.dispatch(UserActions.loginSuccess({ id: demoUser.id, email: demoUser.email, currency: 'SEK' } as never));
  store.dispatch(AppInfoActions.setAppInfo({ exchangeRates: { SEK: 1 } } as never, null));
});

const { setRead, removeNotification, clearNotification } = AppNotificationActions;
const shown = () => store.getState().appNotification.notifications;
const tellList = (action: (id: number) => Action) => shown().forEach(({ id }) => store.dispatch(action(id)));

beforeEach(async () => {
  forgetUnsettled();
  setKeyOwner(demoUser.id);
  tellList(clearNotification);
  store.dispatch(AppActions.setAppState('active')); // who has just come back signs in anew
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
  test.each(FAULTS)('%s', async (_name, { pages: statuses, ...fault }, told, done) => {
    await arrange?.();
    const before = count();
    if (statuses) pages = { on, statuses: [...statuses] };
    else sandbox.steer.disturb({ on, times: 1, ...fault });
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

const notices = () => shown().map(({ message }) => message);

const signInAs = ({ email: username, password }: User) =>
  ask(UserActions.login, { username, password, lang: 'en', app_data: {} } as never);
const signIn = signInAs(demoUser);

describe('what gets lost with the network', () => {
  /** The app looks for what got lost, after a wait. */
  function online() {
    isHurried = true;
    store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
    isHurried = false;
  }
  const { now } = Date;
  const passDay = () => jest.spyOn(Date, 'now').mockImplementation(() => now() + 24 * 60 * 60 * 1000);
  afterEach(() => void (Date.now = now));

  /** What the notices name once the service is back, also when the network changes again. */
  async function comeBack() {
    sandbox.steer.endDisturbances();
    tellList(clearNotification);
    sandbox.steer.disturb({ on: 'GET /users/history', times: 2 }); // counts the looks
    online();
    await until(() => !sandbox.state.disturbances.length);
    await sleep(50);
    online();
    await sleep(400);
    return shown().map(({ title }) => title);
  }

  /** Loses the service in the middle of payments. */
  async function lose(fault: Disturbance, ...ways: Pick<Way, 'press'>[]) {
    isHurried = true;
    sandbox.steer.disturb({ drop: true, ...fault });
    for (const { press } of ways) expect(await press()).toBe('unknown');
    await sleep(200); // the user has heard of each
    sandbox.steer.endDisturbances();
    isHurried = false;
  }

  const way = (name: string) => WAYS[name]!;
  const withdrawal = way('withdrawal');
  const transfer = way('transfer of Coins');

  test.each([
    ['is the same one while nobody has read of it', withdrawal, 'Withdrawal, 20 SEK', () => {}, 1],
    [
      'is a new one once its notice was read',
      way('money voucher'),
      'Money voucher, 100 Coins',
      () => tellList(setRead),
      2,
    ],
    ['is a new one once its notice was closed', transfer, 'Transfer, 10 Coins', () => tellList(removeNotification), 2],
    ['is a new one after a day', withdrawal, 'Withdrawal, 20 SEK', passDay, 2],
  ])('a lost payment that is sent again %s', async (_case, { press, count }, name, meanwhile, times) => {
    const before = count();
    await lose({ afterwards: true }, { press });
    const doubt = lostKey;
    expect([await way('donation').press(), isInDoubt(doubt)]).toEqual(['done', true]);
    expect([await comeBack(), isInDoubt(doubt)]).toEqual([[name], false]);
    meanwhile();
    expect([await press(), count() - before, shown()]).toEqual(['done', times, []]);
  });

  test.each([
    [
      'closes when the lost payment is found, also in a form that was opened anew',
      'clean-coast@example.org',
      () => {},
      0,
    ],
    ['closes when the lost payment is found a day later', 'clean-coast@example.org', passDay, 0],
    ['stays when it is about somebody else', 'trees@example.org', () => {}, 1],
  ])('the question whether to pay again %s', async (_case, recipient, meanwhile, questions) => {
    const donate = (account_email: string) =>
      renderHook(usePayment, inStore(store)).result.current.pay({
        amount: 5,
        balance: 20,
        question: { message: 'Sure?' },
        target: { account_email },
        value: { type: 'donations', cash: 5, points: 0 },
        party: {},
      });
    const press = () => {
      const answer = donate('clean-coast@example.org').catch(readRefusal);
      simulateAlertPress('Yes');
      return answer.then((refusal) => (refusal?.isUnconfirmed ? 'unknown' : 'done'));
    };
    await lose({ afterwards: true }, { press });
    meanwhile();
    const answer = donate(recipient);
    expect(await comeBack()).toEqual(['Donation, 5 SEK']);
    expect(openAlerts).toHaveLength(questions);
    closeAlerts();
    await answer;
  });

  test('a money voucher whose page was opened anew brings no question whether to pay again', async () => {
    await lose({ afterwards: true }, way('money voucher'));
    const voucher = { id: 'money-1', couponMethod: 'money', price: { points: 100 } } as Voucher;
    const { result } = renderHook(() => useRedemption(voucher), inStore(store));
    act(result.current.handleSubmitButtonPress);
    await until(() => openAlerts.length);
    await comeBack();
    expect(openAlerts).toEqual([]);
  });

  test('what nobody has read is told again, each payment by itself', async () => {
    await lose({ afterwards: true }, withdrawal, way('donation'));
    const names = ['Donation, 20 SEK', 'Withdrawal, 20 SEK'];
    expect((await comeBack()).sort()).toEqual(names);
    store.dispatch(AppActions.setIsOffline());
    store.dispatch(TokenActions.setAuthTokenSuccess());
    expect((await comeBack()).sort()).toEqual(names);
    store.dispatch(setRead(shown().find(({ title }) => title === names[0])!.id));
    expect(await comeBack()).toEqual([names[1]]);
  });

  test('another user of the phone reads nothing of a lost payment, and who has paid still does', async () => {
    expect(await signIn()).toBe('done');
    await lose({ afterwards: true }, way('donation'));
    store.dispatch(UserActions.logout());
    expect(await signInAs(friendUser)()).toBe('done');
    bookEntries(sandbox, newEntry(friendUser.id, 'transfers', { cash: 20 }));
    const source = { balance_id: balanceIdOf(friendUser), account_id: friendUser.id };
    const target = { account_email: charities[0]!.email };
    const payAsMuch = ask(TransactionActions.run, {
      source,
      target,
      value: { type: 'donations', cash: 20, points: 0 },
    });
    expect(await payAsMuch()).toBe('done');
    online();
    await sleep(400);
    expect(shown()).toEqual([]);
    store.dispatch(UserActions.logout());
    expect(await signIn()).toBe('done');
    expect(await comeBack()).toEqual(['Donation, 20 SEK']);
  });

  test.each([
    ['transfer of Coins', 'Transfer, 10 Coins'],
    ['money voucher', 'Money voucher, 100 Coins'],
  ])('a %s for which the service was only too slow is told of while the network stays', async (name, title) => {
    const { on, press } = way(name);
    isHurried = true;
    sandbox.steer.disturb({ on, times: 1, delay: 400, afterwards: true });
    sandbox.steer.disturb({ on: 'GET /users/history', status: 400 });
    expect(await press()).toBe('unknown');
    sandbox.steer.endDisturbances();
    await sleep(1000);
    isHurried = false;
    expect(shown()).toMatchObject([{ title }]);
    tellList(setRead);
  });

  test('a payment that never arrived is not told as made, whatever another phone pays later', async () => {
    const date = new Date(Date.now() + 60_000).toISOString();
    await lose({}, transfer);
    bookEntries(sandbox, newEntry(demoUser.id, 'transfers', { points: -10, date }));
    expect(await comeBack()).toEqual([]);
    const before = transfer.count();
    expect([await transfer.press(), transfer.count() - before]).toEqual(['done', 1]);
  });

  test('a payment that still waits for its answer is not told as made when another one got lost', async () => {
    const { press, count } = withdrawal;
    const before = count();
    await lose({}, transfer);
    const answer = sandbox.hold({ on: SIMPLE, times: 1, afterwards: true });
    const pressed = press();
    await until(() => count() > before);
    const told = await comeBack();
    answer();
    expect([told, await pressed]).toEqual([[], 'done']);
  });

  const payOther = transaction({ account_email: veteranUser.email }, { type: 'transfers', cash: 0, points: '10' });
  const buy = (voucher_type_id: string) =>
    ask(RedeemsActions.redeemVoucher, { voucher_type_id, deviceUID, price: { points: 40 } });

  async function openHistory(...further: (typeof ISActions.loadMoreIs)[]) {
    store.dispatch(AppActions.setAppState('active'));
    const leave = mockCurrentRoute(HISTORY);
    for (const request of [ISActions.getIsData, ...further]) {
      await new Promise((resolve) => store.dispatch<Action>(request('history', undefined, resolve)));
    }
    leave();
  }

  test.each([
    ['payment', transfer, payOther],
    ['coupon', { ...way('coupon'), press: buy('ice-cream') }, buy('bun')],
  ])('a %s that arrives late is made once, also when the history shows another of as much', async (...given) => {
    const [, { on, press, count }, pressOther] = given;
    sandbox.state.coupons.find(({ id }) => id === 'bun')!.points = 40;
    const before = count();
    sandbox.steer.disturb({ on, times: 1, drop: true });
    expect(await press()).toBe('unknown');
    const arrive = arriveLate;
    expect(await pressOther()).toBe('done');
    await openHistory();
    expect(await press()).toBe('done');
    await arrive();
    expect(count() - before).toBe(2);
  });

  const photographAnew = () => void (mockPhoto = '/9j/4AAQSkZJRgABAQ==');
  test.each<[string, () => unknown]>([
    ['withdrawal', () => {}],
    ['transfer of cash', () => {}],
    ['transfer of Coins', () => {}],
    ['donation', () => {}],
    ['money voucher', () => {}],
    ['prize claim', () => {}],
    ['coupon', openHistory],
    ['share link', openHistory],
    ['cashback receipt', photographAnew],
  ])(
    'a %s is made once when the app is ended before its answer, and the user does it again',
    async (name, meanwhile) => {
      const { on, press, count } = way(name);
      expect(await signIn()).toBe('done');
      store.dispatch(VouchersActions.getVouchers());
      await until(() => store.getState().vouchers.data.length);
      const before = count();
      const end = sandbox.hold({ on, times: 1, drop: true, afterwards: true });
      const pressed = press();
      await until(() => count() > before);
      store.dispatch(UserActions.logout()); // the next run has a session of its own too
      end();
      await pressed;
      await sleep(50);
      expect([await signIn(), notices()]).toEqual(['done', [expect.stringContaining('may have gone through')]]);
      await meanwhile();
      expect([await press(), count() - before]).toEqual(['done', 1]);
      mockPhoto = PHOTO;
    },
  );

  test('a lost payment is told beside another of as much, and again when a third has cut its notice off', async () => {
    await lose({ afterwards: true }, transfer);
    expect(await payOther()).toBe('done');
    expect(await comeBack()).toEqual(['Transfer, 10 Coins']);
    const before = transfer.count();
    const answer = sandbox.hold({ on: SIMPLE, times: 1, afterwards: true });
    const pressed = payOther();
    await until(() => transfer.count() > before);
    isHurried = true;
    answer();
    expect([await pressed, shown()]).toEqual(['done', []]);
    isHurried = false;
    await until(() => shown().length);
    tellList(setRead);
    expect([await transfer.press(), transfer.count() - before]).toEqual(['done', 2]);
  });

  test('of two equal payments that got lost one after the other, both are told', async () => {
    await lose({ afterwards: true }, transfer);
    await sleep(1100); // lists may tell whole seconds only
    await lose({ afterwards: true }, { press: payOther });
    expect(await comeBack()).toEqual(['Transfer, 10 Coins', 'Transfer, 10 Coins']);
  });

  test('of two alike both are told, also when the first has arrived only by its repeat, after the other', async () => {
    await lose({}, transfer);
    await lose({ afterwards: true }, { press: payOther });
    const earlier = (moment: number) => moment - 60_000;
    for (const entry of ledger()) entry.date = new Date(earlier(Date.parse(entry.date))).toISOString();
    const age = (name: string, value: unknown) =>
      /firstSentAt|latestDoneAt/.test(name) ? earlier(value as number) : value;
    deviceStore.set('api/unsettled', JSON.stringify(JSON.parse(deviceStore.get('api/unsettled')!), age));
    await lose({ afterwards: true }, transfer);
    expect(await comeBack()).toEqual(['Transfer, 10 Coins', 'Transfer, 10 Coins']);
  });

  test('a page of some gateway in answer to the repeat says nothing of the payment', async () => {
    const { press, count } = transfer;
    const before = count();
    await lose({ afterwards: true }, transfer);
    await sleep(1000); // the repeat is no longer of the same second
    pages = { on: SIMPLE, statuses: [404] };
    const told = await press();
    // The app may also find out what has become of it.
    if (told !== 'done') expect([told, await press()]).toEqual(['unknown', 'done']);
    expect(count() - before).toBe(1);
  });

  test('the same money at another rate is the same payment', async () => {
    const press = (rate: number) => () => {
      store.dispatch(AppInfoActions.setAppInfo({ exchangeRates: { SEK: rate } } as never, null));
      return transaction({ account_email: friendUser.email }, { type: 'transfers', cash: 2.5 / rate, points: 0 })();
    };
    const before = transfer.count();
    await lose({ afterwards: true }, { press: press(0.088) });
    const outcome = await press(0.0881)();
    store.dispatch(AppInfoActions.setAppInfo({ exchangeRates: { SEK: 1 } } as never, null));
    expect([outcome, transfer.count() - before]).toEqual(['done', 1]);
  });

  test.each<[string, ...Disturbance[]]>([
    ['', { drop: true, afterwards: true }, { on: 'GET /users/history', drop: true }],
    [', also if it was made only after the first look', { status: 408, meanwhile: true, delay: 1500 }],
  ])('a lost payment is told on the same network, too, once the service answers again%s', async (_case, ...faults) => {
    online(); // takes the place of a look that is still to come
    isHurried = true;
    for (const fault of faults) sandbox.steer.disturb({ on: SIMPLE, ...fault });
    expect(await transfer.press()).toBe('unknown');
    await sleep(1000); // the app has looked in vain
    isHurried = false;
    sandbox.steer.endDisturbances();
    await sleep(1500);
    expect(shown()).toEqual([]);
    store.dispatch(BalanceActions.refresh());
    await until(() => shown().length);
    expect(shown().map(({ title }) => title)).toEqual(['Transfer, 10 Coins']);
  });

  test('a lost payment is told, and can be made again, also behind a drop-off that fills a page', async () => {
    const { press, count } = transfer;
    const before = count();
    await lose({ afterwards: true }, transfer);
    for (let scans = 0; scans < 25; scans++) bookEntries(sandbox, newEntry(demoUser.id, 'scans', { points: 1 }));
    const told = await comeBack();
    await openHistory(ISActions.loadMoreIs);
    expect([told, await press(), count() - before]).toEqual([['Transfer, 10 Coins'], 'done', 2]);
  });

  test('a lost payment that was told is not taken for the next one, which never arrived', async () => {
    await lose({ afterwards: true }, transfer);
    expect(await comeBack()).toEqual(['Transfer, 10 Coins']);
    tellList(setRead);
    sandbox.steer.disturb({ on: SIMPLE, times: 1, drop: true });
    sandbox.steer.disturb({ on: 'GET /users/history', delay: 1500, afterwards: true });
    expect(await transfer.press()).toBe('unknown');
  });

  test('the next payment is not taken for a lost one that was told', async () => {
    const { press, count } = transfer;
    const before = count();
    await lose({ afterwards: true }, transfer);
    expect(await comeBack()).toEqual(['Transfer, 10 Coins']);
    await sleep(1000); // the user reads
    tellList(setRead);
    await lose({ afterwards: true }, transfer);
    await openHistory();
    expect([await press(), count() - before]).toEqual(['done', 3]);
  });

  test('who was offline for more than a day hears what has become of a payment', async () => {
    await lose({ afterwards: true }, transfer);
    const earlier = (moment: number) => moment - 25 * 60 * 60 * 1000;
    for (const entry of ledger()) entry.date = new Date(earlier(Date.parse(entry.date))).toISOString();
    const age = (name: string, value: unknown) =>
      /firstSentAt|latestDoneAt/.test(name) ? earlier(value as number) : value;
    deviceStore.set('api/unsettled', JSON.stringify(JSON.parse(deviceStore.get('api/unsettled')!), age));
    online();
    await sleep(500);
    expect(shown().map(({ title }) => title)).toEqual(['Transfer, 10 Coins']);
  });

  test('the notice of a payment outlives another payment', async () => {
    await lose({ afterwards: true }, transfer);
    const told = await comeBack();
    expect(await way('money voucher').press()).toBe('done');
    expect([told, shown().map(({ title }) => title)]).toEqual([['Transfer, 10 Coins'], ['Transfer, 10 Coins']]);
  });

  test.each([
    ['was made', { afterwards: true }],
    ['got lost', { drop: true }],
  ])('whose app is ended in the background after a payment that %s hears of it', async (_case, fault) => {
    expect(await signIn()).toBe('done');
    isHurried = true;
    const answer = sandbox.hold({ on: SIMPLE, times: 1, ...fault });
    const pressed = transfer.press();
    simulateAppState('background');
    answer();
    await pressed;
    await sleep(400);
    isHurried = false;
    store.dispatch(UserActions.logout()); // the next run has a session of its own too
    simulateAppState('active');
    expect([await signIn(), notices()]).toEqual(['done', [expect.stringContaining('not confirmed')]]);
  });
});

test('who has to sign in again after a lost answer pays no second time', async () => {
  const { on, press, count } = WAYS['share link']!;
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
    await sleep(50);
    expect([await signIn(), notices()]).toEqual(['done', [expect.stringContaining('may have gone through')]]);
    answer();
  },
);

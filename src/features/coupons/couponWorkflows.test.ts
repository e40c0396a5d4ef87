import type { Action } from '@reduxjs/toolkit';
import { waitFor } from '@testing-library/react-native';
import { isInDoubt } from '#/api/lostAnswers/stages';
import type { Redeem } from '#/api/records/redeem';
import type { ShareLink } from '#/api/records/voucher';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { readRefusal } from '#/api/rest/readRefusal';
import { accessToken } from '#/api/token/accessToken';
import { refetchWatchers } from '#/app/start/refetch';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { LOCAL_SERVER } from '#/core/config/settings';
import { dayjs } from '#/core/dates/dayjs';
import { sleep } from '#/core/time/sleep';
import { UserActions } from '#/core/user/userSlice';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { brandWatchers } from '#/features/brands/brandsWorkflows';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { issueToken } from '#sandbox/auth';
import { demoUser } from '#sandbox/seed/users';
import { changeTimeouts } from '#test/changeTimeouts';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { MoneyVouchersActions } from './moneyVouchersSlice';
import { moneyVoucherWatchers } from './moneyVouchersWorkflows';
import { ALL_REDEEMS, RedeemsActions, type RedeemRequest } from './redeemsSlice';
import { redeemWatchers } from './redeemsWorkflows';
import { settleOrder } from './settleOrder';
import { VouchersActions } from './vouchersSlice';
import { voucherWatchers } from './vouchersWorkflows';

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;
let sent: { path: string; etag?: string; body?: unknown }[];
/** Answers with status 200, in place of the sandbox's. */
let played: Record<string, object | undefined>;

const { fetch } = globalThis;
globalThis.fetch = async (address, options) => {
  const path = String(address).replace(`${LOCAL_SERVER}/api`, '');
  const etag = new Headers(options?.headers).get('If-None-Match') ?? undefined;
  sent.push({ path, etag, body: options?.body && JSON.parse(String(options.body)) });
  return played[path] ? new Response(JSON.stringify(played[path])) : fetch(address, options);
};

const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
const isReported = () => sendEvent.mock.calls.some(([event]) => event === ANALYTICS_EVENTS.VOUCHERS_REDEEM_SUCCESS);

function startApp() {
  const lists = [brandWatchers, voucherWatchers, moneyVoucherWatchers, redeemWatchers, refetchWatchers];
  return makeStore({ watchers: lists.flatMap((list) => list()) });
}

const state = () => app.getState();
const settled = () =>
  waitFor(() => expect(JSON.stringify(state())).not.toMatch(/[iI]nProgress":true/), { timeout: 10_000 });

const { deviceUID } = deviceInfo;
const redeem = (voucher_type_id: string, record?: Partial<RedeemRequest>) =>
  new Promise<Redeem>((...ends) =>
    app.dispatch<Action>(RedeemsActions.redeemVoucher({ voucher_type_id, deviceUID, ...record }, ...ends)),
  );

const NO = { success: false, error: 'Not today', extra_info: { title: 'No' } };

afterEach(() => app.dispatch(UserActions.logout()));
beforeEach(() => {
  sendEvent.mockClear();
  [sent, played, app] = [[], {}, startApp()];
  accessToken.value = issueToken(sandbox.state, demoUser);
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  app.dispatch(AppSettingsActions.setLocalPoints(300));
});

test('lists load one at a time; coupons with their etag unless it is dropped, brands always whole', async () => {
  for (const data of [undefined, undefined, { isRemoveEtag: true }]) {
    for (const action of [VouchersActions.getVouchersData(data), BrandsActions.getBrandsData()]) {
      app.dispatch(action);
      app.dispatch(action);
    }
    await settled();
    expect(state().vouchers.data).not.toEqual([]);
  }
  const etagsOf = (wanted: string) => sent.filter(({ path }) => path === wanted).map(({ etag }) => etag);
  expect(etagsOf('/vouchers')).toEqual([undefined, expect.any(String), undefined]);
  expect(etagsOf('/brands')).toEqual([undefined, undefined, undefined]);
});

test('after a time offline all redeems are fetched, and not one short page', async () => {
  app.dispatch(AppActions.setIsOffline());
  app.dispatch(RedeemsActions.getRedeems(ALL_REDEEMS));
  await settled();
  expect(getOfflineQueue().dequeue()[0]!()).toMatchObject({ data: ALL_REDEEMS });
});

test('redeems that haven’t changed are not sent again, and one that is new is', async () => {
  const etags = () => sent.filter(({ path }) => path.startsWith('/vouchers/redeem?')).map(({ etag }) => Boolean(etag));
  const { id } = await redeem('bun');
  for (let time = 0; time < 2; time++) {
    app.dispatch(RedeemsActions.getRedeems(ALL_REDEEMS));
    await settled();
  }
  const { id: other } = await redeem('beans');
  app.dispatch(RedeemsActions.getRedeems(ALL_REDEEMS));
  await settled();
  expect(etags().slice(0, 2)).toEqual([false, true]);
  expect(state().redeems.data.map((one) => one.id)).toEqual(expect.arrayContaining([id, other]));
});

test('a redeem brings its code, lowers the local Coins and has the three maps read again', async () => {
  app.dispatch(RedeemsActions.getNextPossibleRedeems());
  app.dispatch(RedeemsActions.getNextPossibleRedeemsReceipts());
  app.dispatch(MoneyVouchersActions.getMoneyVouchersValidation());
  await settled();
  sent = [];
  const { id, interleavedCode } = await redeem('bun', { couponMethod: 'kupong', price: { points: 60 } });
  await settled();
  expect(interleavedCode).toBe(sandbox.state.redeems.at(-1)!.code);
  expect(state().redeems.data).toMatchObject([{ id }]);
  expect(state().appSettings.localPoints).toBe(240);
  expect(isReported()).toBe(true);
  expect(
    sent
      .slice(1)
      .map(({ path, body }) => [path.split('/').at(-1), body])
      .sort(),
  ).toEqual(['GENERAL', 'RECEIPTS', 'money'].map((type) => [type, { deviceUID }]));
  expect(Date.parse(state().redeems.nextPossibleRedeems.bun!.date!)).toBeGreaterThan(Date.now());
});

test('money leaves no code and no coupon event, and a record without a price is no failure', async () => {
  await redeem('money-1', { couponMethod: 'money' });
  expect(state().redeems).toMatchObject({ data: [], error: '' });
  expect(state().appSettings.localPoints).toBe(300);
  expect(isReported()).toBe(false);
});

test('a second redeem while the first runs is not sent', async () => {
  const [first, second] = [redeem('beans'), redeem('beans')];
  expect(readRefusal(await second.catch((refusal) => refusal)).isCancelled).toBe(true);
  await first;
  expect(sent.filter(({ path }) => path === '/vouchers/redeem')).toHaveLength(1);
});

test.each([
  ['with an error status', undefined, 'Sold out'],
  ['with status 200', NO, 'No'],
])('a refusal %s is told in the service’s words and changes nothing', async (_, answer, title) => {
  played['/vouchers/redeem'] = answer;
  await expect(redeem('soap', { price: { points: 50 } })).rejects.toBeDefined();
  await settled();
  expect(state().redeems).toMatchObject({ data: [], errorExtraInfo: { title } });
  expect(state().appSettings.localPoints).toBe(300);
  expect([isReported(), sent.length]).toEqual([false, 1]);
});

test('a coupon that somebody has just taken the last of says so from then on', async () => {
  app.dispatch(RedeemsActions.getNextPossibleRedeems());
  await settled();
  sandbox.state.coupons.find(({ id }) => id === 'bun')!.stock = 0;
  app.dispatch(VouchersActions.validateVoucher({ voucherId: 'bun' }));
  await waitFor(() => expect(state().redeems.nextPossibleRedeems.bun).toMatchObject({ soldOut: true }));
});

test('a link to share is kept until it has been saved, behind the address of the offer', async () => {
  app.dispatch(VouchersActions.getVouchersData());
  await settled();
  const addressOf = (id: string) => state().vouchers.data.find((voucher) => voucher.id === id)!.couponButtonUrl;
  for (const voucher_type_id of ['ice-cream', 'seeds']) {
    const { url } = await new Promise<ShareLink>((...ends) =>
      app.dispatch<Action>(VouchersActions.getVoucherShareUrl({ voucher_type_id }, ...ends)),
    );
    const address = addressOf(voucher_type_id);
    expect(state().vouchers.sharedUrls[voucher_type_id]).toBe(address ? `${address}/${url}` : url);
  }
  app.dispatch(VouchersActions.forgetSharedUrl('seeds'));
  expect(Object.keys(state().vouchers.sharedUrls)).toEqual(['ice-cream']);
});

test('a map that is refused with status 200 stays as it was', async () => {
  app.dispatch(RedeemsActions.getNextPossibleRedeemsBrand({ brandId: 'loddra' }));
  await settled();
  played['/vouchers/redeem/datebytype/GENERAL'] = NO;
  app.dispatch(RedeemsActions.getNextPossibleRedeems());
  await settled();
  expect(state().redeems.nextPossibleRedeems).toEqual({ soap: expect.objectContaining({ soldOut: true }) });
});

test('who marks a coupon as used is told that it can’t be', async () => {
  const refusal = await new Promise((...ends) =>
    app.dispatch<Action>(RedeemsActions.markAsDoneRedeem({ voucherId: 'gone' }, ...ends)),
  ).catch(readRefusal);
  expect(refusal).toMatchObject({ message: expect.stringMatching(/./) });
});

test.each([
  ['gets lost', { drop: true }],
  ['hangs', { delay: 1000 }],
])('a coupon whose answer %s is there as soon as the service lists it', async (_case, fault) => {
  const limits = [100]; // the first is the request's own
  const restoreTimeouts = changeTimeouts((ms) => (ms < 10_000 ? ms : (limits.pop() ?? ms)));
  sandbox.steer.disturb({ on: 'POST /vouchers/redeem', times: 1, afterwards: true, ...fault });
  const answer = await redeem('beans').catch(readRefusal);
  restoreTimeouts();
  expect(answer).toMatchObject({ id: sandbox.state.redeems.at(-1)!.id });
});

test('a coupon whose answer gets lost is bought once until it is used, and then anew', async () => {
  const bought = () => sandbox.state.redeems.filter(({ couponId }) => couponId === 'pesto').map(({ id }) => id);
  const loseOne = async () => {
    sandbox.steer.disturb({ on: 'POST /vouchers/redeem', times: 1, drop: true, afterwards: true });
    sandbox.steer.disturb({ on: 'GET /vouchers/redeem', status: 400 });
    await expect(redeem('pesto')).rejects.toBeDefined();
    await settled();
    sandbox.steer.endDisturbances();
  };
  const use = async (id: string) => {
    app.dispatch<Action>(RedeemsActions.markAsDoneRedeem({ voucherId: id }));
    await settled();
  };
  app.dispatch(RedeemsActions.getRedeems(ALL_REDEEMS));
  await settled();
  const { id: earlier } = await redeem('pesto');
  // A list's dates are late by the time that its answer takes, and may have whole seconds only.
  await sleep(2000);
  await loseOne();
  await use(earlier);
  await loseOne();
  expect(bought()).toHaveLength(2);
  await use(bought()[1]!);
  await redeem('pesto');
  expect(bought()).toHaveLength(3);
});

/** The list brings what the answer should have brought. */
async function losePesto() {
  sandbox.steer.disturb({ on: 'POST /vouchers/redeem', times: 1, drop: true, afterwards: true });
  sandbox.steer.disturb({ on: 'GET /vouchers/redeem', status: 400 });
  await expect(redeem('pesto')).rejects.toBeDefined();
  sandbox.steer.endDisturbances();
  app.dispatch(RedeemsActions.getRedeems(ALL_REDEEMS));
  await settled();
}

type Purchase = { redeem_date: string; coupon: { validTo: string } };

/** The purchase, as the service tells of it when it is asked for the same again. */
const lastPurchase = async () =>
  ((await [...sandbox.state.workByKey.values()].at(-1)?.answer) as { body: { result: { data: Purchase } } }).body.result
    .data;

async function letItRunOut() {
  const purchase = await lastPurchase();
  const earlier = (date: string) => new Date(Date.parse(date) - 30 * 60 * 1000).toISOString();
  purchase.redeem_date = earlier(purchase.redeem_date);
  purchase.coupon.validTo = earlier(purchase.coupon.validTo);
}

async function nameItsLastDay() {
  (await lastPurchase()).coupon.validTo = dayjs().format('YYYY-MM-DD');
}

const { now } = Date;
afterEach(() => void (Date.now = now));

/** The phone's clock is ahead, which the next answer shows. */
async function nameItsLastDayByTheService() {
  await nameItsLastDay();
  Date.now = () => now() + 24 * 60 * 60 * 1000;
  app.dispatch(RedeemsActions.getRedeems(ALL_REDEEMS));
  await settled();
}

test.each<[string, times: number, meanwhile: (lost: Redeem) => unknown]>([
  ['holds', 1, () => {}],
  ['has been opened', 2, settleOrder],
  ['has run out', 2, letItRunOut],
  ['holds until the end of the day', 1, nameItsLastDay],
  ['holds until the end of the service’s day', 1, nameItsLastDayByTheService],
])('a lost coupon that %s is bought %i time(s) when it is taken again', async (_case, times, meanwhile) => {
  const bought = () => sandbox.state.redeems.filter(({ couponId }) => couponId === 'pesto').map(({ id }) => id);
  await losePesto();
  const before = bought().length;
  await meanwhile(state().redeems.data.find(({ id }) => id === bought().at(-1))!);
  expect((await redeem('pesto')).id).toBe(bought().at(-1));
  expect(bought()).toHaveLength(before - 1 + times);
});

test('a coupon whose answer went with the network is there as soon as the network is', async () => {
  sandbox.steer.disturb({ on: 'POST /vouchers/redeem', times: 1, drop: true, afterwards: true });
  sandbox.steer.disturb({ on: 'GET /vouchers/redeem', times: 1, drop: true });
  const answer = redeem('beans').catch(readRefusal);
  await sleep(500);
  app.dispatch(AppActions.setIsOffline());
  await sleep(1000);
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  expect(await answer).toMatchObject({ id: sandbox.state.redeems.at(-1)!.id });
});

test('a repeat that brings the coupon which the list has told of adds no second one', async () => {
  await losePesto();
  const { id } = await redeem('pesto');
  await settled();
  expect(state().redeems.data.filter((one) => one.id === id)).toHaveLength(1);
});

test('a coupon that nobody knew of in time is told of as soon as the list has it', async () => {
  sandbox.steer.disturb({ on: 'POST /vouchers/redeem', times: 1, drop: true, afterwards: true });
  sandbox.steer.disturb({ on: 'GET /vouchers/redeem', status: 400 });
  const { key = '' } = await redeem('beans').then(() => ({}) as never, readRefusal);
  expect(isInDoubt(key)).toBe(true);
  sandbox.steer.endDisturbances();
  await waitFor(() => expect(isInDoubt(key)).toBe(false));
  const link = `redeemed-coupon?id=${sandbox.state.redeems.at(-1)!.id}`;
  expect(state().appNotification.notifications).toMatchObject([{ link }]);
});

test('a coupon that is bought only after the first look is told of by itself', async () => {
  const finish = sandbox.hold({ on: 'POST /vouchers/redeem', times: 1, meanwhile: true, drop: true });
  const { key = '' } = await redeem('beans').then(() => ({}) as never, readRefusal);
  await waitFor(() => expect(state().redeems.data.length).toBeGreaterThan(0));
  await settled();
  finish();
  await waitFor(
    () => {
      app.dispatch(VouchersActions.getVouchersData({ isRemoveEtag: true })); // the service answers again
      expect([isInDoubt(key), state().appNotification.notifications.length]).toEqual([false, 1]);
    },
    { timeout: 5000 },
  );
});

test('a coupon that was ordered while another order was on its way is told of late, too', async () => {
  const on = 'POST /vouchers/redeem';
  const answer = sandbox.hold({ on, times: 1, afterwards: true });
  const exchanged = redeem('money-1', { couponMethod: 'money' });
  await waitFor(() => expect(sandbox.state.disturbances).toEqual([]));
  const bought = redeem('beans').then(() => ({}) as never, readRefusal);
  sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
  sandbox.steer.disturb({ on: 'GET /vouchers/redeem', status: 400 });
  answer();
  await exchanged;
  const { key = '' } = await bought;
  expect(isInDoubt(key)).toBe(true);
  sandbox.steer.endDisturbances();
  await waitFor(() => expect(isInDoubt(key)).toBe(false), { timeout: 5000 });
});

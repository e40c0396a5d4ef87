import { readFileSync } from 'node:fs';
import { waitFor } from '@testing-library/react-native';
import { accessToken } from '#/api/token/accessToken';
import { refetchWatchers } from '#/app/start/refetch';
import { AppActions } from '#/core/app/appSlice';
import { isClaimed, wonTier } from '#/features/prizes/wonTier';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { issueToken } from '#sandbox/auth';
import { balanceOf } from '#sandbox/ledger';
import { demoUser } from '#sandbox/seed/users';
import { makeStore, recordActions } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { ChallengeActions } from './challengesSlice';
import { challengeWatchers } from './challengesWorkflows';
import { LotteryActions, WHOLE_HISTORY } from './lotteriesSlice';
import { lotteryWatchers } from './lotteriesWorkflows';
import { TrophiesActions } from './trophiesSlice';
import { trophyWatchers } from './trophiesWorkflows';

const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);

const deviceUID = 'phone';
const img = { uri: 'file:///cups.png', base64: readFileSync('sandbox/pictures/trophy-cups.png', 'base64') };

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;
let lastBody: string;
const { actions, record, timesOf } = recordActions();

const { fetch } = globalThis;
globalThis.fetch = (address, options) => {
  if (typeof options?.body === 'string') lastBody = options.body;
  return fetch(address, options);
};

function startApp() {
  const watchers = [challengeWatchers, lotteryWatchers, trophyWatchers, refetchWatchers].flatMap((list) => list());
  return makeStore({ watchers, middleware: record });
}

const state = () => app.getState();
const scans = () => actions.filter(({ type }) => type === ScannerActions2.scan.type);

async function fetched(id: string) {
  await app.succeeds(ChallengeActions.getChallenges, undefined);
  return state().challenges.challenges.find((one) => one.id === id)!;
}

beforeEach(() => {
  jest.clearAllMocks();
  actions.length = 0;
  app = startApp();
  accessToken.value = issueToken(sandbox.state, demoUser);
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
});

test('trophies, running lotteries and a challenge’s status reach the store', async () => {
  await app.succeeds(ChallengeActions.getUsersChallengesHistory, undefined);
  await app.succeeds(LotteryActions.getActiveLotteries, undefined);
  await app.succeeds(TrophiesActions.getTrophyStatus, { achievementId: 'challenge-litter', deviceUID });
  expect(state().challenges.challengesHistory.map(({ id }) => id)).toContain('challenge-spring');
  expect(state().lotteries.activeLottery.map(({ id }) => id)).toEqual(['lottery-spring', 'lottery-spa']);
  expect(state().trophies).toMatchObject({ trophyStatusId: 'challenge-litter', trophyStatus: { limit_user: 500 } });
});

describe('a claim', () => {
  test('is paid once, and the history says so', async () => {
    await app.succeeds(LotteryActions.getLotteriesHistory, WHOLE_HISTORY);
    const claim = () => app.succeeds(LotteryActions.claimLotteryPrize, { lotteryHistoryId: 'lottery-autumn' });
    const { points } = balanceOf(sandbox.state, demoUser);
    expect([await claim(), await claim()]).toEqual([true, false]);
    expect(balanceOf(sandbox.state, demoUser).points).toBe(points + 200);
    const autumn = () => state().lotteries.lotteriesHistory.find(({ id }) => id === 'lottery-autumn');
    await waitFor(() => expect(isClaimed(wonTier(autumn())!)).toBe(true), { timeout: 10_000 });
  });

  test('that the service calls invalid is rejected, and frees the button', async () => {
    expect(await app.succeeds(LotteryActions.claimLotteryPrize, { lotteryHistoryId: 'lottery-summer' })).toBe(false);
    expect(state().lotteries.claimLotteryPrizeLoading).toBe(false);
  });
});

describe('starting a challenge', () => {
  test('keeps the service’s words when it is refused', async () => {
    expect(
      await app.succeeds(TrophiesActions.validateTrophy, { item: await fetched('challenge-coast'), deviceUID }),
    ).toBe(false);
    expect(state().trophies.trophyValidationStatusError).toMatchObject({ extra_info: { title: 'Not yet' } });
  });
});

describe('a photo', () => {
  const send = (achievementId: string, itemsCount?: number, photo = { ...img }) =>
    app.succeeds(TrophiesActions.setImageChallengeImage, { achievementId, img: photo, deviceUID, itemsCount });

  test('puts its items into the bag only where they have to be dropped off', async () => {
    expect([await send('challenge-litter'), scans()]).toEqual([true, []]);
    void send('challenge-cups', 2);
    const cup = { code: 'paper-cup', code_type: 'mixed' };
    await waitFor(() => expect(scans()).toMatchObject([{ data: { items: [cup, cup], isImageRecycling: true } }]));
  });

  test('counts as sent once its items are in the bag, and isn’t sent again if they are refused', async () => {
    const lastScan = () => scans().at(-1) as ReturnType<typeof ScannerActions2.scan>;
    const first = send('challenge-cups', 2, img);
    await waitFor(() => expect(scans()).toHaveLength(1));
    lastScan().reject?.('Your bag is full.');
    expect(await first).toBe(false);

    const second = send('challenge-cups', 2, img);
    await waitFor(() => expect(scans()).toHaveLength(2));
    lastScan().resolve?.('trigger');
    expect([await second, sandbox.state.challengePhotos.length]).toEqual([true, 1]);
  });

  test('is rejected when it is refused, and offline', async () => {
    expect(await send('challenge-cups', 11)).toBe(false);
    app.dispatch(AppActions.setIsOffline());
    expect(await send('challenge-cups', 2)).toBe(false);
    expect([sandbox.state.challengePhotos, scans()]).toEqual([[], []]);
  });
});

test.each([
  ['like', 'isFavorit', ANALYTICS_EVENTS.CHALLENGES_CLICK_LIKE_UNLIKE, ['favourite', 'unfavourite']],
  ['hide', 'isHidden', ANALYTICS_EVENTS.CHALLENGES_CLICK_HIDE_UNHIDE, ['hide', 'unhide']],
] as const)('"%s" sets its mark, and takes it away again', async (action, mark, event, statuses) => {
  const challengeId = 'challenge-tins';
  for (const prevState of [false, true]) {
    await app.succeeds(TrophiesActions.likeHideTrophy, { challengeId, action, prevState });
    expect((await fetched(challengeId)).extraInfo[mark]).toBe(!prevState);
  }
  const payloads = sendEvent.mock.calls.filter(([sent]) => sent === event).map(([, payload]) => payload);
  expect(payloads).toMatchObject(statuses.map((status) => ({ challengeId, status })));
});

test('only an unlock that goes through lights the profile’s dot, and the challenges are fetched anew', async () => {
  const timesFetched = () => timesOf(ChallengeActions.getChallenges);
  expect(await app.succeeds(TrophiesActions.unlockTrophy, { brand_id: 'nobody' })).toBe(false);
  expect(state().trophies.isRedDotOnProfileTab).toBe(false);
  await fetched('challenge-tins');
  await app.succeeds(TrophiesActions.unlockTrophy, { brand_id: 'knapra' });
  expect(state().trophies.isRedDotOnProfileTab).toBe(true);
  await waitFor(() => expect(timesFetched()).toBe(2));
});

test('a prize is redeemed once, with no more details than it asks for', async () => {
  const details = { redemptionDataFields: ['first_name'], firstName: 'Demo', lastName: 'Recycler' };
  const redeem = () =>
    app.succeeds(TrophiesActions.redeemTrophyPrize, { item: { id: 'challenge-spring' }, deviceUID, ...details });
  expect(await redeem()).toBe(true);
  expect(JSON.parse(lastBody)).toEqual({ deviceUID, dataFields: { first_name: 'Demo' } });
  expect(state().trophies.redemptionReceiptSuccess).toBe(true);
  expect(await redeem()).toBe(false);
  expect(state().trophies.redemptionReceiptError).toMatchObject({ title: 'No prize' });
});

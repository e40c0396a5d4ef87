import type { Action } from '@reduxjs/toolkit';
import { grpcGamificationClient } from '#/api/grpc/clients';
import { normalizeLotteries } from '#/api/grpc/normalizers';
import { MissionStatusEnum } from '#/api/proto/tobrin/gamification/v1/mission';
import { accessToken } from '#/api/token/accessToken';
import { refetchWatchers } from '#/app/start/refetch';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { sleep } from '#/core/time/sleep';
import * as jitter from '#/core/time/jitter';
import { UserActions } from '#/core/user/userSlice';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { challengeWatchers } from '#/features/challenges/challengesWorkflows';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { lotteryWatchers } from '#/features/challenges/lotteriesWorkflows';
import { MissionsActions } from '#/features/missions/missionsSlice';
import { missionWatchers } from '#/features/missions/missionsWorkflows';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { dailyStreakOf } from '#/features/streaks/streakFacts';
import { StreaksActions } from '#/features/streaks/streaksSlice';
import { streakWatchers } from '#/features/streaks/streaksWorkflows';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { issueToken } from '#sandbox/auth';
import { updateStreams, type Update } from '#sandbox/grpc/updateStreams';
import { balanceOf, bookEntries, newEntry } from '#sandbox/ledger';
import { addToBag, dropOff } from '#sandbox/recycling';
import { demoUser } from '#sandbox/seed/users';
import { testClient } from '#sandbox/testClient';
import { changeTimeouts } from '#test/changeTimeouts';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { LevelsActions } from './levelsSlice';
import { ensureUpdateStream, levelWatchers, openUpdateStream, setRefreshAhead } from './levelsWorkflows';

const sandbox = serveSandbox();
let streams: ReturnType<typeof updateStreams>;
let app: ReturnType<typeof startApp>;

function startApp() {
  const prizes = [challengeWatchers, lotteryWatchers, refetchWatchers];
  const watchers = [levelWatchers, missionWatchers, streakWatchers, ...prizes].flatMap((list) => list());
  const store = makeStore({ watchers });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  return store;
}

const allow = (...ids: string[]) =>
  app.dispatch(AppInfoActions.setParams({ accessLevels: Object.fromEntries(ids.map((id) => [id, { id }])) }));

const requestStream = () => app.dispatch(LevelsActions.getGamificationUpdateStream({ initTimeStamp: Date.now() }));

async function openStream() {
  requestStream();
  await until(() => app.getState().levels.isStreamConnection);
}

/** Sends updates, and waits until the app has had them all. */
async function push(...updates: Update[]) {
  const treasure = Number(Math.random().toString().slice(2, 8));
  const last = { type: 'balance', payload: { case: 'balancePayload', value: { treasure } } } as const;
  let hasCome = false;
  // At once: the balance that is fetched after a stream's begin may come just then.
  const leave = app.subscribe(() => (hasCome ||= app.getState().balance.treasure === treasure));
  streams.push(demoUser, ...updates, last);
  await until(() => hasCome);
  leave();
}

const cards = () => app.getState().overlayGamification.items;
const floating = () => app.getState().floatingRewards.items;

beforeAll(() => {
  streams = updateStreams(sandbox);
});
beforeEach(() => {
  accessToken.value = issueToken(sandbox.state, demoUser);
  app = startApp();
  allow('SHOW_MISSIONS', 'SHOW_STREAKS', 'SHOW_LOTTERY');
});
afterEach(async () => {
  jest.restoreAllMocks();
  app.dispatch(UserActions.logout());
  accessToken.value = '';
  await until(() => !streams.countOf(demoUser));
});

describe('a drop-off', () => {
  test('brings its receipts, the balance and the level', async () => {
    await openStream();
    const client = testClient(sandbox);
    await client.signIn();
    const scans = await client.post('/scans/multi_pre', {
      type: 'barcodes',
      items: [{ code: '9520001100215', code_type: 'ean13' }],
    });
    const before = app.getState().balance;
    app.dispatch(LevelsActions.resetRecyclingBagData());
    expect(app.getState().levels.recycleReceiptBagData).toBeNull();

    const scanIds = scans.body.results.map(({ _id }: { _id: string }) => _id);
    await client.post('/scans/recycle', { stationId: 'stockholm-1', scanIds });
    await until(() => app.getState().levels.recycleReceiptChallengesData);
    const { levels, balance } = app.getState();
    expect(levels.recycleReceiptBagData).toMatchObject([{ id: scanIds[0], reward: { points: expect.any(Number) } }]);
    expect(levels.recycleReceiptTreasuresData).toEqual([]);
    expect(levels.recycleReceiptLevelsData).toBeNull();
    expect(balance.points).toBeGreaterThan(before.points);
    expect(balance.currentUserXp).toBe(levels.balanceStream.totalXp);
  });

  test('may send its receipts in any order; an empty one has arrived too', async () => {
    await openStream();
    app.dispatch(LevelsActions.resetRecyclingBagData());
    const receipt = (action: string, ...ids: string[]): Update => ({
      type: 'recycleReceipts',
      action,
      payload: { case: 'recycleReceiptsPayload', value: { recycleReceipts: ids.map((id) => ({ id })) } },
    });
    await push(receipt('CHALLENGES'), { type: 'recycleReceipts', action: 'TREASURES' });
    expect(app.getState().levels).toMatchObject({
      recycleReceiptChallengesData: [],
      recycleReceiptTreasuresData: null,
      recycleReceiptBagData: null,
    });
    await push(receipt('TREASURES', 'chest'), receipt('RECYCLEBAG', 'can', 'jar'));
    expect(app.getState().levels).toMatchObject({
      recycleReceiptTreasuresData: [{ id: 'chest' }],
      recycleReceiptBagData: [{ id: 'can' }, { id: 'jar' }],
    });
  });
});

const levelUpdate = (currentUserXp: number, currentLevel: number): Update => ({
  type: 'level',
  payload: { case: 'levelPayload', value: { currentUserXp, currentLevel } },
});

describe('a level', () => {
  test('is congratulated on once its goal is reached', async () => {
    await openStream();
    app.dispatch(LevelsActions.getUserGamificationState());
    await until(() => app.getState().levels.levels.length);
    const { levels, currentLevel, loading } = app.getState().levels;
    const { totalGoal } = levels.find(({ level }) => level === currentLevel + 1)!;
    expect(loading).toBe(false);

    await push(levelUpdate(totalGoal - 1, currentLevel));
    expect(cards()).toEqual([]);
    await push(levelUpdate(totalGoal, currentLevel + 1), levelUpdate(totalGoal + 1, currentLevel + 1));
    expect(cards()).toMatchObject([{ type: 'level', title: `You reached level ${currentLevel + 1}!`, visible: true }]);
    expect(app.getState().levels).toMatchObject({
      currentLevel: currentLevel + 1,
      latestAchievedLevelUp: { achievedLevel: currentLevel + 1, achievedLevelTotalGoal: totalGoal },
    });
  });

  test('is no rise when it is heard of for the first time', async () => {
    app.dispatch(LevelsActions.getLevels({ currentLevel: 0 }));
    await until(() => app.getState().levels.levels.length);
    await openStream();
    expect(app.getState().levels.currentLevel).toBeGreaterThan(0);
    expect(cards()).toEqual([]);
  });

  test('is congratulated on also when the stream was lost meanwhile', async () => {
    await openStream();
    app.dispatch(LevelsActions.getLevels({ currentLevel: 0 }));
    await until(() => app.getState().levels.levels.length);
    const { levels, currentLevel } = app.getState().levels;
    app.dispatch(LevelsActions.getGamificationUpdateStreamError(new Error('lost')));
    await push(levelUpdate(levels.find(({ level }) => level === currentLevel + 1)!.totalGoal, currentLevel + 1));
    expect(cards()).toMatchObject([{ type: 'level' }]);
  });

  test('stays when an answer from before it comes late', async () => {
    app.dispatch(LevelsActions.getUserGamificationState());
    await until(() => app.getState().levels.levels.length);
    await openStream();
    const { currentLevel, nextLevelTotalGoal } = app.getState().levels;
    const letThrough = sandbox.hold({ on: 'GetUserGamificationState', times: 1, afterwards: true });
    app.dispatch(LevelsActions.getUserGamificationState());
    await until(() => !sandbox.state.disturbances.length);
    bookEntries(sandbox, newEntry(demoUser.id, 'treasure', { xp: nextLevelTotalGoal }));
    await until(() => cards().length);
    letThrough();
    await until(() => !app.getState().levels.loading);
    expect(app.getState().levels.currentLevel).toBeGreaterThan(currentLevel);
  });

  test('is 0 for a user of whom the service knows none yet', () => {
    app.dispatch(LevelsActions.getUserGamificationState());
    app.dispatch(LevelsActions.getUserGamificationStateSuccess({ success: true }));
    expect(app.getState().levels).toMatchObject({ currentLevel: 0, loading: false });
  });
});

describe('missions', () => {
  const missionUpdate = (action: string, itemsAmount: number): Update => ({
    type: 'mission',
    action,
    payload: {
      case: 'missionPayload',
      value: {
        status: action === 'done' ? MissionStatusEnum.SUCCESS : MissionStatusEnum.IN_PROGRESS,
        tasks: [
          { taskId: 'scan_5', status: MissionStatusEnum.IN_PROGRESS, itemsAmount },
          { taskId: 'recycle_glass' },
          { taskId: 'unknown', itemsAmount: 9 },
        ],
        reward: { tickets: 2 },
      },
    },
  });

  test('move on task by task, and a completed one makes room for the next', async () => {
    await openStream();
    app.dispatch(MissionsActions.getActiveMissions());
    await until(() => app.getState().missions.activeMission?.id);

    await push(missionUpdate('update', 3));
    const { activeMission, updatedTasks } = app.getState().missions;
    expect(activeMission?.tasks?.map(({ itemsAmount }) => itemsAmount)).toEqual([3, 0]);
    expect(updatedTasks).toMatchObject([{ taskId: 'scan_5', itemsAmount: 3, task: { value: 5 } }]);
    expect(cards()).toEqual([]);

    await push(missionUpdate('done', 5));
    expect(cards()).toMatchObject([
      { title: 'You completed Mission 4!', reward: { tickets: 2, showTreasure: true, isAvailable: true } },
    ]);
    expect(app.getState().missions).toMatchObject({
      isMissionDone: true,
      missionReward: { tickets: 2 },
      updatedTasks: [],
    });
    await until(() => app.getState().missions.activeMission?.status === MissionStatusEnum.IN_PROGRESS);
  });

  test('are congratulated on without a number when the mission was never fetched', async () => {
    await openStream();
    await push(missionUpdate('done', 5));
    expect(cards()).toMatchObject([{ subtitle: '', title: 'Mission completed' }]);
  });

  test('are left alone where the market has none', async () => {
    allow('SHOW_STREAKS');
    await openStream();
    await push(missionUpdate('done', 5));
    expect(app.getState().missions.isMissionDone).toBe(false);
  });
});

describe('streaks', () => {
  const streakUpdate = (streakInRow: number, streakId = 'streak-SCAN_DAILY'): Update => ({
    type: 'streak',
    action: 'done',
    payload: {
      case: 'streakPayload',
      value: {
        streakId,
        status: MissionStatusEnum.SUCCESS,
        tasks: [{ taskId: 'scan_daily', streakInRow, task: { extra: { rewardsAfterXTimes: 5 } } }],
        reward: { points: 15, expireDate: '2030-01-01' },
      },
    },
  });

  test('float a reward each day, and bring a treasure every few days', async () => {
    await openStream();
    app.dispatch(StreaksActions.getActiveStreaks());
    await until(() => app.getState().streaks.activeStreaks.length);

    await push(streakUpdate(4), streakUpdate(4, 'of somebody else'));
    expect(app.getState().streaks.activeStreaks).toMatchObject([
      { status: 'SUCCESS', tasks: [{ streakInRow: 4 }] },
      { status: 'IN_PROGRESS' },
      { status: 'IN_PROGRESS' },
    ]);
    expect(floating()).toMatchObject([{ type: 'streak', icon: 'streakFirstDays', reward: { points: 15 } }]);
    expect(cards()).toEqual([]);

    await push(streakUpdate(5));
    expect(floating()).toHaveLength(2);
    expect(cards()).toMatchObject([
      { type: 'SCAN_DAILY', title: '5 days in a row', reward: { showTreasure: true, expireDate: '2030-01-01' } },
    ]);
  });
});

test('lottery tickets float by; the first ones of a lottery are announced', async () => {
  await openStream();
  const { response } = await grpcGamificationClient.unaryCall('getLotteries', 'GetLotteriesRequest', {});
  const [lottery] = normalizeLotteries(response);
  const other = { ...lottery!, subSystemId: 'other', userTickets: 4 };
  app.dispatch(LotteryActions.getActiveLotteriesSuccess([lottery!, other]));

  const tickets = (lotterySubSystemId: string, userTickets: number) => ({ lotterySubSystemId, userTickets });
  const lotteries = [tickets(lottery!.subSystemId, 0), tickets(lottery!.subSystemId, 2), tickets('other', 1)];
  // The service's own numbers are fetched at once, and may come first.
  const seen: number[][] = [];
  app.subscribe(() => seen.push(app.getState().lotteries.activeLottery.map(({ userTickets }) => userTickets)));
  await push({ type: 'lottery', payload: { case: 'lotteriesPayload', value: { lotteries } } });
  expect(floating()).toMatchObject([{ type: 'lottery', reward: { tickets: 3 } }]);
  expect(seen).toContainEqual([2, 4]);
  expect(app.getState().levels.streamChallengesData).toMatchObject([{ id: lottery!.id, userTickets: 2 }]);
});

test('a challenge is announced with its first item and celebrated at its end', async () => {
  await openStream();
  const challenge = (name: string, challengeStatus: string, more = {}) => ({
    name,
    extraInfo: { challengeStatus },
    ...more,
  });
  const challengesUpdate = (action: string): Update => ({
    type: 'challenges',
    action,
    payload: {
      case: 'challengesPayload',
      value: {
        challengePayload: [
          challenge('Begun', 'PENDING', { itemsAmount: 1 }),
          challenge('Going on', 'PENDING', { itemsAmount: 2 }),
          challenge('Without a reward', 'SUCCESS'),
          challenge('Worth a little', 'SUCCESS', { reward: { cashFloat: 0.5, tickets: 3 } }),
        ],
      },
    },
  });
  await push(challengesUpdate('REMOVE'), challengesUpdate('UPDATE'));
  expect(app.getState().levels.streamChallengesData).toMatchObject([{ name: 'Begun', isChallenge: true }]);
  expect(cards()).toMatchObject([
    { title: 'Without a reward', icon: 'challenge', reward: { isAvailable: false } },
    { title: 'Worth a little', reward: { isAvailable: true, tickets: 3 } },
  ]);
});

test('the lists hear of a challenge that a review has completed', async () => {
  const litter = () => app.getState().challenges.challenges.find(({ id }) => id === 'challenge-litter');
  sandbox.state.challengePhotos.push({ owner: demoUser.id, challengeId: 'challenge-litter', count: 1 });
  app.dispatch(ChallengeActions.getChallenges());
  await until(() => litter()?.challengeStatus === 'UNDER_REVIEW');
  await openStream();
  sandbox.steer.reviewPhotos({ isApproved: true });
  await until(() => litter()?.challengeStatus === 'SUCCESS');
});

test('the lists hear of the tickets that another phone has brought', async () => {
  const tickets = () => app.getState().lotteries.activeLottery.find(({ id }) => id === 'lottery-spa')?.userTickets;
  app.dispatch(LotteryActions.getActiveLotteries());
  await until(() => tickets() === 1);
  await openStream();
  const [soap] = addToBag(sandbox, demoUser, [{ code: '9520001500374' }]);
  dropOff(sandbox, demoUser, [soap!.id], 'stockholm-1');
  await until(() => tickets() === 2);
});

test('treasures gather until they have been looked at', async () => {
  await openStream();
  const treasureUpdate = (...ids: string[]): Update => ({
    type: 'treasure',
    payload: { case: 'treasurePayload', value: { treasures: ids.map((treasureId) => ({ treasureId })) } },
  });
  await push(treasureUpdate('a', 'b'), treasureUpdate('c'));
  const { treasure, showTreasureClaimedOverlay } = app.getState().missions;
  expect(treasure.map(({ treasureId }) => treasureId)).toEqual(['a', 'b', 'c']);
  expect(showTreasureClaimedOverlay).toBe(true);
  app.dispatch(MissionsActions.setTreasureClaimedOverlay({ showTreasureClaimedOverlay: false, treasure: [] }));
  expect(app.getState().missions.treasure).toEqual([]);
});

test('messages of an unknown kind, and those that carry something else, change nothing', async () => {
  await openStream();
  await push();
  const before = app.getState();
  const value = { currentUserXp: 7 };
  const kinds = ['weather', 'toString', 'mission', 'streak', 'lottery', 'challenges', 'treasure', 'balance'];
  await push(
    ...kinds.map((type): Update => ({ type, action: 'done', payload: { case: 'levelPayload', value } })),
    { type: 'level', action: 'constructor', payload: { case: 'treasurePayload', value: { total: 1 } } },
    { type: 'level' },
  );
  const { balance, levels, ...others } = app.getState();
  expect({ ...balance, treasure: 0 }).toEqual({ ...before.balance, treasure: 0 });
  expect({ ...levels, balanceStream: {} }).toEqual({ ...before.levels, balanceStream: {} });
  expect(others).toEqual({ ...others, missions: before.missions, streaks: before.streaks });
  expect([...cards(), ...floating()]).toEqual([]);
});

describe('the stream', () => {
  test('applies messages in their order, however slow the reports are', async () => {
    await openStream();
    jest
      .spyOn(AnalyticsService, 'sendEvent')
      .mockImplementation(() => new Promise((resolve) => setTimeout(resolve, Math.random() * 20, null)));
    const seen: number[] = [];
    app.subscribe(() => {
      const { currentLevel } = app.getState().levels;
      if (seen.at(-1) !== currentLevel) seen.push(currentLevel);
    });
    const levels = Array.from({ length: 40 }, (_, index) => index + 100);
    await push(...levels.map((level) => levelUpdate(1, level)));
    expect(seen.filter((level) => level >= 100)).toEqual(levels);
  });

  /** Each stream begins with the user's real level. */
  const nextStream = () => until(() => app.getState().levels.currentLevel !== 77);

  test('is one at a time', async () => {
    await openStream();
    await push(levelUpdate(5, 77));
    requestStream();
    requestStream();
    await nextStream();
    await until(() => streams.countOf(demoUser) === 1);
    const lotteries = [{ lotterySubSystemId: 'a', userTickets: 1 }];
    await push({ type: 'lottery', payload: { case: 'lotteriesPayload', value: { lotteries } } });
    expect(floating()).toHaveLength(1);
    expect(app.getState().levels.isStreamConnection).toBe(true);
  });

  test('follows upon one that has ended well', async () => {
    await openStream();
    await push(levelUpdate(5, 77));
    streams.end();
    await nextStream();
    await push(levelUpdate(5, 78));
    expect(app.getState().levels.currentLevel).toBe(78);
  });

  test('is asked for ever more seldom when the service ends each one at once', async () => {
    const open = jest.spyOn(streams, 'open').mockImplementation(async function* () {});
    requestStream();
    await new Promise((resolve) => setTimeout(resolve, 3500));
    expect(open.mock.calls.length).toBeLessThanOrEqual(4);
    open.mockRestore();
  });

  test('opens again when its connection broke, and nothing that happened meanwhile is missed', async () => {
    await openStream();
    streams.drop();
    await until(() => !app.getState().levels.isStreamConnection);
    bookEntries(sandbox, newEntry(demoUser.id, 'treasure', { points: 30 }));
    await until(() => app.getState().levels.isStreamConnection);
    await until(() => app.getState().balance.points === balanceOf(sandbox.state, demoUser).points);
    expect(streams.countOf(demoUser)).toBe(1);
  });

  test('leaves what was missed to a renewal of all data that is about to follow', async () => {
    await openStream();
    const { points } = app.getState().balance;
    streams.drop();
    await until(() => !app.getState().levels.isStreamConnection);
    bookEntries(sandbox, newEntry(demoUser.id, 'treasure', { points: 30 }));
    setRefreshAhead(true);
    await until(() => app.getState().levels.isStreamConnection);
    await push();
    await sleep(100);
    expect(app.getState().balance.points).toBe(points);
    setRefreshAhead(false);
  });

  test.each([
    ['with the first stream', () => app.dispatch<Action>(ScannerActions2.scan({ items: [], type: 'barcodes' }))],
    ['once a broken one is replaced', () => openStream().then(streams.drop)],
  ])('shows what a scan without it has moved on, %s', async (_when, begin) => {
    const scanned = () => app.getState().missions.activeMission?.tasks?.[0]?.itemsAmount;
    const days = () => dailyStreakOf(app.getState().streaks.activeStreaks)?.tasks[0]?.streakInRow;
    app.dispatch(MissionsActions.getActiveMissions());
    app.dispatch(StreaksActions.getActiveStreaks());
    await until(() => scanned() === 2 && days() === 3);
    await begin();
    await until(() => !streams.countOf(demoUser));
    addToBag(sandbox, demoUser, [{ code: '9520001100215' }]);
    requestStream();
    await until(() => scanned() === 3 && days() === 4);
  });

  test('is replaced at once after long service, and ever more seldom when nobody answers', async () => {
    await openStream();
    const pauses: unknown[] = [];
    changeTimeouts((ms) => {
      const isPause = ms >= 1000 && ms !== 10_000; // that is how long a stream may take to open
      if (isPause) pauses.push(ms);
      return isPause ? 0 : ms;
    });
    const { now } = Date;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 60_000);
    sandbox.steer.disturb({ on: 'GamificationUpdatesStream', status: 503 });
    streams.drop();
    await until(() => pauses.length > 6);
    expect(pauses.slice(0, 7)).toEqual([1000, 2000, 4000, 8000, 16000, 30000, 30000]);
  });

  test.each([
    ['by each phone in a second of its own', 61_000, 1],
    ['at once for who has just scanned', 20_000, 0],
  ])('is replaced %s', async (_when, sinceScan, times) => {
    await openStream();
    await push(levelUpdate(5, 77));
    await app.run(openUpdateStream).toPromise();
    const chance = jest.spyOn(jitter, 'jitter');
    const { now } = Date;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + sinceScan);
    streams.end();
    await nextStream();
    expect(chance).toHaveBeenCalledTimes(times);
  });

  test('is replaced before something important when it was silent for so long that it may be dead', async () => {
    await openStream();
    await app.run(ensureUpdateStream).toPromise();
    await push(levelUpdate(5, 77));
    const { now } = Date;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 61_000);
    bookEntries(sandbox, newEntry(demoUser.id, 'treasure', { points: 30 }));
    await app.run(ensureUpdateStream).toPromise();
    expect(app.getState().levels.currentLevel).not.toBe(77);
    await until(() => app.getState().balance.points === balanceOf(sandbox.state, demoUser).points);
  });

  test('ends with the session, and nothing of it is left', async () => {
    await openStream();
    const lotteries = [{ userTickets: 1 }];
    const challengePayload = [{ extraInfo: { challengeStatus: 'SUCCESS' } }];
    await push(
      levelUpdate(5, 77),
      { type: 'lottery', payload: { case: 'lotteriesPayload', value: { lotteries } } },
      { type: 'challenges', action: 'UPDATE', payload: { case: 'challengesPayload', value: { challengePayload } } },
    );
    expect([cards().length, floating().length]).toEqual([1, 1]);
    streams.push(demoUser, levelUpdate(6, 78));
    app.dispatch(UserActions.logout());
    const after = app.getState();
    streams.push(demoUser, levelUpdate(7, 79));
    await until(() => !streams.countOf(demoUser));
    await new Promise((resolve) => setTimeout(resolve, 30));
    expect(app.getState()).toBe(after);
    expect(after.levels).toMatchObject({ currentLevel: 0, isStreamConnection: false });
    expect(after.balance.currentUserXp).toBe(0);
    expect([...cards(), ...floating()]).toEqual([]);
  });
});

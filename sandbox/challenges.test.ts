import { challengeMessage, progressOf, reviewPhotos } from './challenges';
import { DAY } from './days';
import { announce } from './grpc/announcements';
import { updateStreams } from './grpc/updateStreams';
import { balanceOf } from './ledger';
import { claimPrize, pastLotteries, runningLotteries } from './lotteries';
import { addToBag, dropOff, lookUp, removeFromBag } from './recycling';
import { createSandbox } from './sandbox';
import { challenges } from './seed/challenges';
import { demoUser as user, friendUser } from './seed/users';

function play() {
  const sandbox = createSandbox();
  const { state } = sandbox;
  announce(sandbox);
  const station = state.stations.find(
    ({ data }) => data.public && data.status === 'APPROVED' && data.type_id.length === 4,
  )!;
  const scan = (code: string, times = 1) =>
    addToBag(
      sandbox,
      user,
      Array.from({ length: times }, () => ({ code })),
    );
  return {
    sandbox,
    station,
    scan,
    recycle: (code: string, times = 1) =>
      dropOff(
        sandbox,
        user,
        scan(code, times).map(({ id }) => id),
        station._id,
      ),
    paid: (id: string) => state.history.filter(({ challenge_id }) => challenge_id === id),
    statusOf: (id: string) =>
      progressOf(
        state,
        user.id,
        challenges.find((one) => one.id === id)!,
      ).status,
  };
}

test('the package that reaches the goal pays, and none after it', () => {
  const { recycle, paid, statusOf } = play();
  recycle('9520001300233', 2);
  expect(statusOf('challenge-tins')).toBe('PENDING');
  recycle('9520001300233', 2);
  recycle('9520001300233');
  expect(statusOf('challenge-tins')).toBe('SUCCESS');
  expect(paid('challenge-tins')).toMatchObject([{ points: 50 }]);
});

test('a package in a shared bag counts for its owner, whoever drops it off', () => {
  const { sandbox, station, paid } = play();
  const household = sandbox.state.households.find(({ owner }) => owner === friendUser.id)!;
  household.members.push(user.id);
  const codes = [...Array<string>(5).fill('9520001300233'), '9520001100215'];
  const scans = addToBag(
    sandbox,
    user,
    codes.map((code) => ({ code, groupId: household.id })),
  );
  const push = jest.spyOn(updateStreams(sandbox), 'push');
  dropOff(
    sandbox,
    friendUser,
    scans.map(({ id }) => id),
    station._id,
  );
  expect(paid('challenge-tins')).toMatchObject([{ owner: user.id, points: 50 }]);
  const tickets = expect.objectContaining({ type: 'lottery' });
  expect(push).toHaveBeenCalledWith({ id: user.id }, tickets);
  expect(push).not.toHaveBeenCalledWith({ id: friendUser.id }, tickets);
});

test('taking a scan back and making it again pays no second time', () => {
  const { sandbox, scan, paid } = play();
  removeFromBag(sandbox, user, scan('9520001400155', 3)[2]!.id);
  scan('9520001400155');
  expect(paid('challenge-snacks')).toHaveLength(1);
});

test('photos pay for the items that they showed, or after their review', () => {
  const { sandbox, recycle, paid, statusOf } = play();
  sandbox.state.challengePhotos.push(
    { owner: user.id, challengeId: 'challenge-cups', count: 2 },
    { owner: user.id, challengeId: 'challenge-litter', count: 1 },
  );
  recycle('paper-cup', 3);
  expect(paid('challenge-cups')).toMatchObject([{ points: 10 }]);
  expect(statusOf('challenge-litter')).toBe('UNDER_REVIEW');
  reviewPhotos(sandbox, true);
  expect(paid('challenge-litter')).toMatchObject([{ cash: 5 }]);
});

test('a draw is won only with a ticket, and a package over the daily limit brings none', () => {
  const { sandbox, recycle } = play();
  recycle('9520001100215', 2);
  const push = jest.spyOn(updateStreams(sandbox), 'push');
  recycle('9520001100215');
  expect(push).not.toHaveBeenCalledWith(expect.anything(), expect.objectContaining({ type: 'lottery' }));
  sandbox.steer.drawLottery({ id: 'lottery-spring', stage: 'Won' });
  const { cash } = balanceOf(sandbox.state, user);
  expect(pastLotteries(sandbox.state, user.id)[0]).toMatchObject({ id: 'lottery-spring', userTickets: 2 });
  expect(claimPrize(sandbox, friendUser.id, 'lottery-spring')).toBeUndefined();
  claimPrize(sandbox, user.id, 'lottery-spring');
  expect(balanceOf(sandbox.state, user).cash).toBe(cash + 500);
});

test('a market without money gives its prizes in Coins', () => {
  const { sandbox, recycle, paid } = play();
  const { state } = sandbox;
  state.users.find(({ id }) => id === user.id)!.app_data.country = 'BR';
  state.challengePhotos.push({ owner: user.id, challengeId: 'challenge-litter', count: 1 });
  reviewPhotos(sandbox, true);
  expect(paid('challenge-litter')).toMatchObject([{ cash: 0, points: 50 }]);
  recycle('9520001100215');
  sandbox.steer.drawLottery({ id: 'lottery-spring', stage: 'Won' });
  expect(pastLotteries(state, user.id)[0]?.prizesData[0]?.prize).toEqual({ cash: 0, points: 5000 });
  expect(claimPrize(sandbox, user.id, 'lottery-spring')).toEqual({ cash: 0, points: 5000 });
});

describe('as time goes by', () => {
  afterEach(() => jest.useRealTimers());

  test('a challenge leaves the lists after its last day', () => {
    const { sandbox } = play();
    const isListed = (one: (typeof challenges)[number]) =>
      challengeMessage(sandbox.state, friendUser.id, one).showInList ? [one.id] : [];
    expect(challenges.flatMap(isListed)).toContain('challenge-tins');
    jest.useFakeTimers({ now: Date.now() + 70 * DAY });
    expect(challenges.flatMap(isListed)).toEqual(['challenge-first', 'challenge-cartons', 'challenge-glass']);
  });

  test('a lottery waits for its draw after its last day', () => {
    const { sandbox, recycle } = play();
    recycle('9520001100215');
    const running = () => runningLotteries(sandbox.state, user.id).map(({ id }) => id);
    expect(running()).toEqual(['lottery-spring', 'lottery-spa']);
    jest.useFakeTimers({ now: Date.now() + 15 * DAY });
    expect(running()).toEqual(['lottery-spring']);
    jest.setSystemTime(Date.now() + 10 * DAY);
    expect(running()).toEqual([]);
    expect(pastLotteries(sandbox.state, user.id)[0]).toMatchObject({ id: 'lottery-spring', status: 1, userTickets: 1 });
  });

  test('the daily limit ends at midnight', () => {
    jest.useFakeTimers({ now: new Date(2030, 6, 1, 23, 30) });
    const { sandbox, scan } = play();
    const code = '9520001100215';
    scan(code);
    expect(lookUp(sandbox.state, user, { code }).overLimit).toBe(true);
    jest.setSystemTime(new Date(2030, 6, 2, 0, 30));
    expect(lookUp(sandbox.state, user, { code }).overLimit).toBe(false);
  });
});

import { announce, currentLevel } from './grpc/announcements';
import type { StreakType } from './grpc/seed';
import { updatePlayer, validationOf } from './journey';
import {
  MissionStatusEnum as Status,
  TreasureStatusEnum as ChestStatus,
} from './proto/tobrin/gamification/v1/mission_pb';
import { addToBag, dropOff } from './recycling';
import { createSandbox } from './sandbox';
import { demoUser } from './seed/users';

function play() {
  const sandbox = createSandbox();
  announce(sandbox);
  const { state, steer } = sandbox;
  const station = state.stations.find(({ data }) => data.public && data.status === 'APPROVED')!;
  station.data.ignore_conditions = true;
  const seeded = state.history.length;
  const player = () => updatePlayer(state, demoUser.id);
  const codeOf = (name: string) => state.packages.find((one) => one.name.includes(name))!.code;
  const bag: string[] = [];
  return {
    steer,
    player,
    scan(...names: string[]) {
      for (const name of names) bag.push(addToBag(sandbox, demoUser, [{ code: codeOf(name) }])[0]!.id);
    },
    dropOff: () => dropOff(sandbox, demoUser, bag.splice(0), station._id),
    wait: (days: number) => Array.from({ length: days }, steer.passDay),
    level: () => currentLevel(state, demoUser),
    refusal: () => validationOf(player()).validationError,
    inRow: (type: StreakType) => player().streaks[type].tasks[0]?.streakInRow,
    earned: (type: string) => state.history.slice(seeded).filter((entry) => entry.type === type),
  };
}

test('from the seed, one drop-off reaches a level and a chest, and a second finishes a challenge', () => {
  const { scan, dropOff, level, earned } = play();
  expect(level()).toBe(2);
  scan('cider', 'Orange', 'pastilles');
  dropOff();
  expect(level()).toBe(3);
  expect(earned('treasure')).toMatchObject([{ points: 25, mission_counter: 4 }]);
  scan('Oat', 'crispbread', 'Paper cup');
  dropOff();
  expect(earned('trophy_reward')).toMatchObject([{ points: 40 }]);
  expect(earned('treasure')).toHaveLength(1);
});

test('a package counts once a day, and the next mission opens a day after the last', () => {
  const { scan, wait, refusal, player, inRow } = play();
  scan('pesto', 'Oat', 'Oat');
  expect(refusal()).toBe('');
  wait(1);
  scan('Oat');
  expect([refusal(), inRow('MISSION')]).toEqual(['WAIT_FOR_NEXT_TIME', 2]);
  wait(1);
  expect([refusal(), player().mission.missionCounter]).toEqual(['', 5]);
  wait(7);
  expect(player().pastMissions.slice(0, 2)).toMatchObject([
    { mission: { missionCounter: 5, status: Status.FAILED } },
    { treasure: { status: ChestStatus.EXPIRED } },
  ]);
  expect(inRow('MISSION')).toBe(0);
});

test('a mission that was done elsewhere takes no scans, and makes room a day later', () => {
  const { steer, scan, wait, refusal, player, earned } = play();
  steer.completeMissionsByOtherAccount();
  scan('pesto', 'Oat', 'Orange');
  expect([refusal(), earned('mission')]).toEqual(['WRONG_DEVICEUID', []]);
  wait(1);
  expect([refusal(), player().mission.missionCounter]).toEqual(['', 5]);
});

test('the daily streak counts a day once, gives a chest on the fifth, and breaks after a day off', () => {
  const { scan, dropOff, wait, inRow, earned } = play();
  scan('Oat', 'Orange');
  expect(inRow('SCAN_DAILY')).toBe(4);
  wait(1);
  scan('Oat');
  dropOff();
  expect(earned('treasure')).toMatchObject([{ extra: { type: 'SCAN_DAILY', streak_in_row: 5 } }]);
  wait(2);
  expect(inRow('SCAN_DAILY')).toBe(0);
});

test('the weekly streak counts one drop-off a week', () => {
  const { scan, dropOff, wait, inRow } = play();
  const counts = [0, 6, 1, 14].map((days) => {
    wait(days);
    scan('Oat');
    dropOff();
    return inRow('RECYCLE');
  });
  expect(counts).toEqual([5, 5, 6, 1]);
});

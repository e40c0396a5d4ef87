import { openChests, passDay, playerNow, playScans, validationOf } from './journey';
import { createSandbox } from './sandbox';
import { newScan } from './scan';
import { demoUser } from './seed/users';

const { id } = demoUser;
const jar = (overLimit = false) => newScan({ owner: id, code: '1', product: null, material: 'glass', overLimit });

test('a completed mission leaves one chest, and the next opens a day later', () => {
  const sandbox = createSandbox();
  const isOpen = () => validationOf(playerNow(sandbox.state, id)).isMissionValid;
  playScans(sandbox, id, [jar(), jar(), jar(true)]);
  expect(isOpen()).toBe(true);
  playScans(sandbox, id, [jar()]);
  expect(isOpen()).toBe(false);
  expect(openChests(sandbox, id)).toMatchObject([{ points: 25, mission_counter: 4 }]);
  expect(openChests(sandbox, id)).toEqual([]);
  passDay(sandbox);
  expect(playerNow(sandbox.state, id).mission.missionCounter).toBe(5);
});

test('a streak counts a day once, gives a chest on the fifth, and breaks after a day off', () => {
  const sandbox = createSandbox();
  const inRow = () => playerNow(sandbox.state, id).streak.tasks[0]?.streakInRow;
  playScans(sandbox, id, [jar(true)]);
  playScans(sandbox, id, [jar(true)]);
  expect(inRow()).toBe(4);
  passDay(sandbox);
  playScans(sandbox, id, [jar(true)]);
  expect(openChests(sandbox, id)).toMatchObject([{ extra: { streak_in_row: 5 } }]);
  passDay(sandbox);
  passDay(sandbox);
  expect(inRow()).toBe(0);
});

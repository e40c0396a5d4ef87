import { deviceStore } from '#/platform/keyValueStore';
import { accessToken } from '../token/accessToken';
import { doOnce } from './doOnce';
import { isInDoubt, setStage, settle, unsettledRequests, type Stage } from './stages';
import { forgetUnsettled } from './stored';
import { takeCutOff } from './outcome/tell';

const PAYMENT = { endpoint: 'simpleTransaction', content: '5 SEK', once: true };

/** Pays the same again, without an answer. Gives the key under which that has left, and calls `watch` on the way. */
async function press(watch: () => unknown = () => {}) {
  const keys: string[] = [];
  const send = async (key: string) => {
    keys.push(key);
    watch();
    throw new Error('The connection was lost');
  };
  await doOnce(PAYMENT, send).catch(() => undefined);
  return keys[0]!;
}

const stage = () => unsettledRequests(PAYMENT.endpoint)[0]?.stage;

beforeEach(forgetUnsettled);

test.each<[Exclude<Stage, 'settled'>, isInDoubt: boolean]>([
  ['lost', true],
  ['doubted', true],
  ['shown', false],
])('what is %s is still the same payment when it is sent again, and settled it is another', async (next, isOpen) => {
  const key = await press();
  setStage(key, next);
  expect([stage(), isInDoubt(key)]).toEqual([next, isOpen]);
  let onItsWay: unknown;
  expect(await press(() => (onItsWay = [stage(), isInDoubt(key)]))).toBe(key);
  expect(onItsWay).toEqual([isOpen ? 'sent again' : 'sent', isOpen]);
  settle(key);
  expect([stage(), isInDoubt(key)]).toEqual([undefined, false]);
  expect(await press()).not.toBe(key);
});

test('nobody wonders about what has been settled while its answer got lost', async () => {
  const key = await press();
  await press(() => settle(key));
  setStage(key, 'doubted');
  expect([stage(), isInDoubt(key)]).toEqual([undefined, false]);
});

test('the next session tells once of what was cut off, and then it is in doubt', async () => {
  const key = await press();
  accessToken.value = undefined;
  expect([stage(), await takeCutOff(), await takeCutOff(), stage()]).toEqual(['cut off', [key], [], 'doubted']);
  expect(await press()).toBe(key);
});

test('a full phone stores nothing, but its user reads of the doubt until it is settled', async () => {
  const full = jest.spyOn(deviceStore, 'set').mockImplementation(() => {
    throw new Error('No room');
  });
  const key = await press();
  expect([stage(), isInDoubt(key)]).toEqual([undefined, true]);
  settle(key);
  expect(isInDoubt(key)).toBe(false);
  full.mockRestore();
});

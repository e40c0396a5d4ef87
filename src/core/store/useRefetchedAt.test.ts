import { act, renderHook } from '@testing-library/react-native';
import { delay, put } from 'typed-redux-saga';
import { ChallengeActions, type ChallengeRecord } from '#/features/challenges/challengesSlice';
import { makeStore } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { noteServiceTime } from '../time/serviceClock';
import { TokenActions } from '../token/tokenSlice';
import { latest } from '../workflow/watch';
import { selectIsFailureSilent } from './phases';
import { useRefetchedAt } from './useRefetchedAt';
import { useSelect } from './useSelect';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const noon = new Date(2026, 5, 10, 12).getTime();

/** The service's clock. */
let ahead: number;
const now = () => Date.now() - ahead;

/** What each answer names, by when it is written. */
let nameEnd: (written: number) => number;
let requests: number;

function* serve() {
  requests++;
  const sentAt = Date.now();
  yield* delay(100);
  const endDate = new Date(nameEnd(now())).toISOString();
  const written = new Date(Math.floor(now() / SECOND) * SECOND).toISOString();
  yield* delay(100);
  noteServiceTime(written, sentAt);
  yield* put(ChallengeActions.getChallengesSuccess([{ endDate } as ChallengeRecord]));
}

const startStore = () => {
  const store = makeStore({ watchers: [latest(ChallengeActions.getChallenges, serve)] });
  store.dispatch(TokenActions.setAuthTokenSuccess());
  return store;
};
const show = (store: ReturnType<typeof startStore>, eachVisit: boolean) =>
  renderHook(() => {
    const ends = useSelect(() => (state) => state.challenges.challenges).map(({ endDate }) => endDate);
    return useRefetchedAt(ends, ChallengeActions.getChallenges, { eachVisit });
  }, inStore(store));

/** Step by step, as the hook draws only after each `act`. */
async function pass(time: number) {
  const end = Date.now() + time;
  while (Date.now() < end) await act(() => jest.advanceTimersToNextTimerAsync());
}

beforeEach(() => {
  requests = 0;
  ahead = 0;
  jest.useFakeTimers({ now: noon + 300 });
  noteServiceTime(new Date().toISOString(), Date.now());
});
afterEach(() => void jest.useRealTimers());

describe.each([0, 10 * MINUTE + 700, -10 * MINUTE, 30 * HOUR])('with a clock that is %i ms ahead', (difference) => {
  beforeEach(() => {
    ahead = difference;
  });

  test.each([true, false])(
    'a past time that differs in each answer is no reason to ask (each visit: %s)',
    async (eachVisit) => {
      for (const age of [0, 1, 20 * SECOND, 3 * HOUR]) {
        nameEnd = (written) => written - age;
        const store = startStore();
        const { unmount } = show(store, eachVisit);
        await pass(MINUTE);
        requests = 0;
        await pass(HOUR);
        expect([age, requests]).toEqual([age, 0]);
        unmount();
      }
    },
  );

  test.each([0, 1, SECOND, 30 * SECOND])('each end is asked for once, also %i ms after the minute', async (second) => {
    const round = 10 * MINUTE;
    const offset = 3 * MINUTE + second;
    nameEnd = (written) => Math.ceil((written - offset) / round) * round + offset;
    show(startStore(), true);
    await pass(MINUTE);
    requests = 0;
    await pass(HOUR);
    expect(requests).toBe(6);
  });
});

test('what has ended while nobody showed it is asked for by the next who does, who hears of no failure', async () => {
  const end = noon + 5 * MINUTE;
  nameEnd = () => end;
  const store = startStore();
  const { unmount } = show(store, false);
  await pass(MINUTE);
  unmount();
  jest.setSystemTime(end + MINUTE);
  requests = 0;
  show(store, false);
  expect(selectIsFailureSilent(ChallengeActions.getChallengesError())(store.getState())).toBe(true);
  await pass(HOUR);
  expect(requests).toBe(1);
});

test('what has ended a moment before it is shown is asked for within the minute', async () => {
  const end = noon + 5 * MINUTE + 10 * SECOND;
  nameEnd = () => end;
  const store = startStore();
  store.dispatch(ChallengeActions.getChallenges());
  await jest.advanceTimersByTimeAsync(SECOND);
  jest.setSystemTime(end + SECOND);
  requests = 0;
  show(store, false);
  await pass(MINUTE);
  expect(requests).toBe(1);
});

import { act, renderHook } from '@testing-library/react-native';
import { TokenActions } from '#/core/token/tokenSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { ChallengeActions, type ChallengeRecord } from './challengesSlice';
import { useFetchedChallenges } from './useFetchedChallenges';

const MINUTE = 60_000;

afterEach(() => void jest.useRealTimers());

test.each([
  ['completeByDate', 'at noon', 2, [12, 0]],
  ['unlockDate', 'at noon', 2, [12, 0]],
  ['completeByDate', 'with the day, after which all is renewed', 1, [23, 59, 59]],
])('challenges whose next %s is %s are asked for %i time(s)', async (name, _when, times, time) => {
  const end = new Date(2026, 5, 10, ...time);
  jest.useFakeTimers({ now: end.getTime() - 5 * MINUTE });
  const { record, timesOf } = recordActions();
  const store = makeStore({ middleware: record });
  store.dispatch(TokenActions.setAuthTokenSuccess());
  renderHook(() => useFetchedChallenges(true), inStore(store));
  const challenges = [-10, 0].map((minutes) => ({
    extraInfo: { [name]: new Date(end.getTime() + minutes * MINUTE).toISOString() },
  }));
  act(() => void store.dispatch(ChallengeActions.getChallengesSuccess(challenges as unknown as ChallengeRecord[])));
  const wait = (minutes: number) => act(() => void jest.advanceTimersByTime(minutes * MINUTE));
  wait(4);
  expect(timesOf(ChallengeActions.getChallenges)).toBe(1);
  wait(2);
  expect(timesOf(ChallengeActions.getChallenges)).toBe(times);
});

import { act, renderHook } from '@testing-library/react-native';
import { TokenActions } from '#/core/token/tokenSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { ChallengeActions, type ChallengeRecord } from './challengesSlice';
import { useFreshChallenges } from './useFreshChallenges';

const MINUTE = 60_000;

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test.each(['completeByDate', 'unlockDate'])('challenges are asked for again at the next %s', async (name) => {
  const { record, timesOf } = recordActions();
  const store = makeStore({ middleware: record });
  store.dispatch(TokenActions.setAuthTokenSuccess());
  renderHook(() => useFreshChallenges(true), inStore(store));
  const challenges = [-5, 5].map((minutes) => ({
    extraInfo: { [name]: new Date(Date.now() + minutes * MINUTE).toISOString() },
  }));
  act(() => void store.dispatch(ChallengeActions.getChallengesSuccess(challenges as unknown as ChallengeRecord[])));
  const wait = (minutes: number) => act(() => void jest.advanceTimersByTime(minutes * MINUTE));
  wait(4);
  expect(timesOf(ChallengeActions.getChallenges)).toBe(1);
  wait(2);
  expect(timesOf(ChallengeActions.getChallenges)).toBe(2);
});

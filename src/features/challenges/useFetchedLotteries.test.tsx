import { act } from '@testing-library/react-native';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { HeaderChallengesButton } from './components/HeaderChallengesButton';
import { LotteryActions, type LotteryRecord } from './lotteriesSlice';

const MINUTE = 60_000;

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('the scanner asks for the lotteries again once one has ended, so that none promises tickets any more', () => {
  const { record, timesOf } = recordActions();
  const store = makeStore({ middleware: record });
  store.dispatch(TokenActions.setAuthTokenSuccess());
  store.dispatch(AppInfoActions.setParams({ accessLevels: { SHOW_LOTTERY: { id: 'SHOW_LOTTERY' } } }));
  renderIn(store, <HeaderChallengesButton />);
  const endDate = new Date(Date.now() + 5 * MINUTE).toISOString();
  act(() => void store.dispatch(LotteryActions.getActiveLotteriesSuccess([{ endDate } as LotteryRecord])));
  const wait = (minutes: number) => act(() => void jest.advanceTimersByTime(minutes * MINUTE));
  wait(4);
  expect(timesOf(LotteryActions.getActiveLotteries)).toBe(1);
  wait(2);
  expect(timesOf(LotteryActions.getActiveLotteries)).toBe(2);
});

import { appState } from '#/platform/appState';
import { subscribeToDays } from '../dates/useToday';
import { noteServiceTime } from '../time/serviceClock';
import { selectUserAge } from './userSelectors';

beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 0, 23, 20) }));
afterEach(() => jest.useRealTimers());

test('a birthday is noticed without a new profile', () => {
  const state = { user: { dateOfBirth: '01-24-2014' } } as never;
  const read = selectUserAge();
  expect(read(state)).toBe(12);
  jest.setSystemTime(new Date(2027, 0, 24, 0, 1));
  expect(read({ ...(state as object) } as never)).toBe(13);
});

test('midnight is noticed after a sleep in which timers stood still', () => {
  const tell = jest.fn();
  const hear: Parameters<typeof appState.subscribe>[0][] = [];
  jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
    hear.push(listener);
    return () => undefined;
  });
  subscribeToDays(tell);
  jest.setSystemTime(new Date(2027, 0, 23, 23, 50)); // timers stand still
  hear.forEach((one) => one('active'));
  tell.mockClear();
  jest.advanceTimersByTime(15 * 60_000);
  expect(tell).toHaveBeenCalledTimes(1);
});

test('a phone whose clock is a day late keeps nobody a year younger', () => {
  noteServiceTime(new Date(2027, 0, 24, 20).toISOString(), Date.now());
  expect(selectUserAge()({ user: { dateOfBirth: '01-24-2009' } } as never)).toBe(18);
});

import { location, simulateLocation, type Position } from '#/platform/location/index.web';
import { getUserLocation, getUserLocationHighAccuracy } from './getUserLocation';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const messageOf = (fix: Promise<unknown>) => fix.then(String, ({ message }: Error) => message);

test.each([
  [1, 1, 'LOCATION_PERMISSION_DENIED'],
  [2, 1, 'LOCATION_UNAVAILABLE'],
  [3, 1, 'LOCATION_TIMEOUT'],
  [5, 1, 'LOCATION_ACTIVITY_DETECTION'],
  [4, 4, 'LOCATION_MAX_RETRIES_EXCEEDED'],
])('error %i of the phone is final after %i times', async (code, times, message) => {
  const watch = jest.spyOn(location, 'watch');
  simulateLocation(code);
  const outcome = messageOf(getUserLocation());
  await jest.runAllTimersAsync();
  expect(await outcome).toBe(message);
  expect(watch).toHaveBeenCalledTimes(times);
});

test('a phone that never answers is left alone after 5 seconds', async () => {
  const stop = jest.fn();
  jest.spyOn(location, 'watch').mockReturnValue(stop);
  const outcome = messageOf(getUserLocation());
  await jest.advanceTimersByTimeAsync(4999);
  expect(stop).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(await outcome).toBe('LOCATION_TIMEOUT');
  expect(stop).toHaveBeenCalled();
});

test.each([
  ['a better one that comes in time', 3000, 8],
  ['itself when the time is over', 6000, 2000],
])('a position from a cell tower gives way to %s', async (_case, time, accuracy) => {
  const at = (radius: number) => ({ coords: { accuracy: radius } }) as Position;
  jest.spyOn(location, 'watch').mockImplementation((_options, onPosition) => {
    const reports = [setTimeout(onPosition, 500, at(2000)), setTimeout(onPosition, time, at(8))];
    return () => reports.forEach(clearTimeout);
  });
  const fix = getUserLocationHighAccuracy();
  await jest.runAllTimersAsync();
  expect((await fix).coords.accuracy).toBe(accuracy);
});

test('the best of three fixes wins, the earlier one on a tie', async () => {
  const accuracies = [12, 8, 8];
  jest.spyOn(location, 'watch').mockImplementation((_options, onPosition) => {
    const timestamp = 3 - accuracies.length;
    const coords = { accuracy: accuracies.shift() } as Position['coords'];
    setTimeout(onPosition, 0, { coords, timestamp });
    return () => {};
  });
  const fix = getUserLocationHighAccuracy();
  await jest.runAllTimersAsync();
  expect(await fix).toEqual({ coords: { accuracy: 8 }, timestamp: 1 });
});

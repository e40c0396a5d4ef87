import { Platform } from 'react-native';
import { anew } from '#test/anew';
import type { simulateAppState } from '../appState';
import { location, LOCATION_ERRORS, simulateLocation, type LocationError, type Position } from './index';
import { location as phoneLocation } from './index.native';

const DAY = 86_400_000;

let mockMove: (position: Position) => void;
let mockLast: Position | undefined;
jest.mock('expo-location', () => ({
  LocationAccuracy: {},
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  getLastKnownPositionAsync: async () => mockLast,
  hasServicesEnabledAsync: async () => true,
  watchPositionAsync: async (_options: object, tell: typeof mockMove) => {
    mockMove = tell;
    return { remove: () => undefined };
  },
  reverseGeocodeAsync: async () => [{ country: 'Sweden' }],
}));

test("Android's geocoder, which holds up the app's requests, is left alone", async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  expect(await phoneLocation.addressesAt(59, 18)).toEqual([]);
});

test("a phone's watch tells of steps, and now and then of who stands still", async () => {
  const heard: number[] = [];
  const stop = phoneLocation.watch({ distanceFilter: 5 }, ({ timestamp }) => heard.push(timestamp / 1000), jest.fn());
  await new Promise((resolve) => setTimeout(resolve));
  const clock = jest.spyOn(Date, 'now');
  for (const seconds of [0, 5, 10, 15, 20]) {
    clock.mockReturnValue(seconds * 1000);
    mockMove({ coords: { latitude: 59, longitude: 18 }, timestamp: -300_000 } as Position); // the phone's clock is wrong
  }
  clock.mockRestore();
  stop();
  expect(heard).toEqual([0, 10, 20]);
});

test('the last position counts as new only by a clock that agrees with its time', async () => {
  const heard: number[] = [];
  for (const [latitude, error] of [
    [59, DAY],
    [68, 0],
  ] as const) {
    mockLast = { coords: { latitude, longitude: 18 }, timestamp: Date.now() + error } as Position;
    const stop = phoneLocation.watch({ maximumAge: 4000 }, ({ coords }) => heard.push(coords.latitude), jest.fn());
    await new Promise((resolve) => setTimeout(resolve));
    stop();
  }
  expect(heard).toEqual([68]);
});

test('who joins a watch that has just begun is not told where the phone was before', () => {
  jest.useFakeTimers();
  let tell: (position: object) => void = () => undefined;
  const watchPosition = (onPosition: typeof tell) => void (tell = onPosition);
  Object.assign(globalThis, { navigator: { geolocation: { watchPosition, clearWatch: () => undefined } } });
  const heard: number[] = [];
  const browser = anew(() => ({
    ...jest.requireActual<{ location: typeof location }>('./index'),
    ...jest.requireActual<{ simulateAppState: typeof simulateAppState }>('../appState'),
  }));
  const watch = () => browser.location.watch({}, ({ coords }) => heard.push(coords.latitude), jest.fn());
  const byTheSatellites = () => Date.now() + DAY; // the phone's clock is behind
  const move = (latitude: number) => tell({ coords: { latitude }, timestamp: byTheSatellites() });

  const stop = watch();
  move(59);
  stop();
  jest.advanceTimersByTime(60_000);
  const stops = [watch(), watch()];
  jest.advanceTimersByTime(1000);
  move(68);
  expect(heard).toEqual([59, 68, 68]);
  jest.advanceTimersByTime(10_000); // a browser tells nothing of who stands still
  expect(heard).toEqual([59, 68, 68, 68, 68]);

  browser.simulateAppState('background');
  jest.advanceTimersByTime(3_600_000);
  browser.simulateAppState('active');
  stops.push(watch());
  jest.advanceTimersByTime(1000);
  expect(heard).toHaveLength(5);

  for (const end of stops) end();
  Reflect.deleteProperty(globalThis, 'navigator');
  jest.useRealTimers();
});

test('a watch hears where the phone is, where it goes and why it is lost', async () => {
  const reports: (Position | LocationError)[] = [];
  const report = (news: Position | LocationError) => reports.push(news);
  simulateLocation({ latitude: 59.9, longitude: 10.7 });
  const unsubscribe = location.watch({}, report, report);
  await new Promise((resolve) => setTimeout(resolve));
  simulateLocation({ latitude: 60, longitude: 10.7, accuracy: 5 });
  simulateLocation(LOCATION_ERRORS.POSITION_UNAVAILABLE);
  unsubscribe();
  simulateLocation({ latitude: 1 });
  expect(reports).toEqual([
    expect.objectContaining({ coords: expect.objectContaining({ latitude: 59.9, longitude: 10.7 }) }),
    expect.objectContaining({ coords: expect.objectContaining({ latitude: 60, accuracy: 5 }) }),
    expect.objectContaining({ code: 2, POSITION_UNAVAILABLE: 2 }),
  ]);
});

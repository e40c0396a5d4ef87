import { act, renderHook } from '@testing-library/react-native';
import type { MapHandle, MapPoint } from '#/platform/map/types';
import { LOCATION_ERRORS, simulateLocation } from '#/platform/location/index.web';
import { makeStore } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { useMapPlace } from './useMapPlace';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
jest.useFakeTimers();

const northOf = (kilometres: number) => ({ latitude: 59 + kilometres / 111.2, longitude: 18 });
const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));

async function start(place: MapPoint | number = northOf(0)) {
  let shown: MapPoint | undefined;
  const showRegion = jest.fn((region) => void (shown = region));
  const mapRef = { current: { showRegion } as unknown as MapHandle };
  const finder = { goTo: jest.fn(), follow: jest.fn() };
  act(() => simulateLocation(place));
  const store = makeStore();
  const { result, unmount } = renderHook(
    () => useMapPlace({ mapRef, finder, locationGranted: true, isMapCenter: false }),
    inStore(store),
  );
  await pass();

  return {
    kilometres: () => Math.round((shown!.latitude - 59) * 111.2),
    /** The map comes to rest, where a finger or the app has moved it. */
    async rest(place = shown!, width = 0.01) {
      shown = place;
      act(() => result.current.follow({ ...place, latitudeDelta: width, longitudeDelta: width }));
      await pass();
    },
    async walkTo(kilometre: number) {
      act(() => simulateLocation(northOf(kilometre)));
      await pass();
    },
    async findUser() {
      act(() => result.current.findUser());
      await pass();
    },
    notices: () => store.getState().appNotification.notifications.map(({ message }) => message),
    unmount,
    showStation: (kilometre: number) => act(() => result.current.show(northOf(kilometre))),
  };
}

test('the map goes along with the user, but for who looks elsewhere', async () => {
  const { kilometres, rest, walkTo, showStation } = await start();
  await rest();
  await walkTo(0.5);
  expect(kilometres()).toBe(0);
  await walkTo(2);
  expect(kilometres()).toBe(2);

  await rest();
  await rest(northOf(7));
  await walkTo(4);
  expect(kilometres()).toBe(7);

  await rest(northOf(4));
  showStation(9);
  await rest();
  expect(kilometres()).toBe(9);
});

test('a map of the whole town stays as long as the user is on it', async () => {
  const { kilometres, rest, walkTo } = await start();
  await rest(northOf(0), 0.2);
  await walkTo(5);
  expect(kilometres()).toBe(0);
  await walkTo(13);
  expect(kilometres()).toBe(13);
});

test('who is found late is gone to, unless they have chosen a place meanwhile', async () => {
  for (const [hasChosen, end] of [
    [false, 30],
    [true, 9],
  ] as const) {
    const { kilometres, rest, walkTo, showStation, unmount } = await start(LOCATION_ERRORS.TIMEOUT);
    await rest();
    if (hasChosen) showStation(9);
    await rest();
    await walkTo(30);
    expect(kilometres()).toBe(end);
    unmount();
  }
});

test('who is found before the map is ready is gone to', async () => {
  const { kilometres, rest, walkTo } = await start(northOf(7));
  await walkTo(0);
  await rest();
  expect(kilometres()).toBe(0);
});

test('the map goes along with who it has gone to before it first rests', async () => {
  const { kilometres, rest, walkTo } = await start(LOCATION_ERRORS.TIMEOUT);
  await walkTo(30);
  await rest();
  await walkTo(33);
  expect(kilometres()).toBe(33);
});

test('who asks for their place when the phone hears nothing is shown where they just were', async () => {
  const { kilometres, rest, walkTo, findUser, notices } = await start();
  await rest();
  await walkTo(0.6);
  act(() => simulateLocation(LOCATION_ERRORS.TIMEOUT));
  await findUser();
  expect([kilometres(), notices()]).toEqual([1, []]);
});

test('no cell tower leads the map away from where the user has just been', async () => {
  const { kilometres, rest, findUser } = await start();
  await rest();
  act(() => simulateLocation({ ...northOf(7), accuracy: 2000 }));
  await findUser();
  expect(kilometres()).toBe(0);
});

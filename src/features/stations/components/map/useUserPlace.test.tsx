import { act, renderHook } from '@testing-library/react-native';
import { AppActions } from '#/core/app/appSlice';
import { selectCoordinates } from '#/core/device/deviceSelectors';
import { LOCATION_ERRORS, simulateLocation } from '#/platform/location/index.web';
import { makeStore } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { useUserPlace } from './useUserPlace';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));
jest.useFakeTimers();

const HERE = { latitude: 59, longitude: 18 };

test.each([
  ['the map', 5, HERE],
  ['the map', 3600, undefined],
  ['the app', 5, HERE],
  ['the app', 3600, undefined],
])('who comes back to %s after %i seconds is looked for anew, unless they were just found', (what, seconds, place) => {
  const store = makeStore();
  const { result, rerender } = renderHook(() => useUserPlace(true, 0), inStore(store));
  const turn = (isInFront: boolean) => {
    if (what === 'the map') mockIsFocused = isInFront;
    else act(() => void store.dispatch(AppActions.setAppState(isInFront ? 'active' : 'background')));
    rerender({});
  };
  act(() => simulateLocation(HERE));
  turn(false);
  expect(result.current).toMatchObject(HERE);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + seconds * 1000);
  turn(true);
  clock.mockRestore();
  expect(result.current).toEqual(place && expect.objectContaining(place));
});

test.each([
  ['hears a cell tower', { latitude: 60, longitude: 18, accuracy: 2000 }, HERE],
  ['hears nothing', LOCATION_ERRORS.TIMEOUT, HERE],
  ['has no position', LOCATION_ERRORS.POSITION_UNAVAILABLE, null],
])('who was found a moment ago is still there when the phone %s', (_what, news, later) => {
  simulateLocation(HERE);
  const store = makeStore();
  const { result } = renderHook(() => useUserPlace(true, 0), inStore(store));
  act(() => jest.advanceTimersByTime(1));
  act(() => simulateLocation(news));
  expect([selectCoordinates()(store.getState()), result.current]).toMatchObject([HERE, HERE]);
  act(() => jest.advanceTimersByTime(4000));
  act(() => simulateLocation(news)); // Firefox goes on saying so
  act(() => jest.advanceTimersByTime(4000));
  expect(result.current).toEqual(later && expect.objectContaining(later));
});

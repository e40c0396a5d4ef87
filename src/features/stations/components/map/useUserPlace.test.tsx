import { act, renderHook } from '@testing-library/react-native';
import { AppActions } from '#/core/app/appSlice';
import { selectCoordinates } from '#/core/device/deviceSelectors';
import { LOCATION_ERRORS, simulateLocation } from '#/platform/location/index.web';
import { makeStore } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { useUserPlace } from './useUserPlace';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));

const HERE = { latitude: 59, longitude: 18 };

test('the user stays where they are while the map leaves, and is looked for when it returns', () => {
  const { result, rerender } = renderHook(() => useUserPlace(true, 0), inStore(makeStore()));
  act(() => simulateLocation(HERE));
  for (const [isFocused, place] of [
    [true, expect.objectContaining(HERE)],
    [false, expect.objectContaining(HERE)],
    [true, undefined],
  ]) {
    mockIsFocused = isFocused;
    rerender({});
    expect(result.current).toEqual(place);
  }
});

test('who comes back to the app is looked for anew', () => {
  const store = makeStore();
  const { result } = renderHook(() => useUserPlace(true, 0), inStore(store));
  act(() => simulateLocation(HERE));
  act(() => void store.dispatch(AppActions.setAppState('background')));
  expect(result.current).toMatchObject(HERE);
  act(() => void store.dispatch(AppActions.setAppState('active')));
  expect(result.current).toBeUndefined();
});

test.each([
  ['a cell tower', { latitude: 60, longitude: 18, accuracy: 2000 }],
  ['nothing', LOCATION_ERRORS.TIMEOUT],
])('who was found a moment ago is still there when the phone hears %s', (_what, news) => {
  const store = makeStore();
  const { result } = renderHook(() => useUserPlace(true, 0), inStore(store));
  act(() => simulateLocation(HERE));
  act(() => simulateLocation(news));
  expect([selectCoordinates()(store.getState()), result.current]).toMatchObject([HERE, HERE]);
});

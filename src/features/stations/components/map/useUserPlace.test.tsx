import { act, renderHook } from '@testing-library/react-native';
import { selectCoordinates } from '#/core/device/deviceSelectors';
import { simulateLocation } from '#/platform/location/index.web';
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

test('no cell tower takes the place of where the phone has just been for certain', () => {
  const store = makeStore();
  renderHook(() => useUserPlace(true, 0), inStore(store));
  act(() => simulateLocation(HERE));
  act(() => simulateLocation({ latitude: 60, longitude: 18, accuracy: 2000 }));
  expect(selectCoordinates()(store.getState())).toMatchObject(HERE);
});

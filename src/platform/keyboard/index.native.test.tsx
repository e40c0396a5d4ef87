import { act, renderHook } from '@testing-library/react-native';
import { Keyboard, type KeyboardEvent, type KeyboardEventName } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useKeyboardHeight } from './index.native';

test('a screen that comes while an iPhone’s keyboard leaves gets that room back', () => {
  const heard: Partial<Record<KeyboardEventName, () => void>> = {};
  jest.spyOn(Keyboard, 'metrics').mockReturnValue({ height: 336 } as KeyboardEvent['endCoordinates']);
  jest.spyOn(Keyboard, 'addListener').mockImplementation((event, listener) => {
    heard[event] = listener as () => void;
    return { remove() {} } as ReturnType<typeof Keyboard.addListener>;
  });
  const { result } = renderHook(useKeyboardHeight, {
    wrapper: (props) => <SafeAreaInsetsContext value={{ top: 47, right: 0, bottom: 34, left: 0 }} {...props} />,
  });
  expect(result.current).toBe(336);
  act(() => heard.keyboardDidHide?.()); // the other event came before the screen
  expect(result.current).toBe(0);
});

import { useEffect, useState } from 'react';
import { Keyboard as NativeKeyboard, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Keyboard, KeyboardDismissMode, UseKeyboardHeight } from './types';

export type * from './types';

const isAndroid = Platform.OS === 'android';

/** Only an iPhone tells beforehand. A screen that comes meanwhile hears of the end. */
const SHOWS = ['keyboardWillShow', 'keyboardDidShow'] as const;
const HIDES = ['keyboardWillHide', 'keyboardDidHide'] as const;

const readHeight = () => NativeKeyboard.metrics()?.height ?? 0;

export const useKeyboardHeight: UseKeyboardHeight = () => {
  const [height, setHeight] = useState(readHeight);
  useEffect(() => {
    const subscriptions = [
      ...SHOWS.map((event) =>
        NativeKeyboard.addListener(event, ({ endCoordinates }) => setHeight(endCoordinates.height)),
      ),
      ...HIDES.map((event) => NativeKeyboard.addListener(event, () => setHeight(0))),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  // Android leaves out the system's bar, on which the keyboard stands.
  const { bottom } = useSafeAreaInsets();
  return height && isAndroid ? height + bottom : height;
};

export const keyboard: Keyboard = { isShown: () => readHeight() > 0, hide: () => NativeKeyboard.dismiss() };

export const keyboardDismissMode: KeyboardDismissMode = isAndroid ? 'on-drag' : 'interactive';

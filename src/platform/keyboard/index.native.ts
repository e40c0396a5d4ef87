import { Keyboard as NativeKeyboard, Platform } from 'react-native';
import type { Keyboard } from './types';

export type * from './types';

const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

export const keyboard: Keyboard = {
  subscribe(listener) {
    const subscriptions = [
      NativeKeyboard.addListener(SHOW, ({ endCoordinates }) => listener(endCoordinates.height)),
      NativeKeyboard.addListener(HIDE, () => listener(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
  height: () => NativeKeyboard.metrics()?.height ?? 0,
  hide: () => NativeKeyboard.dismiss(),
};

import { TabBarLayoutContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardHeight } from '#/platform/keyboard';

/** What a screen keeps free for the system's lower bar: nothing where the tabs do it, or the keyboard covers the bar. */
export function useBottomInset() {
  const hasTabsBelow = Boolean(use(TabBarLayoutContext));
  const hasKeyboard = useKeyboardHeight() > 0;
  const { bottom } = useSafeAreaInsets();
  return hasTabsBelow || hasKeyboard ? 0 : bottom;
}

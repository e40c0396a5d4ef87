import type { ScrollViewProps } from 'react-native';

export interface Keyboard {
  /** Whether it takes any of the screen. */
  isShown(): boolean;
  hide(): void;
}

/** What the on-screen keyboard takes of the window, 0 without one. iOS tells before it moves. */
export type UseKeyboardHeight = () => number;

/** How a list hides it while it is dragged. Only an iPhone's keyboard follows the finger. */
export type KeyboardDismissMode = ScrollViewProps['keyboardDismissMode'];

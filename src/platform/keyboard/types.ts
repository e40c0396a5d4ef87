export interface Keyboard {
  hide(): void;
}

/** What the on-screen keyboard takes of the window, 0 without one. iOS tells before it moves. */
export type UseKeyboardHeight = () => number;

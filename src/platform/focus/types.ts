import type { TextInput, View } from 'react-native';

/** Where the keyboard's focus is, and where it may go. */
export interface Focus {
  /**
   * For a view that stays in its place: neither the keyboard nor a screen reader gets into it while it is inert. A phone's
   * screen reader stays in one that leaves.
   */
  inert(isInert: boolean, isLeaving?: boolean): object;
  /** Gives the view the focus, unless something in it has it. The answer is called when the view leaves. */
  moveInto(view: View | null): void | (() => void);
  /** In a browser, puts the cursor into a text box, also on a screen that is still sliding in. A phone has `autoFocus`. */
  startTyping(box: TextInput | null): void;
  /** Called while a text box holds what was typed. The answer puts the cursor back if that has been replaced since. */
  holdCursor(box: TextInput | null): () => void;
  /** Whether what had the focus is gone or out of reach. */
  isLost(): boolean;
}

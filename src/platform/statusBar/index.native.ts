import { StatusBar as NativeStatusBar } from 'react-native';
import type { StatusBar } from './types';

export type * from './types';

/** Our own colour lies over the system's, which shows again once it is taken off. */
let background: ReturnType<typeof NativeStatusBar.pushStackEntry> | undefined;

export const statusBar: StatusBar = {
  setBackground(color) {
    if (background) NativeStatusBar.popStackEntry(background);
    background = color === 'default' ? undefined : NativeStatusBar.pushStackEntry({ backgroundColor: color });
  },
  setIcons: (style) => NativeStatusBar.setBarStyle(style),
  hide() {
    const entry = NativeStatusBar.pushStackEntry({ hidden: true });
    return () => NativeStatusBar.popStackEntry(entry);
  },
};

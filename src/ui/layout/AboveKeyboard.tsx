import { useRef, useState, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useKeyboardHeight } from '#/platform/keyboard';
import { measureInWindow, useWindowSize } from '#/platform/windowSize';

/** Last in a screen, it keeps its children and all before them above the keyboard. */
export function AboveKeyboard({ children }: PropsWithChildren) {
  const keyboardHeight = useKeyboardHeight();
  const window = useWindowSize();
  const end = useRef<View>(null);
  /** What lies between the screen and the window's edge, such as the tab bar. */
  const [below, setBelow] = useState(0);
  const measure = () => measureInWindow(end.current, (_x, y, _width, height) => setBelow(window.height - y - height));

  return (
    <View ref={end} onLayout={measure} style={{ paddingBottom: Math.max(0, keyboardHeight - Math.max(0, below)) }}>
      {children}
    </View>
  );
}

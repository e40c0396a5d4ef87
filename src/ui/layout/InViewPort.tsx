import { useEffect, useEffectEvent, useRef, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import { measureInWindow, useWindowSize } from '#/platform/windowSize';

const PAUSE = 100;

type Props = PropsWithChildren<{ onChange: (isVisible: boolean) => void }>;

/** Tells when its content comes to lie wholly inside the window, and when it no longer does. */
export function InViewPort({ onChange, children }: Props) {
  const view = useRef<View>(null);
  const wasVisible = useRef<boolean>(null);
  const window = useWindowSize();

  const judge = useEffectEvent((x: number, y: number, width: number, height: number) => {
    const [right, bottom] = [x + width, y + height];
    const isVisible = y >= 0 && bottom !== 0 && bottom <= window.height && right > 0 && right <= window.width;
    if (isVisible !== wasVisible.current) onChange(isVisible);
    wasVisible.current = isVisible;
  });

  useEffect(() => {
    const timer = setInterval(() => measureInWindow(view.current, (...box) => judge(...box)), PAUSE);
    return () => clearInterval(timer);
  }, []);

  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  );
}

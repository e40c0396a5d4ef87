import { useEffect, useEffectEvent, useState } from 'react';
import { appState } from '#/platform/appState';

/** The phone needs a moment to give the camera back. */
const COMEBACK = 200;

/** Whether the user sees the app, and has for a moment. */
export function useIsInForeground(onLeave?: () => void): boolean {
  const [isInForeground, setIsInFront] = useState(true);
  const leave = useEffectEvent(() => onLeave?.());
  useEffect(() => {
    let comeback: ReturnType<typeof setTimeout> | undefined;
    const unsubscribe = appState.subscribe((state) => {
      clearTimeout(comeback);
      if (state === 'active') {
        comeback = setTimeout(setIsInFront, COMEBACK, true);
      } else {
        leave();
        setIsInFront(false);
      }
    });
    return () => {
      clearTimeout(comeback);
      unsubscribe();
    };
  }, []);
  return isInForeground;
}

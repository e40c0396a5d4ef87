import { useEffect, useEffectEvent, useState } from 'react';
import { appState } from '#/platform/appState';

/** The phone needs a moment to give the camera back. */
const COMEBACK = 200;

/** Whether the user sees the app, and has for a moment. */
export function useIsSettledInForeground(onLeave?: () => void): boolean {
  const [isInForeground, setIsInForeground] = useState(true);
  const leave = useEffectEvent(() => onLeave?.());
  useEffect(() => {
    let comeback: ReturnType<typeof setTimeout> | undefined;
    const unsubscribe = appState.subscribe((state) => {
      clearTimeout(comeback);
      if (state === 'active') {
        comeback = setTimeout(setIsInForeground, COMEBACK, true);
      } else {
        leave();
        setIsInForeground(false);
      }
    });
    return () => {
      clearTimeout(comeback);
      unsubscribe();
    };
  }, []);
  return isInForeground;
}

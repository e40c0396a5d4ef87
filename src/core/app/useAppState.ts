import { useEffect, useState } from 'react';
import { appState } from '#/platform/appState';

export const testIsBackground = (state?: string | null) => /inactive|background/.test(state ?? '');

/** Whether the app is in the foreground. The callbacks of the first drawing hold. */
export function useAppState(onForeground?: () => void, onBackground?: () => void) {
  const [isInForeground, setIsInForeground] = useState(() => !testIsBackground(appState.current));
  const [callbacks] = useState({ onForeground, onBackground });
  useEffect(
    () =>
      appState.subscribe((state) => {
        const isBackground = testIsBackground(state);
        (isBackground ? callbacks.onBackground : callbacks.onForeground)?.();
        setIsInForeground(!isBackground);
      }),
    [callbacks],
  );
  return isInForeground;
}

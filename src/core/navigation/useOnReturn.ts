import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Acts whenever the screen comes to the front again, after another one was there. */
export function useOnReturn(action: () => unknown) {
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  const act = useEffectEvent(action);
  useEffect(() => {
    if (isFocused && wasLeft.current) act();
    wasLeft.current = !isFocused;
  }, [isFocused]);
}

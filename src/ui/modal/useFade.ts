import { useEffect, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const FADE = { duration: 200 };

/** Goes from -1 to 0 and back as `isVisible` says. `isMounted` stays true until the way back is over. */
export function useFade(isVisible: boolean) {
  const fade = useSharedValue(-1);
  const [isMounted, setIsMounted] = useState(isVisible);
  if (isVisible && !isMounted) setIsMounted(true);

  useEffect(() => {
    fade.set(
      withTiming(isVisible ? 0 : -1, FADE, (isFinished) => {
        if (isFinished && !isVisible) scheduleOnRN(setIsMounted, false);
      }),
    );
  }, [fade, isVisible]);

  return { fade, isMounted };
}

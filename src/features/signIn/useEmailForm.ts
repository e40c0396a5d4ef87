import { useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const STEP = { duration: 100 };
const LEAVING_SCALE = 0.8;

/** Lets the e-mail form take turns with the other ways to sign in. The title fades with whichever is there. */
export function useEmailForm() {
  const [isFormShown, setIsFormShown] = useState(false);
  const opacity = useSharedValue(1);
  const scale = useSharedValue(0);

  useEffect(() => {
    opacity.set(withTiming(1, STEP));
    if (isFormShown) scale.set(withTiming(1, STEP));
  }, [isFormShown, opacity, scale]);

  function showForm(isWanted: boolean) {
    if (isWanted === isFormShown) return;
    if (!isWanted) scale.set(withTiming(LEAVING_SCALE, STEP));
    opacity.set(withTiming(0, STEP, (isFinished) => isFinished && scheduleOnRN(setIsFormShown, isWanted)));
  }

  return {
    isFormShown,
    showForm,
    fade: useAnimatedStyle(() => ({ opacity: opacity.value })),
    growth: useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] })),
  };
}

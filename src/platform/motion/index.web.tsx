import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { MotionProps, Movement } from './types';

export type * from './types';

const KEYFRAMES = {
  opacity: (opacity: number) => ({ opacity }),
  scale: (scale: number) => ({ scale }),
  translateY: (y: number) => ({ translate: `0 ${y}px` }),
};

/** Whether the user has asked the system for less motion. */
export const usePrefersReducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

export const ReducedMotionSync = () => null;

/** For an `Animated` of React Native: off the script's thread, where there is another. */
export const nativeDriver = { useNativeDriver: false };

function play(element: Animatable, { of, from, to, duration, delay, repeats }: Movement, isStill: boolean) {
  if (isStill) return element.animate(KEYFRAMES[of](repeats ? from : to), { fill: 'both' });
  return element.animate([from, to].map<Keyframe>(KEYFRAMES[of]), {
    duration,
    delay,
    easing: 'ease-in-out',
    fill: 'both',
    ...(repeats && { iterations: Infinity, direction: 'alternate' }),
  });
}

export function Motion({ of, from, to, duration, delay = 0, repeats = false, ...props }: MotionProps) {
  const ref = useRef<View & Animatable>(null);
  const isStill = usePrefersReducedMotion();
  useLayoutEffect(() => {
    if (!ref.current?.animate) return;
    const animation = play(ref.current, { of, from, to, duration, delay, repeats }, isStill);
    return () => animation.cancel();
  }, [of, from, to, duration, delay, repeats, isStill]);

  return <View {...props} ref={ref} />;
}

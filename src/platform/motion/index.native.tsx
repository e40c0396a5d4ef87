import { useEffect, useState, useSyncExternalStore } from 'react';
import { AccessibilityInfo, Animated, Easing } from 'react-native';
import { ReducedMotionConfig, ReduceMotion, useReducedMotion } from 'react-native-reanimated';
import { createListeners } from '../shared/listeners';
import type { MotionProps } from './types';

export type * from './types';

const changes = createListeners<void>();
let changedTo: boolean | undefined;
AccessibilityInfo.addEventListener('reduceMotionChanged', (isOn) => {
  changedTo = isOn;
  changes.tell();
});

/** Whether the user has asked the system for less motion. */
export function usePrefersReducedMotion() {
  const isStillAtStart = useReducedMotion();
  return useSyncExternalStore(changes.add, () => changedTo) ?? isStillAtStart;
}

/** Has sheets and toasts follow: the animation library asks the system at its start only. */
export function ReducedMotionSync() {
  const isStill = useSyncExternalStore(changes.add, () => changedTo);
  if (isStill === undefined) return null;
  return <ReducedMotionConfig mode={isStill ? ReduceMotion.Always : ReduceMotion.Never} />;
}

export const nativeDriver = { useNativeDriver: true };

const there = Easing.inOut(Easing.quad);
const thereAndBack = (time: number) => there(time < 0.5 ? 2 * time : 2 - 2 * time);

export function Motion({ of, from, to, duration, delay = 0, repeats = false, style, ...props }: MotionProps) {
  const isStill = usePrefersReducedMotion();
  const end = repeats ? from : to;
  const [value] = useState(() => new Animated.Value(isStill ? end : from));

  useEffect(() => {
    if (isStill) return value.setValue(end);
    const timing = { toValue: to, delay, ...nativeDriver };
    const movement = repeats
      ? Animated.loop(Animated.timing(value, { ...timing, duration: 2 * duration, easing: thereAndBack }))
      : Animated.timing(value, { ...timing, duration, easing: there });
    value.setValue(from);
    movement.start();
    return () => movement.stop();
  }, [value, from, to, end, duration, delay, repeats, isStill]);

  const moving =
    of === 'opacity' ? { opacity: value } : { transform: [of === 'scale' ? { scale: value } : { translateY: value }] };
  return <Animated.View {...props} style={[style, moving]} />;
}

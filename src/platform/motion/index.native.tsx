import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import type { MotionProps } from './types';

export type * from './types';

/** Whether the user has asked the system for less motion. */
export const useWantsStillness = useReducedMotion;

export const offThread = { useNativeDriver: true };

const there = Easing.inOut(Easing.quad);
const thereAndBack = (time: number) => there(time < 0.5 ? 2 * time : 2 - 2 * time);

export function Motion({ of, from, to, duration, delay = 0, repeats = false, style, ...props }: MotionProps) {
  const isStill = useWantsStillness();
  const end = repeats ? from : to;
  const [value] = useState(() => new Animated.Value(isStill ? end : from));

  useEffect(() => {
    if (isStill) return value.setValue(end);
    const way = { toValue: to, delay, ...offThread };
    const movement = repeats
      ? Animated.loop(Animated.timing(value, { ...way, duration: 2 * duration, easing: thereAndBack }))
      : Animated.timing(value, { ...way, duration, easing: there });
    value.setValue(from);
    movement.start();
    return () => movement.stop();
  }, [value, from, to, end, duration, delay, repeats, isStill]);

  const moving =
    of === 'opacity' ? { opacity: value } : { transform: [of === 'scale' ? { scale: value } : { translateY: value }] };
  return <Animated.View {...props} style={[style, moving]} />;
}

import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import type { MotionProps } from './types';

export type * from './types';

export function Motion({ of, from, to, duration, delay = 0, repeats = false, style, ...props }: MotionProps) {
  const value = useSharedValue(from);
  const moving = useAnimatedStyle(() => {
    if (of === 'opacity') return { opacity: value.value };
    return { transform: [of === 'scale' ? { scale: value.value } : { translateY: value.value }] };
  });

  useEffect(() => {
    const there = withTiming(to, { duration });
    value.set(from);
    value.set(withDelay(delay, repeats ? withRepeat(there, -1, true) : there));
    return () => cancelAnimation(value);
  }, [value, from, to, duration, delay, repeats]);

  return <Animated.View {...props} style={[style, moving]} />;
}

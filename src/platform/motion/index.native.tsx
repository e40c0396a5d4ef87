import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Easing } from 'react-native';
import type { MotionProps } from './types';

export type * from './types';

const there = Easing.inOut(Easing.quad);
const thereAndBack = (time: number) => there(time < 0.5 ? 2 * time : 2 - 2 * time);

export function Motion({ of, from, to, duration, delay = 0, repeats = false, style, ...props }: MotionProps) {
  const [value] = useState(() => new Animated.Value(from));

  useEffect(() => {
    const way = { toValue: to, delay, useNativeDriver: true };
    const movement = repeats
      ? Animated.loop(Animated.timing(value, { ...way, duration: 2 * duration, easing: thereAndBack }))
      : Animated.timing(value, { ...way, duration, easing: there });
    value.setValue(from);
    movement.start();
    void AccessibilityInfo.isReduceMotionEnabled().then((wantsStillness) => {
      if (!wantsStillness) return;
      movement.stop();
      value.setValue(repeats ? from : to);
    });
    return () => movement.stop();
  }, [value, from, to, duration, delay, repeats]);

  const moving =
    of === 'opacity' ? { opacity: value } : { transform: [of === 'scale' ? { scale: value } : { translateY: value }] };
  return <Animated.View {...props} style={[style, moving]} />;
}

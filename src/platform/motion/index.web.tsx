import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { MotionProps } from './types';

export type * from './types';

const KEYFRAMES = {
  opacity: (opacity: number) => ({ opacity }),
  scale: (scale: number) => ({ scale }),
  translateY: (y: number) => ({ translate: `0 ${y}px` }),
};

export function Motion({ of, from, to, duration, delay = 0, repeats = false, ...props }: MotionProps) {
  const ref = useRef<View & Partial<Animatable>>(null);
  useLayoutEffect(() => {
    const animation = ref.current?.animate?.([from, to].map<Keyframe>(KEYFRAMES[of]), {
      duration,
      delay,
      easing: 'ease-in-out',
      fill: 'both',
      ...(repeats && { iterations: Infinity, direction: 'alternate' }),
    });
    return () => animation?.cancel();
  }, [of, from, to, duration, delay, repeats]);

  return <View {...props} ref={ref} />;
}

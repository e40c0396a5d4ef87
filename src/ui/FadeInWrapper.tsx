import { useEffect, useState } from 'react';
import type { ViewProps } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

type Props = ViewProps & {
  /** In milliseconds, as is the delay. */
  duration?: number;
  delay?: number;
};

/** Lets its content appear, once. */
export function FadeInWrapper({ duration = 300, delay = 0, style, ...props }: Props) {
  const [timing] = useState({ duration, delay });
  const opacity = useSharedValue(0);
  const animatedStyle = useAnimatedStyle(() => ({ opacity: opacity.value }));

  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    opacity.set(withDelay(timing.delay, withTiming(1, { duration: timing.duration, easing })));
  }, [opacity, timing]);

  return <Animated.View {...props} style={[style, animatedStyle]} />;
}
export default FadeInWrapper;

import { useEffect } from 'react';
import type { ViewProps } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

const POP = { duration: 350, easing: Easing.out(Easing.back(2)) };
const BETWEEN = 110;

/** Lets its content spring up, once, after those whose turn is earlier. */
export function PopIn({ turn, style, ...props }: ViewProps & { turn: number }) {
  const size = useSharedValue(0);
  useEffect(() => size.set(withDelay(turn * BETWEEN, withTiming(1, POP))), [size, turn]);
  const grown = useAnimatedStyle(() => ({ transform: [{ scale: size.value }] }));
  return <Animated.View {...props} style={[style, grown]} />;
}

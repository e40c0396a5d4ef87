import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

type Props = {
  /** Milliseconds between two plays, and before the first. */
  every: number;
  speed?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const DURATION = 1200;

/** Hops twice and wiggles, from time to time. */
export function Hop({ every, speed = 1, style, children }: Props) {
  const played = useSharedValue(0);
  useEffect(() => {
    const timer = setInterval(() => {
      played.set(0);
      played.set(withTiming(1, { duration: DURATION / speed }));
    }, every);
    return () => clearInterval(timer);
  }, [every, played, speed]);

  const moved = useAnimatedStyle(() => {
    const swing = Math.sin(played.value * 2 * Math.PI);
    return { transform: [{ translateY: -10 * Math.abs(swing) }, { rotate: `${6 * swing}deg` }] };
  });
  return <Animated.View style={[style, moved]}>{children}</Animated.View>;
}

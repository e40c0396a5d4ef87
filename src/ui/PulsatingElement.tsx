import { useEffect, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

type Props = PropsWithChildren<{
  scaleFrom?: number;
  scaleTo?: number;
  /** Milliseconds of one whole pulse. */
  duration?: number;
}>;

/** Makes its content breathe, without end. */
export function PulsatingElement({ children, scaleFrom = 1, scaleTo = 1.1, duration = 3000 }: Props) {
  const scale = useSharedValue(scaleFrom);
  const animatedStyle = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));

  useEffect(() => {
    const half = { duration: duration / 2 };
    scale.set(scaleFrom);
    scale.set(withRepeat(withSequence(withTiming(scaleTo, half), withTiming(scaleFrom, half)), -1));
    return () => cancelAnimation(scale);
  }, [scale, scaleFrom, scaleTo, duration]);

  return <Animated.View style={[styles.content, animatedStyle]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
});

import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { shade } from '#/ui/shade';
import { circle } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';

const OUTER = 144;
const INNER = 104;

/** Two circles that pulse behind a picture. They are scaled, so that nothing is laid out anew. */
export function AnimatedCircles() {
  const pulse = useSharedValue(0);
  useEffect(() => pulse.set(withRepeat(withTiming(1, { duration: 1000 }), -1, true)), [pulse]);
  const both = useAnimatedStyle(() => ({ opacity: interpolate(pulse.value, [0, 1], [0.3, 1]) }));
  const outer = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(pulse.value, [0, 1], [104 / OUTER, 1]) }],
  }));
  const inner = useAnimatedStyle(() => ({ transform: [{ scale: interpolate(pulse.value, [0, 1], [90 / INNER, 1]) }] }));
  return (
    <Animated.View style={[styles.frame, both]}>
      <Animated.View style={[styles.outer, outer]} />
      <Animated.View style={[styles.inner, inner]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  outer: { ...circle(OUTER), backgroundColor: shade(colors.BACKGROUND_CONFIRM_LIGHT, 0.6) },
  inner: { ...circle(INNER), position: 'absolute', backgroundColor: shade(colors.BACKGROUND_CONFIRM_LIGHT, 0.3) },
});

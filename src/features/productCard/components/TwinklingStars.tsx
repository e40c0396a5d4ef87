import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { colors } from '#/ui/theme/theme';

const ROUND = { duration: 2800, easing: Easing.linear };

/** On a field of 80 by 80; each shines at its own moment of the round. */
const STARS = [
  { left: 2, top: 6, size: 14, moment: 0 },
  { left: 62, top: 0, size: 18, moment: 0.35 },
  { left: 66, top: 50, size: 12, moment: 0.6 },
  { left: 8, top: 62, size: 16, moment: 0.8 },
];

/** Lies over a picture that is worth a look. */
export function TwinklingStars() {
  const time = useSharedValue(0);
  useEffect(() => {
    time.set(withRepeat(withTiming(1, ROUND), -1));
    return () => cancelAnimation(time);
  }, [time]);
  return (
    <View pointerEvents="none" aria-hidden style={styles.field}>
      {STARS.map((star) => (
        <Star key={star.moment} {...star} time={time} />
      ))}
    </View>
  );
}

function Star({ left, top, size, moment, time }: (typeof STARS)[number] & { time: SharedValue<number> }) {
  const shining = useAnimatedStyle(() => {
    const light = Math.max(0, Math.cos((time.value - moment) * 2 * Math.PI));
    return { opacity: light, transform: [{ scale: 0.4 + 0.6 * light }] };
  });
  return (
    <Animated.View style={[styles.star, { left, top }, shining]}>
      <Svg width={size} height={size} viewBox="0 0 20 20">
        <Path d="M10 0q0 10 10 10-10 0-10 10Q10 10 0 10q10 0 10-10Z" fill={colors.BACKGROUND_WARNING_MEDIUM} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  field: { position: 'absolute', top: -8, left: -8, width: 80, height: 80 },
  star: { position: 'absolute' },
});

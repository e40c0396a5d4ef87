import { useEffect, useId, type ComponentProps } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, LinearGradient, Stop } from 'react-native-svg';
import { colors } from '../theme/theme';

const ONE_TURN = { duration: 4000, easing: Easing.linear };

type Props = { size: number; isTurning: boolean; style?: ComponentProps<typeof Animated.View>['style'] };

/** A ring from green to yellow. Held still, it later goes on from where it stands. */
export function TurningRing({ size, isTurning, style }: Props) {
  const gradientId = useId();
  const angle = useSharedValue(0);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));

  useEffect(() => {
    if (!isTurning) return;
    const start = angle.get() % 360;
    angle.set(start);
    angle.set(withRepeat(withTiming(start + 360, ONE_TURN), -1));
    return () => cancelAnimation(angle);
  }, [angle, isTurning]);

  return (
    <Animated.View style={[{ width: size, height: size }, style, turned]}>
      <Svg width="100%" height="100%" viewBox="0 0 240 240">
        <LinearGradient id={gradientId} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={colors.BRAND_GREEN_MEDIUM} />
          <Stop offset="1" stopColor={colors.BRAND_YELLOW} />
        </LinearGradient>
        <Circle cx={120} cy={120} r={100} fill="none" stroke={`url(#${gradientId})`} strokeWidth={8} />
      </Svg>
    </Animated.View>
  );
}

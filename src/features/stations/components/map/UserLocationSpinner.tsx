import { useEffect, useId } from 'react';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle, LinearGradient, Stop } from 'react-native-svg';
import { colors } from '#/ui/theme/theme';

const SIZE = 120;
const MIDDLE = SIZE / 2;
const RADIUS = 35;
const LENGTH = 2 * Math.PI * RADIUS;
const SWEEP = { duration: 2000 };
const BLUE = colors.BACKGROUND_HIGHTLIGH_MEDIUM;

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** Marks the user while a station is looked for: a beam goes once around, and again with each new search. */
export function UserLocationSpinner({ isSearch }: { isSearch: boolean }) {
  const gradientId = useId();
  const progress = useSharedValue(0);
  const swept = useAnimatedProps(() => ({ strokeDasharray: [progress.value * LENGTH, LENGTH] }));

  useEffect(() => {
    progress.set(withTiming(1, SWEEP));
  }, [progress]);
  useEffect(() => {
    if (!isSearch) return;
    progress.set(0);
    progress.set(withTiming(1, SWEEP));
  }, [progress, isSearch]);

  return (
    <Svg width={SIZE} height={SIZE}>
      <LinearGradient id={gradientId} x1="0%" y1="0%" x2="50%" y2="100%">
        <Stop offset="0" stopColor={BLUE} stopOpacity={0} />
        <Stop offset="1" stopColor={BLUE} stopOpacity={0.7} />
      </LinearGradient>
      <AnimatedCircle
        cx={MIDDLE}
        cy={MIDDLE}
        r={RADIUS}
        fill="none"
        stroke={`url(#${gradientId})`}
        strokeWidth={50}
        transform={`rotate(-90 ${MIDDLE} ${MIDDLE})`}
        animatedProps={swept}
      />
      <Circle cx={MIDDLE} cy={MIDDLE} r={9} fill={BLUE} stroke={colors.MAIN_WHITE} strokeWidth={2} />
    </Svg>
  );
}

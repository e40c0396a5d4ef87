import { useEffect, useId } from 'react';
import Animated, { cancelAnimation, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle, G, LinearGradient, Stop } from 'react-native-svg';
import { colors } from '#/ui/theme/theme';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

const BLUE = colors.BACKGROUND_HIGHTLIGH_MEDIUM;
const RADIUS = 35;
const LENGTH = 2 * Math.PI * RADIUS;

type Props = {
  /** Turning true, it starts the sweep anew. */
  isSearch: boolean;
  showTheAnimation: boolean;
};

/** The user's position, with a sweep that searches once around it. */
export function MapPoint({ isSearch, showTheAnimation }: Props) {
  const gradientId = useId();
  const progress = useSharedValue(0);
  const swept = useAnimatedProps(() => ({ strokeDashoffset: (1 - progress.value) * LENGTH }));

  useEffect(() => {
    if (!isSearch) return;
    progress.set(0);
    progress.set(withTiming(1, { duration: 2000 }));
    return () => cancelAnimation(progress);
  }, [isSearch, progress]);

  return (
    <Svg width={120} height={120}>
      <LinearGradient id={gradientId} x1="0%" y1="0%" x2="50%" y2="100%">
        <Stop offset="0" stopColor={BLUE} stopOpacity={0} />
        <Stop offset="1" stopColor={BLUE} stopOpacity={0.7} />
      </LinearGradient>
      {showTheAnimation && (
        <G transform="rotate(-90 60 60)">
          <AnimatedCircle
            cx={60}
            cy={60}
            r={RADIUS}
            fill="none"
            stroke={`url(#${gradientId})`}
            strokeWidth={50}
            strokeDasharray={[LENGTH, LENGTH]}
            animatedProps={swept}
          />
        </G>
      )}
      <Circle cx={60} cy={60} r={9} fill={BLUE} stroke={colors.MAIN_WHITE} strokeWidth={2} />
    </Svg>
  );
}

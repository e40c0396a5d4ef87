import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { windowHeight } from '../theme/scaling';
import { colors } from '../theme/theme';

const SHOW = { duration: 4000, easing: Easing.linear };
const COLORS = [
  colors.BRAND_GREEN_MEDIUM,
  colors.BRAND_YELLOW,
  colors.MAIN_PURPLE_200,
  colors.MAIN_BLUE_200,
  colors.BRAND_RED,
];

/** Spread by their number, so that each fall looks the same and none looks ordered. */
const PIECES = Array.from({ length: 60 }, (_, index) => ({
  left: `${(index * 61) % 100}%` as const,
  color: COLORS[index % COLORS.length],
  begin: ((index * 37) % 100) / 200,
  length: 0.3 + ((index * 53) % 100) / 500,
  sway: 12 + ((index * 13) % 30),
  turns: 1 + (index % 4),
}));

/** Falls once over its parent. */
export function Confetti() {
  const time = useSharedValue(0);
  useEffect(() => time.set(withTiming(1, SHOW)), [time]);
  return (
    <View pointerEvents="none" aria-hidden style={[StyleSheet.absoluteFill, styles.layer]}>
      {PIECES.map((piece, index) => (
        <Piece key={index} {...piece} time={time} />
      ))}
    </View>
  );
}

function Piece({
  left,
  color,
  begin,
  length,
  sway,
  turns,
  time,
}: (typeof PIECES)[number] & { time: SharedValue<number> }) {
  const fallen = useAnimatedStyle(() => {
    const progress = Math.min(Math.max((time.value - begin) / length, 0), 1);
    return {
      opacity: Math.min((1 - progress) * 4, 1),
      transform: [
        { translateX: Math.sin(progress * 9 + turns) * sway },
        { translateY: progress * windowHeight },
        { rotateZ: `${progress * turns * 360}deg` },
        { rotateX: `${progress * turns * 540}deg` },
      ],
    };
  });
  return <Animated.View style={[styles.piece, { left, backgroundColor: color }, fallen]} />;
}

const styles = StyleSheet.create({
  layer: { zIndex: 9, overflow: 'hidden' },
  piece: { position: 'absolute', top: -16, width: 8, height: 14, borderRadius: 2 },
});

import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { GiftBody, GiftGround, GiftLid, GiftRays } from '#/assets/illustrations/giftDrawings';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';

/** Runs from 0 to 1 so many times; -1 for ever. */
function useTime(duration: number, times = 1) {
  const time = useSharedValue(0);
  useEffect(
    () => time.set(withRepeat(withTiming(1, { duration, easing: Easing.linear }), times)),
    [time, duration, times],
  );
  return time;
}

/** How far a move that lasts from `begin` to `end` has come. It slows down towards its end. */
function progress(time: number, begin: number, end: number) {
  'worklet';
  return 1 - (1 - interpolate(time, [begin, end], [0, 1], 'clamp')) ** 3;
}

/** Rocks to and fro until `end`, and then stands still. */
function rocking(time: number, end: number) {
  'worklet';
  const part = Math.min(time / end, 1);
  return Math.sin(part * Math.PI * 6) * Math.sin(part * Math.PI);
}

const square = (size: number) => ({ width: size, height: size });

/** Hops and rattles, with a rest in between, until it is tapped. */
export function WaitingBox({ size }: { size: number }) {
  const time = useTime(2000, -1);
  const hopping = useAnimatedStyle(() => ({
    transform: [
      { translateY: -0.04 * size * Math.sin(Math.min(time.value * 2, 1) * Math.PI) },
      { rotate: `${7 * rocking(time.value, 0.5)}deg` },
    ],
  }));
  return (
    <View style={square(size)}>
      <GiftGround />
      <Animated.View style={[StyleSheet.absoluteFill, hopping]}>
        <GiftBody />
        <View style={StyleSheet.absoluteFill}>
          <GiftLid />
        </View>
      </Animated.View>
    </View>
  );
}

/** When the lid comes off. */
const POP = 0.3;

/** Where each Coin comes to rest, from the middle, and its width: all as shares of the picture. */
const COINS = [
  { x: -0.27, y: -0.1, width: 0.11 },
  { x: -0.17, y: -0.27, width: 0.14 },
  { x: -0.11, y: -0.02, width: 0.15 },
  { x: 0.12, y: -0.01, width: 0.14 },
  { x: 0, y: -0.04, width: 0.18 },
  { x: -0.02, y: -0.2, width: 0.1 },
];

/** Shakes, throws its lid off and, unless it is empty, its Coins. */
export function OpeningBox({ size, isEmpty }: { size: number; isEmpty: boolean }) {
  const time = useTime(1800);
  const shaking = useAnimatedStyle(() => ({ transform: [{ rotate: `${9 * rocking(time.value, POP)}deg` }] }));
  const flying = useAnimatedStyle(() => {
    const way = progress(time.value, POP, 0.65);
    return {
      transform: [{ translateX: 0.2 * size * way }, { translateY: -0.2 * size * way }, { rotate: `${32 * way}deg` }],
    };
  });
  const shining = useAnimatedStyle(() => {
    const way = progress(time.value, POP, 1);
    return { opacity: way, transform: [{ translateY: 0.02 * size }, { scale: way }, { rotate: `${67 * way}deg` }] };
  });

  return (
    <View style={square(size)}>
      <GiftGround />
      {!isEmpty && (
        <Animated.View style={[StyleSheet.absoluteFill, shining]}>
          <GiftRays />
        </Animated.View>
      )}
      <Animated.View style={[StyleSheet.absoluteFill, shaking]}>
        {!isEmpty &&
          COINS.map((coin, index) => <Coin key={index} {...coin} size={size} time={time} begin={POP + index * 0.05} />)}
        <View style={StyleSheet.absoluteFill}>
          <GiftBody />
        </View>
        <Animated.View style={[StyleSheet.absoluteFill, flying]}>
          <GiftLid />
        </Animated.View>
      </Animated.View>
    </View>
  );
}

type CoinProps = (typeof COINS)[number] & { size: number; begin: number; time: SharedValue<number> };

/** Begins hidden within the box. */
function Coin({ x, y, width, size, begin, time }: CoinProps) {
  const thrown = useAnimatedStyle(() => {
    const way = progress(time.value, begin, begin + 0.4);
    const lift = 0.12 * Math.sin(way * Math.PI);
    return {
      transform: [
        { translateX: x * way ** 2 * size },
        { translateY: (0.16 + (y - 0.16) * way - lift) * size },
        { rotate: `${x * way * 200}deg` },
      ],
    };
  });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.centre, thrown]}>
      <TagDrawing name="points" style={square(width * size)} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ centre: { alignItems: 'center', justifyContent: 'center' } });

import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Icon } from '#/ui/picture/Icon';
import { hexIsDark, shade } from '#/ui/shade';
import { BTN } from '#/ui/text/Text';
import { circle, disc } from '#/ui/theme/scaling';
import { centred, colors } from '#/ui/theme/theme';

type Props = {
  color: string;
  /** By default what can be seen on the colour. */
  iconColor?: string;
  /** Without it the badge is a check mark that pops in. */
  amount?: number;
  start?: boolean;
  /** Of one run, in milliseconds. */
  duration?: number;
  /** Runs from the end to the beginning. */
  fadeIn?: boolean;
  /** Runs back and forth. */
  infinite?: boolean;
};

/** A bag in a halo of its colour. */
export function AnimatedBagIcon({
  color,
  iconColor = hexIsDark(color) ? colors.TEXT_WHITE : colors.TEXT_BLACK,
  amount,
  start = false,
  duration = 1500,
  fadeIn = false,
  infinite = false,
}: Props) {
  const way = useSharedValue(fadeIn ? 1 : 0);
  useEffect(() => {
    if (!start) return;
    const run = withTiming(fadeIn ? 0 : 1, { duration });
    way.set(infinite ? withRepeat(run, -1, true) : run);
  }, [way, start, duration, fadeIn, infinite]);

  const haloColors = [shade(color, 0.6), colors.BACKGROUND_WHITE];
  const ringColors = [shade(color, 0.3), color];
  const halo = useAnimatedStyle(() => ({ backgroundColor: interpolateColor(way.value, [0, 1], haloColors) }));
  const ring = useAnimatedStyle(() => ({ borderColor: interpolateColor(way.value, [0, 1], ringColors) }));
  const popping = useAnimatedStyle(() => ({
    opacity: interpolate(way.value, [0, 0.3, 1], [0, 1, 1]),
    transform: [{ scale: interpolate(way.value, [0, 0.2, 0.5, 0.8, 1], [0, 34, 30, 34, CHECK_SIZE]) / CHECK_SIZE }],
  }));

  return (
    <Animated.View style={[styles.halo, halo]}>
      <Animated.View style={[styles.disc, { backgroundColor: color }, ring]}>
        <Icon name="recycling-bag" size={38} color={iconColor} />
      </Animated.View>
      {amount === undefined ? (
        <Animated.View style={[styles.badge, styles.check, popping]}>
          <Icon name="check" size={25} color={colors.TEXT_WHITE} />
        </Animated.View>
      ) : (
        <View style={[styles.badge, styles.amount, !amount && styles.empty]}>
          <BTN color={amount ? colors.TEXT_WHITE : colors.TEXT_GREY_LIGHT}>{amount}</BTN>
        </View>
      )}
    </Animated.View>
  );
}

const CHECK_SIZE = 32;

const styles = StyleSheet.create({
  halo: disc(140),
  disc: { ...disc(90), borderWidth: 10 },
  badge: { ...centred, position: 'absolute', backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  check: { ...circle(CHECK_SIZE), top: 20, left: 84 },
  amount: { ...circle(30), top: 24, left: 86, borderWidth: 2, borderColor: colors.BACKGROUND_WHITE },
  empty: { backgroundColor: colors.BACKGROUND_GREY_DARK },
});

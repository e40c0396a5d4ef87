import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { H6 } from '#/ui/text/Text';
import { disc } from '#/ui/theme/scaling';
import { colors, outlined } from '#/ui/theme/theme';

const { primaryButton, thanks } = messages.app.scannerReceipt.charityButton;

export const BADGE_SIZE = 80;
const PRESS = { duration: 150 };
const HAND =
  'M10 4a2 2 0 0 1 4 0v6l5 1.2a3 3 0 0 1 2.2 3.3l-.8 5A3 3 0 0 1 17.4 22h-5.7a3 3 0 0 1-2.4-1.2l-4.5-6a1.8 1.8 0 0 1 2.7-2.4L10 15Z';

/** Runs from 0 to 1, again and again. */
function useLoop(duration: number) {
  const phase = useSharedValue(0);
  useEffect(() => {
    phase.set(withRepeat(withTiming(1, { duration, easing: Easing.linear }), -1));
    return () => cancelAnimation(phase);
  }, [phase, duration]);
  return phase;
}

/** Stands a little above its place, and goes down under the finger. */
export function DonateButton({ onPress }: { onPress: () => void }) {
  const text = useText();
  const pressed = useSharedValue(0);
  const phase = useLoop(1400);
  const top = useAnimatedStyle(() => ({ transform: [{ translateY: 5 * (pressed.get() - 1) }] }));
  const hand = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(phase.get(), [0, 0.2, 0.4, 1], [1, 0.8, 1, 1]) }],
  }));
  return (
    <AnalyticsTouchable
      activeOpacity={1}
      analyticsEvent={ANALYTICS_EVENTS.CHARITY_BUTTON_CLICK_DONATE}
      onPressIn={() => pressed.set(withTiming(1, PRESS))}
      onPressOut={() => pressed.set(withTiming(0, PRESS))}
      onPress={onPress}
      style={[styles.disc, styles.socket]}
    >
      <Animated.View style={[styles.disc, styles.button, top]}>
        <Animated.View aria-hidden style={hand}>
          <Svg width={28} height={28} viewBox="0 0 24 24">
            <Path d={HAND} fill={colors.MAIN_WHITE} />
          </Svg>
        </Animated.View>
        <H6 color={colors.TEXT_WHITE} numberOfLines={1} style={styles.capitals}>
          {text(primaryButton)}
        </H6>
      </Animated.View>
    </AnalyticsTouchable>
  );
}

export function ThanksBadge() {
  const text = useText();
  return (
    <View style={[styles.disc, styles.thanks]}>
      <Icon name="heart-filled" size={28} color={colors.MAIN_RED_200} />
      <H6 color={colors.MAIN_RED_400}>{text(thanks)}</H6>
    </View>
  );
}

export const LogoBadge = ({ source }: { source?: string }) => (
  <View style={[styles.disc, styles.logo]}>
    {source ? <Illustration source={source} resizeMode="cover" width={BADGE_SIZE} height={BADGE_SIZE} /> : null}
  </View>
);

/** Each rises at its own place and pace. */
const HEARTS = [
  { left: '10%', size: 14, duration: 2600 },
  { left: '30%', size: 20, duration: 3300 },
  { left: '52%', size: 12, duration: 2200 },
  { left: '70%', size: 18, duration: 2900 },
  { left: '88%', size: 14, duration: 3600 },
] as const;

export const RisingHearts = () => (
  <View style={styles.sky}>
    {HEARTS.map((heart) => (
      <Heart key={heart.left} {...heart} />
    ))}
  </View>
);

function Heart({ left, size, duration }: (typeof HEARTS)[number]) {
  const phase = useLoop(duration);
  const rising = useAnimatedStyle(() => ({
    opacity: interpolate(phase.get(), [0, 0.2, 1], [0, 0.7, 0]),
    transform: [{ translateY: -90 * phase.get() }],
  }));
  return (
    <Animated.View style={[styles.heart, { left }, rising]}>
      <Icon name="heart-filled" size={size} color={colors.MAIN_RED_200} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  disc: disc(BADGE_SIZE),
  socket: { backgroundColor: colors.MAIN_RED_400 },
  button: { backgroundColor: colors.MAIN_RED_200 },
  capitals: { textTransform: 'uppercase' },
  thanks: { backgroundColor: colors.BACKGROUND_PINK },
  logo: { overflow: 'hidden', ...outlined },
  sky: { position: 'absolute', right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  heart: { position: 'absolute', bottom: 0 },
});

import { useEffect, useEffectEvent, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { phonesOnly } from '#/platform/screenReader';
import { Touchable } from '#/ui/button/Touchable';
import { colors, inRow, sizes } from '#/ui/theme/theme';

const LIFETIME = 4000;
const LEAVING = 250;
const READ_AFTER = 1000;

type Props = PropsWithChildren<{ picture: ReactNode; onPress: () => void; onGone: () => void }>;

/** Drops in from above, and leaves by itself or when it is pressed. */
export function Toast({ picture, onPress, onGone, children }: Props) {
  const presence = useSharedValue(0);
  const leave = useEffectEvent(onGone);
  useEffect(() => {
    presence.set(withSpring(1, { mass: 1, damping: 18, stiffness: 220 }));
    const timers = [
      setTimeout(() => presence.set(withTiming(0, { duration: LEAVING })), LIFETIME - LEAVING),
      setTimeout(() => leave(), LIFETIME),
    ];
    const readAt = Date.now() + READ_AFTER;
    return () => {
      timers.forEach(clearTimeout);
      // A sheet has come over it. Once read it stays away, or it would return after every scan.
      if (Date.now() >= readAt) leave();
    };
  }, [presence]);
  const dropping = useAnimatedStyle(() => ({
    opacity: presence.value,
    transform: [{ translateY: (presence.value - 1) * 40 }],
  }));

  function press() {
    onGone();
    onPress();
  }

  return (
    <Animated.View style={dropping}>
      <Touchable
        {...phonesOnly({ 'aria-live': 'polite' })}
        testID="reward-toast"
        activeOpacity={0.9}
        style={styles.toast}
        onPress={press}
      >
        <View aria-hidden>{picture}</View>
        <View style={styles.content}>{children}</View>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  toast: {
    ...inRow,
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
    boxShadow: '0 4px 16px #10131833',
  },
  content: { flex: 1, gap: sizes.SPACING_XXS },
});

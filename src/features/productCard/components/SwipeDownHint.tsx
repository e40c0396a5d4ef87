import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import messages, { useText } from '#/i18n/messages';
import { useWantsStillness } from '#/platform/motion';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { scale } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';

const SIZE = scale(42);
const ROUND = { duration: 1600, easing: Easing.inOut(Easing.quad) };

/** Shows, over and over, which way a card goes. A press sends it there. */
export function SwipeDownHint({ onPress }: { onPress: () => void }) {
  const text = useText();
  const isStill = useWantsStillness();
  const time = useSharedValue(isStill ? 0.5 : 0); // in the middle, since it begins and ends unseen
  useEffect(() => {
    if (isStill) return;
    time.set(withRepeat(withTiming(1, ROUND), -1));
    return () => cancelAnimation(time);
  }, [isStill, time]);
  const falling = useAnimatedStyle(() => ({
    opacity: interpolate(time.value, [0, 0.25, 0.7, 1], [0, 1, 1, 0]),
    transform: [{ translateY: interpolate(time.value, [0, 1], [-SIZE / 4, SIZE / 4]) }],
  }));
  return (
    <Touchable accessibilityLabel={text(messages.app.commons.navigation.close)} onPress={onPress} style={styles.hint}>
      <Animated.View style={falling}>
        <Icon name="arrow-down" size={SIZE} color={colors.BRAND_GREEN_MEDIUM} />
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  hint: { position: 'absolute', zIndex: 1, top: SIZE / 4, alignSelf: 'center' },
});

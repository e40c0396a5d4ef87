import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { Icon } from '#/ui/picture/Icon';
import { circle } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';

/** The code was good. */
export function GUISuccess() {
  const size = useSharedValue(0.4);
  const popped = useAnimatedStyle(() => ({ transform: [{ scale: size.value }] }));
  useEffect(() => size.set(withSpring(1, { duration: 450, dampingRatio: 0.5 })), [size]);
  return (
    <Animated.View style={[styles.disc, popped]}>
      <Icon name="check" size={56} color={colors.TEXT_WHITE} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  disc: {
    ...circle(96),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BACKGROUND_GREEN_MEDIUM,
  },
});

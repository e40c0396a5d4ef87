import { useEffect, type PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';

type Props = PropsWithChildren<{ isActive?: boolean; style?: StyleProp<ViewStyle> }>;

/** A green frame that fades out and in around what the user is to press next. */
export function PulsatingWrapper({ isActive = true, style, children }: Props) {
  const strength = useSharedValue(0);
  // Rounded, since no colour can be written with an exponent.
  const pulse = useAnimatedStyle(() => ({ borderColor: `rgba(0, 255, 0, ${strength.value.toFixed(2)})` }));

  useEffect(() => {
    if (!isActive) return;
    strength.set(1);
    strength.set(withRepeat(withTiming(0, { duration: 1000 }), -1, true));
    return () => strength.set(0);
  }, [isActive, strength]);

  return (
    <Animated.View style={[styles.frame, pulse, style]}>
      <View style={styles.content}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 2, borderWidth: 3, borderRadius: 15 },
  content: { borderRadius: 10, overflow: 'hidden' },
});

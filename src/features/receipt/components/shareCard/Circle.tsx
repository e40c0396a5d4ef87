import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { Touchable } from '#/ui/button/Touchable';
import { colors as palette } from '#/ui/theme/theme';
import { CIRCLE_DIAMETER, CIRCLE_DIAMETER_ACTIVE, CIRCLE_DIAMETER_ANIMATION_DURATION } from './shareCardLooks';

type Props = { colors: [string, string]; active: boolean; label: string; onPress: () => void };

/** A swatch of two colours, which grows when it is chosen. */
export function Circle({ colors, active, label, onPress }: Props) {
  const diameter = active ? CIRCLE_DIAMETER_ACTIVE : CIRCLE_DIAMETER;
  const size = useAnimatedStyle(() => ({
    width: withTiming(diameter, { duration: CIRCLE_DIAMETER_ANIMATION_DURATION }),
    height: withTiming(diameter, { duration: CIRCLE_DIAMETER_ANIMATION_DURATION }),
  }));
  return (
    <Touchable
      role="radio"
      accessibilityLabel={label}
      aria-checked={active}
      onPress={onPress}
      style={[styles.ring, active && styles.chosen]}
    >
      <Animated.View style={[styles.disc, size]}>
        {colors.map((backgroundColor) => (
          <View key={backgroundColor} style={[styles.half, { backgroundColor }]} />
        ))}
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  ring: { borderWidth: 2, borderRadius: CIRCLE_DIAMETER_ACTIVE, borderColor: palette.BORDER_GREY },
  chosen: { borderWidth: 3, borderColor: palette.BRAND_BLACK },
  disc: { overflow: 'hidden', borderRadius: CIRCLE_DIAMETER_ACTIVE, transform: [{ rotate: '-45deg' }] },
  half: { flex: 1 },
});

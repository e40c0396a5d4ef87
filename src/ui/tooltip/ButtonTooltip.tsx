import { useEffect } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { Touchable } from '../button/Touchable';
import { PS } from '../text/Text';
import { scale, windowWidth } from '../theme/scaling';
import { colors } from '../theme/theme';

type Props = {
  isVisible?: boolean;
  tooltipText?: string;
  onPress?: () => void;
  /** The arrow points up from the top edge, instead of down from the lower one. */
  arrowTop?: boolean;
  style?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  /** Of the arrow. */
  trianglePosition?: StyleProp<ViewStyle>;
};

/** A black speech bubble that nudges once, to draw the eye. */
export const ButtonTooltip = ({ isVisible, ...bubble }: Props) => isVisible && <Bubble {...bubble} />;

function Bubble({ tooltipText, onPress, arrowTop = false, style, styleText, trianglePosition }: Props) {
  const offset = useSharedValue(0);
  const nudged = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
  useEffect(() => {
    const movement = { duration: 200 };
    offset.set(withDelay(2000, withSequence(withTiming(-10, movement), withTiming(0, movement))));
    return () => cancelAnimation(offset);
  }, [offset]);

  return (
    <Touchable accessibilityRole={onPress ? 'button' : 'text'} disabled={!onPress} onPress={onPress}>
      <Animated.View style={[styles.bubble, style, nudged]}>
        <View style={[styles.triangle, arrowTop ? styles.up : styles.down, trianglePosition]} />
        <PS style={[styles.text, styleText]}>{tooltipText}</PS>
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bubble: {
    zIndex: 1,
    maxWidth: windowWidth / 2,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    borderRadius: 16,
    backgroundColor: colors.TEXT_BLACK,
    // Over the camera's picture, which may be as black.
    boxShadow: '0 0 0 1px rgba(255, 255, 255, 0.35)',
  },
  text: { maxWidth: scale(140), maxHeight: scale(160), textAlign: 'center', color: colors.TEXT_WHITE },
  triangle: {
    position: 'absolute',
    borderLeftWidth: 16,
    borderRightWidth: 16,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  up: { top: -10, borderBottomWidth: 20, borderBottomColor: colors.TEXT_BLACK },
  down: { bottom: -10, borderTopWidth: 20, borderTopColor: colors.TEXT_BLACK },
});

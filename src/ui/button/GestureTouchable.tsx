import { useState } from 'react';
import { StyleSheet, type GestureResponderEvent, type TouchableOpacityProps } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

/** A finger may rest as long as it likes, in milliseconds. */
const LONGEST_PRESS = 60_000;
const FADE = 150;

/** Takes part in the gestures around it. */
export function GestureTouchable({
  onPress,
  onPressIn,
  onPressOut,
  disabled,
  hitSlop,
  activeOpacity = 0.2,
  style,
  ...props
}: TouchableOpacityProps) {
  const [isHeld, setIsHeld] = useState(false);
  const { opacity: ownOpacity = 1 } = StyleSheet.flatten(style) ?? {};
  const opacity = isHeld ? activeOpacity : ownOpacity;
  const faded = useAnimatedStyle(() => ({ opacity: withTiming(opacity as number, { duration: isHeld ? 0 : FADE }) }));

  function hold(event: object, isNow: boolean) {
    setIsHeld(isNow);
    (isNow ? onPressIn : onPressOut)?.(event as GestureResponderEvent);
  }
  const tap = Gesture.Tap()
    .runOnJS(true)
    .enabled(!disabled && Boolean(onPress))
    .hitSlop(hitSlop ?? 0)
    .maxDuration(LONGEST_PRESS)
    .onBegin((event) => hold(event, true))
    .onEnd(({ absoluteX: pageX, absoluteY: pageY }, isDone) => {
      if (isDone) onPress?.({ nativeEvent: { pageX, pageY } } as GestureResponderEvent);
    })
    .onFinalize((event) => hold(event, false));

  /** The press of a keyboard or a screen reader. */
  const click = { onClick: disabled ? undefined : onPress };
  return (
    <GestureDetector gesture={tap}>
      <Animated.View
        accessible
        focusable={!disabled}
        aria-disabled={disabled}
        hitSlop={hitSlop}
        // Else the list around would take the finger for one that closes the keyboard.
        onStartShouldSetResponder={() => true}
        {...click}
        {...props}
        style={[style, faded]}
      />
    </GestureDetector>
  );
}

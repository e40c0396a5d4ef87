import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import type { ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { SIDES } from '#/core/limits';
import { focus } from '#/platform/focus';

export type SlideFadeHandle = {
  /** Settles when the movement has ended. */
  animate: (visibility: boolean, duration?: number) => Promise<{ visibility: boolean }>;
};

type Props = ViewProps & {
  isVisible?: boolean;
  /** In milliseconds. */
  duration?: number;
  /** Where the content comes from and goes to. */
  side?: (typeof SIDES)[keyof typeof SIDES];
  /** How far it slides. */
  distance?: number;
  onAnimationFinish?: () => void;
  ref?: Ref<SlideFadeHandle>;
};

/** Shows and hides its content, which slides a little as it fades. */
export function SlideFadeInOut({
  isVisible = true,
  duration = 2000,
  side = SIDES.BOTTOM,
  distance = 20,
  onAnimationFinish,
  style,
  ref,
  ...props
}: Props) {
  const presence = useSharedValue(isVisible ? 1 : 0);
  const [isShown, setIsShown] = useState(isVisible);

  const animate: SlideFadeHandle['animate'] = (visibility, ownDuration) =>
    new Promise((resolve) => {
      const finish = () => {
        onAnimationFinish?.();
        resolve({ visibility });
      };
      setIsShown(visibility);
      presence.set(
        withTiming(visibility ? 1 : 0, { duration: ownDuration || duration }, () => {
          'worklet';
          scheduleOnRN(finish);
        }),
      );
    });
  useImperativeHandle(ref, () => ({ animate }));

  const followVisibility = useEffectEvent(() => void animate(isVisible));
  const lastVisibility = useRef(isVisible);
  useEffect(() => {
    if (lastVisibility.current !== isVisible) followVisibility();
    lastVisibility.current = isVisible;
  }, [isVisible]);

  const moving = useAnimatedStyle(() => {
    const offset = (1 - presence.value) * (side === SIDES.TOP || side === SIDES.LEFT ? -distance : distance);
    const isVertical = side === SIDES.TOP || side === SIDES.BOTTOM;
    return {
      opacity: presence.value,
      transform: [isVertical ? { translateY: offset } : { translateX: offset }],
    };
  });

  return (
    <Animated.View
      {...focus.inert(!isShown)}
      pointerEvents={isShown ? 'auto' : 'none'}
      {...props}
      style={[style, moving]}
    />
  );
}

/** Shows and hides its content in its place. */
export const FadeInOut = (props: Props) => <SlideFadeInOut {...props} distance={0} />;

import { useIsFocused } from '@react-navigation/native';
import { Header, type StackHeaderProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import { focus } from '#/platform/focus';
import { FocusArea } from '#/ui/layout/FocusArea';
import { useIsCovered } from '#/ui/sheet/SheetHost';

function useInertBehind() {
  const ref = useRef<View>(null);
  const isInFront = useIsFocused();
  useLayoutEffect(() => focus.setInert(ref.current, !isInFront), [isInFront]);
  return { ref, isInFront };
}

/** Around every screen: it takes the focus when it comes to the front, and is inert while another one is there. */
export function ScreenFrame({ children }: PropsWithChildren) {
  const { ref, isInFront } = useInertBehind();
  const isCovered = useIsCovered();

  const catchFocus = () => {
    if (isInFront && !isCovered && focus.isLost()) focus.moveInto(ref.current);
  };

  // A sheet hands the focus back to its opener, which may have left with its screen.
  const catchFocusFromSheet = useEffectEvent(catchFocus);
  useEffect(() => catchFocusFromSheet(), [isInFront, isCovered]);

  return (
    // On the way back a screen is drawn, and can have the focus, only once it begins to slide.
    <FocusArea ref={ref} isInFront={isInFront} onLayout={catchFocus}>
      {children}
    </FocusArea>
  );
}

/** The stack draws a screen's header outside of its frame. */
export function FramedHeader(props: StackHeaderProps) {
  const { ref } = useInertBehind();
  return (
    <View ref={ref} pointerEvents="box-none">
      <Header {...props} />
    </View>
  );
}

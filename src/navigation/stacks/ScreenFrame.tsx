import { useIsFocused } from '@react-navigation/native';
import { Header, type StackHeaderProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useRef, useState, type PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { focus } from '#/platform/focus';
import { moveScreenReaderTo } from '#/platform/screenReader';
import { FocusArea } from '#/ui/layout/FocusArea';
import { useIsCovered } from '#/ui/sheet/SheetHost';

/** Around every screen: it takes the focus when it comes to the front, and is inert while another one is there. */
export function ScreenFrame({ children }: PropsWithChildren) {
  const ref = useRef<View>(null);
  const isInFront = useIsFocused();
  const isCovered = useIsCovered();

  const catchFocus = () => {
    if (isInFront && !isCovered && focus.isLost()) focus.moveInto(ref.current);
  };

  // A sheet hands the focus back to its opener, which may have left with its screen.
  const catchFocusFromSheet = useEffectEvent(catchFocus);
  useEffect(() => catchFocusFromSheet(), [isInFront, isCovered]);

  return (
    // On the way back a screen is drawn, and can have the focus, only once it begins to slide.
    <FocusArea ref={ref} {...focus.inert(!isInFront)} isInFront={isInFront} onLayout={catchFocus}>
      {children}
    </FocusArea>
  );
}

const FIRST_TO_SHRINK = 1000;

/** The stack draws a screen's header outside of its frame. */
export function FramedHeader({ options, ...props }: StackHeaderProps) {
  const ref = useRef<View>(null);
  const isInFront = useIsFocused();
  const { headerRight, headerTitleAlign = Platform.OS === 'ios' ? 'center' : 'left' } = options;
  const isCentred = headerTitleAlign === 'center';
  /** Of what stands at the right. A title gives way to it, and is in the middle where both have room. */
  const [sideWidth, setSideWidth] = useState(0);
  useEffect(() => {
    if (isInFront) return moveScreenReaderTo(ref.current);
  }, [isInFront]);
  return (
    <View ref={ref} {...focus.inert(!isInFront)} pointerEvents="box-none">
      <Header
        {...props}
        options={{
          ...options,
          headerTitleContainerStyle: styles.title,
          // Phones add what is left over to a smallest width, so that only equal sides keep the title in the middle.
          headerLeftContainerStyle: isCentred && { flexBasis: sideWidth, flexShrink: FIRST_TO_SHRINK },
          headerRightContainerStyle: { flexBasis: sideWidth },
          headerRight:
            headerRight &&
            ((given) => (
              <View onLayout={({ nativeEvent }) => setSideWidth(nativeEvent.layout.width)} style={styles.right}>
                {headerRight(given)}
              </View>
            )),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  right: { height: '100%', flexDirection: 'row', alignItems: 'center' },
});

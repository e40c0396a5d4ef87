import { useIsFocused } from '@react-navigation/native';
import { Header, type StackHeaderProps } from '@react-navigation/stack';
import { useEffect, useLayoutEffect, useRef, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { focus } from '#/platform/focus';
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

  useEffect(() => {
    if (isInFront) focus.moveInto(ref.current);
  }, [ref, isInFront]);

  // A sheet hands the focus back to its opener, which may have left with its screen.
  useEffect(() => {
    if (isInFront && !isCovered && focus.isLost()) focus.moveInto(ref.current);
  }, [ref, isInFront, isCovered]);

  return (
    <View ref={ref} tabIndex={-1} style={styles.screen}>
      {children}
    </View>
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

const styles = StyleSheet.create({
  // It gets the focus only to hand it on, so a browser's ring around it would mean nothing.
  screen: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
});

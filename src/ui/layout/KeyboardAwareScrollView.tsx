import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';
import { Platform, ScrollView, TextInput, type ScrollViewProps, type View } from 'react-native';
import { useKeyboardHeight } from '#/platform/keyboard';
import { measureInWindow, useWindowSize } from '#/platform/windowSize';
import { sizes } from '../theme/theme';
import { KeyboardHeight } from './KeyboardHeight';

export type KeyboardAwareScrollViewProps = ScrollViewProps & {
  ref?: Ref<ScrollView>;
  /** Kept free between the focused field and the keyboard. */
  extraScrollHeight?: number;
};

/** Newer systems' keyboards bring a bar of their own. */
const SPACE = Platform.OS === 'android' && Number(Platform.Version) >= 35 ? 120 : 0;

/** Keeps the field that has the focus above the keyboard. */
export function KeyboardAwareScrollView({
  ref,
  extraScrollHeight = SPACE,
  onScroll,
  onFocus,
  onContentSizeChange,
  children,
  ...props
}: KeyboardAwareScrollViewProps) {
  const scrollView = useRef<ScrollView & Pick<View, 'measureInWindow'>>(null);
  useImperativeHandle(ref, () => scrollView.current!);
  const offset = useRef(0);
  const keyboardHeight = useKeyboardHeight();
  const window = useWindowSize();

  function reveal() {
    if (!keyboardHeight) return;
    // Browsers lack this call: they bring a focused field into view by themselves.
    const field = TextInput.State.currentlyFocusedInput?.();
    measureInWindow(field, (_x, y, _width, height) => {
      const space = Math.max(extraScrollHeight, sizes.SPACING_BASE); // the field's frame may lie around it
      const covered = y + height + space - (window.height - keyboardHeight);
      if (covered <= 0) return;
      measureInWindow(scrollView.current, (_left, top) => {
        // A low window has no room for all of that space.
        const distance = Math.min(covered, y - top - sizes.SPACING_XS);
        scrollView.current?.scrollTo({ y: offset.current + distance });
      });
    });
  }
  const revealNow = useEffectEvent(reveal);
  useEffect(() => revealNow(), [keyboardHeight]);

  return (
    <ScrollView
      {...props}
      ref={scrollView}
      scrollEventThrottle={16}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
      onFocus={(event) => {
        reveal();
        onFocus?.(event);
      }}
      onContentSizeChange={(...size) => {
        reveal(); // the field before may have got an error, which pushes this one down
        onContentSizeChange?.(...size);
      }}
    >
      {children}
      <KeyboardHeight />
    </ScrollView>
  );
}

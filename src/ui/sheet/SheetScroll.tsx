import { BottomSheetFlatList, BottomSheetScrollView, type BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { useRef, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type FlatListProps,
  type HostInstance,
  type LayoutChangeEvent,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { centred, sizes } from '../theme/theme';

export type SheetContent = {
  children?: ReactNode;
  /** In place of `children`: rows, of which only those near the window are drawn. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- the rows are the caller's business
  list?: FlatListProps<any>;
  styleScrollViewContent?: StyleProp<ViewStyle>;
  styleContainer?: StyleProp<ViewStyle>;
  scrollViewProps?: ScrollViewProps;
};

type Props = SheetContent & { hasKeyboard: boolean; onHeight: (height: number) => void };

/** The part of a sheet that scrolls. When the keyboard leaves it less room, the field in use stays in sight. */
export function SheetScroll({
  children,
  list,
  styleScrollViewContent,
  styleContainer,
  scrollViewProps,
  hasKeyboard,
  onHeight,
}: Props) {
  const scrollView = useRef<BottomSheetScrollViewMethods>(null);
  const content = useRef<View>(null);
  const field = useRef<HostInstance>(null);

  function revealField({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (!hasKeyboard || !content.current) return;
    field.current?.measureLayout(content.current, (_x, y, _width, height) => {
      const hidden = y + height + sizes.SPACING_BASE - layout.height;
      if (hidden > 0) scrollView.current?.scrollTo({ y: hidden, animated: false });
    });
  }

  const scrolling = {
    showsVerticalScrollIndicator: false,
    keyboardShouldPersistTaps: 'handled',
    ...scrollViewProps,
    onContentSizeChange: (_width: number, height: number) => onHeight(height),
  } as const;

  if (list) {
    const style = [styleScrollViewContent, styleContainer];
    return (
      <BottomSheetFlatList
        initialNumToRender={20}
        windowSize={5}
        {...scrolling}
        {...list}
        contentContainerStyle={style}
      />
    );
  }
  return (
    <BottomSheetScrollView
      {...scrolling}
      ref={scrollView}
      contentContainerStyle={[styles.scrollContent, styleScrollViewContent]}
      onLayout={revealField}
    >
      <View
        ref={content}
        style={[styles.content, styleContainer]}
        onFocus={({ target }) => (field.current = target as HostInstance)}
        onBlur={() => (field.current = null)}
      >
        {children}
      </View>
    </BottomSheetScrollView>
  );
}

const styles = StyleSheet.create({
  scrollContent: { minWidth: '100%', width: '100%', ...centred },
  content: { flex: 1, width: '100%', height: '100%', ...centred },
});

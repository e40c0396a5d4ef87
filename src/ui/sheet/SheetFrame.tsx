import BottomSheet, {
  type BottomSheetBackgroundProps,
  type BottomSheetHandleProps,
  type BottomSheetProps,
} from '@gorhom/bottom-sheet';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { testID } from '#/core/testID';
import { useAfter } from '#/core/time/useAfter';
import { useKeyboardHeight } from '#/platform/keyboard';
import { useWindowSize } from '#/platform/windowSize';
import { CircleIconButton } from '../button/CircleIconButton';
import { InSheet } from '../button/Touchable';
import { unscrollable } from '../layout/unscrollable';
import { centred, colors, sizes } from '../theme/theme';
import { Grabber } from './Grabber';
import { SheetBackdrop } from './SheetBackdrop';
import { SheetDialog } from './SheetDialog';
import { SheetScroll, type SheetContent } from './SheetScroll';
import { SHEET_TIMING, useSheetMovement } from './useSheetMovement';

/** What the caller of a sheet decides about its looks. All else goes to the sheet component. */
export type SheetLook = Partial<
  Omit<
    BottomSheetProps,
    'children' | 'index' | 'snapPoints' | 'onClose' | 'onChange' | 'handleComponent' | 'backdropComponent'
  >
> &
  SheetContent & {
    /** The room for the scrolling content, in place of its own height; a share of the window is the whole sheet's. */
    contentHeight?: number | `${number}%`;
    /** Above the scrolling content. */
    outsideContent?: ReactNode;
    /** Under the scrolling content. */
    renderBottomComponent?: () => ReactNode;
    backdropOpacity?: number;
    backdropToasterComponent?: () => ReactNode;
    /** In place of the drag bar. */
    handleComponent?: () => ReactNode;
    showCloseButtonHeader?: boolean;
    onCloseButtonPress?: () => void;
    /** A press on its drag bar closes it, for no button does. */
    closesByBar?: boolean;
  };

type Props = SheetLook & {
  isOpen: boolean;
  isDraggable: boolean;
  onBackdropPress?: () => void;
  onEscape?: () => void;
  onDraggedAway: () => void;
};

const DRAG_BAR_SPACE = 24;

/** A finger that has gone this far up or down moves the sheet; sideways, what lies in it. In points. */
const DRAG_BEGINS_AFTER: [number, number] = [-10, 10];

/** At this height a sheet shows nothing that could be pressed before it has found its place. */
const UNMEASURED_HEIGHT = 1;

/** A sheet that isn't on its way by then never will be, in milliseconds. */
const LOST_AFTER = 1000;

/** In a browser, by this mark, `platform/focus` tells a drag from a press. */
const SHEET = { dataSet: { sheet: '' } } as object;

/** Draws a sheet: as high as its content, and above the keyboard. */
export function SheetFrame({
  isOpen,
  isDraggable,
  onDraggedAway,
  onBackdropPress,
  onEscape,
  children,
  list,
  contentHeight,
  outsideContent,
  renderBottomComponent,
  styleScrollViewContent,
  styleContainer,
  scrollViewProps,
  backdropOpacity = 0.5,
  backdropToasterComponent,
  handleComponent,
  showCloseButtonHeader = false,
  onCloseButtonPress,
  closesByBar = false,
  maxDynamicContentSize = Infinity,
  accessibilityLabel,
  ...props
}: Props) {
  const insets = useSafeAreaInsets();
  const { height: windowHeight } = useWindowSize();
  const sheetIndex = useSharedValue(-1);
  const [heights, setHeights] = useState<{ head?: number; content?: number; foot?: number }>({});
  const { head, content, foot } = heights;
  const isMeasured = head !== undefined && content !== undefined && foot !== undefined;
  const setHeight = (part: keyof typeof heights, height: number) =>
    setHeights((current) => ({ ...current, [part]: height }));

  const hasDragBar = !handleComponent && !showCloseButtonHeader && !closesByBar;
  const keyboardHeight = useKeyboardHeight();
  const margin = Math.max(keyboardHeight ? 0 : insets.bottom, sizes.SPACING_BASE);
  const topInset = insets.top + sizes.SPACING_M;
  function findHeight() {
    if (!isMeasured) return UNMEASURED_HEIGHT;
    if (typeof contentHeight === 'string') return (parseFloat(contentHeight) / 100) * windowHeight;
    const around = (hasDragBar ? DRAG_BAR_SPACE : 0) + head + foot + margin;
    return Math.min(around + (contentHeight ?? content), maxDynamicContentSize) + keyboardHeight;
  }
  // The sheet component doesn't follow a smaller window to the very top of its room.
  const height = Math.min(findHeight(), windowHeight - topInset - 1);
  const movement = useSheetMovement(isOpen, height, onDraggedAway);
  // On a busy phone the sheet component can miss its own sizes. It then stays out of sight, over an app without touch.
  const [isRebuilt, setIsRebuilt] = useState(false);
  useAfter(isOpen && isMeasured, LOST_AFTER, () => sheetIndex.get() === -1 && setIsRebuilt(true));

  const below = margin + keyboardHeight;
  const lifted = useAnimatedStyle(() => ({ height: withTiming(below, SHEET_TIMING) }));

  return (
    <InSheet value>
      <SheetBackdrop sheetIndex={sheetIndex} opacity={backdropOpacity} onPress={onBackdropPress}>
        {backdropToasterComponent?.()}
      </SheetBackdrop>
      <BottomSheet
        key={String(isRebuilt)}
        {...movement}
        enableDynamicSizing={false}
        enablePanDownToClose={isDraggable}
        activeOffsetY={DRAG_BEGINS_AFTER}
        failOffsetX={DRAG_BEGINS_AFTER}
        topInset={topInset}
        containerStyle={unscrollable}
        animatedIndex={sheetIndex}
        backgroundComponent={SheetBackground}
        handleComponent={hasDragBar ? DragBar : null}
        handleIndicatorStyle={!isDraggable && styles.hidden}
        accessible={false}
        accessibilityLabel={null}
        accessibilityRole={null}
        {...props}
      >
        <SheetDialog {...SHEET} label={accessibilityLabel ?? undefined} onEscape={onEscape}>
          <View style={styles.head} onLayout={({ nativeEvent }) => setHeight('head', nativeEvent.layout.height)}>
            {showCloseButtonHeader && (
              <CircleIconButton
                testId={testID.close_btm_sheet}
                styleWrapper={styles.closeButton}
                onPress={onCloseButtonPress}
              />
            )}
            {closesByBar && (
              <View style={styles.handle}>
                <Grabber onPress={onEscape} style={styles.dragBar} />
              </View>
            )}
            {handleComponent?.()}
            {outsideContent}
          </View>
          <SheetScroll
            list={list}
            styleScrollViewContent={styleScrollViewContent}
            styleContainer={styleContainer}
            scrollViewProps={scrollViewProps}
            hasKeyboard={keyboardHeight > 0}
            onHeight={(measured) => setHeight('content', measured)}
          >
            {children}
          </SheetScroll>
          <View onLayout={({ nativeEvent }) => setHeight('foot', nativeEvent.layout.height)}>
            {renderBottomComponent?.()}
          </View>
          <Animated.View style={lifted} />
        </SheetDialog>
      </BottomSheet>
    </InSheet>
  );
}

const DragBar = ({ indicatorStyle }: BottomSheetHandleProps & { indicatorStyle?: StyleProp<ViewStyle> }) => (
  <View style={styles.handle}>
    <View style={[styles.dragBar, indicatorStyle]} />
  </View>
);

const SheetBackground = ({ style }: BottomSheetBackgroundProps) => <View style={[styles.background, style]} />;

const styles = StyleSheet.create({
  background: {
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  handle: { height: DRAG_BAR_SPACE, ...centred },
  dragBar: { width: 32, height: 4, borderRadius: 2, backgroundColor: colors.MAIN_GRAY_400 },
  hidden: { opacity: 0 },
  head: { zIndex: 1 },
  closeButton: { position: 'absolute', top: 12, right: 12, zIndex: 9999 },
});

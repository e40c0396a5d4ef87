import BottomSheet, {
  BottomSheetScrollView,
  type BottomSheetBackgroundProps,
  type BottomSheetHandleProps,
  type BottomSheetProps,
} from '@gorhom/bottom-sheet';
import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { Easing, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { testID } from '#/core/testID';
import { CircleIconButton } from '../button/CircleIconButton';
import { InSheet } from '../button/Touchable';
import { colors, sizes } from '../theme/theme';
import { SheetBackdrop } from './SheetBackdrop';
import { SheetDialog } from './SheetDialog';

/** What the caller of a sheet decides about its looks. All else goes to the sheet component. */
export type SheetLook = Partial<
  Omit<BottomSheetProps, 'children' | 'onClose' | 'onChange' | 'handleComponent' | 'backdropComponent'>
> & {
  children?: ReactNode;
  /** Above the scrolling content. */
  outsideContent?: ReactNode;
  /** Under the scrolling content. */
  renderBottomComponent?: () => ReactNode;
  styleScrollViewContent?: StyleProp<ViewStyle>;
  styleContainer?: StyleProp<ViewStyle>;
  scrollViewProps?: ScrollViewProps;
  backdropOpacity?: number;
  backdropToasterComponent?: () => ReactNode;
  /** In place of the drag bar. */
  handleComponent?: () => ReactNode;
  showCloseButtonHeader?: boolean;
  onCloseButtonPress?: () => void;
};

type Props = SheetLook & {
  ref: Ref<BottomSheet>;
  isDraggable: boolean;
  onBackdropPress?: () => void;
  onEscape?: () => void;
  onChange: (index: number) => void;
  onClose: () => void;
};

const DRAG_BAR_SPACE = 24;

/** Ends when the eye says so: the default spring would keep touches from the app for half a second more. */
const MOVEMENT = { duration: 280, easing: Easing.out(Easing.cubic) };

/** Draws an open sheet, as high as its content unless `snapPoints` say otherwise. */
export function SheetFrame({
  isDraggable,
  onBackdropPress,
  onEscape,
  children,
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
  maxDynamicContentSize = Infinity,
  accessibilityLabel,
  ...props
}: Props) {
  const insets = useSafeAreaInsets();
  const sheetIndex = useSharedValue(-1);
  const [heights, setHeights] = useState({ head: 0, content: 0, foot: 0 });
  const setHeight = (part: keyof typeof heights, height: number) =>
    setHeights((current) => ({ ...current, [part]: height }));

  const hasDragBar = !handleComponent && !showCloseButtonHeader;
  const height = (hasDragBar ? DRAG_BAR_SPACE : 0) + heights.head + heights.content + heights.foot;

  return (
    <InSheet value>
      <SheetBackdrop sheetIndex={sheetIndex} opacity={backdropOpacity} onPress={onBackdropPress}>
        {backdropToasterComponent?.()}
      </SheetBackdrop>
      <BottomSheet
        snapPoints={[Math.min(height, maxDynamicContentSize) || 1]}
        enableDynamicSizing={false}
        enablePanDownToClose={isDraggable}
        topInset={insets.top + sizes.SPACING_M}
        animatedIndex={sheetIndex}
        animationConfigs={MOVEMENT}
        backgroundComponent={SheetBackground}
        handleComponent={hasDragBar ? DragBar : null}
        handleIndicatorStyle={!isDraggable && styles.hidden}
        accessible={false}
        accessibilityLabel={null}
        accessibilityRole={null}
        {...props}
      >
        <SheetDialog label={accessibilityLabel ?? undefined} onEscape={onEscape}>
          <View style={styles.head} onLayout={({ nativeEvent }) => setHeight('head', nativeEvent.layout.height)}>
            {showCloseButtonHeader && (
              <CircleIconButton
                testId={testID.close_btm_sheet}
                styleWrapper={styles.closeButton}
                onPress={onCloseButtonPress}
              />
            )}
            {handleComponent?.()}
            {outsideContent}
          </View>
          <BottomSheetScrollView
            showsVerticalScrollIndicator={false}
            {...scrollViewProps}
            contentContainerStyle={[styles.scrollContent, styleScrollViewContent]}
            onContentSizeChange={(_width: number, contentHeight: number) => setHeight('content', contentHeight)}
          >
            <View style={[styles.content, styleContainer]}>{children}</View>
          </BottomSheetScrollView>
          <View
            style={{ paddingBottom: insets.bottom }}
            onLayout={({ nativeEvent }) => setHeight('foot', nativeEvent.layout.height)}
          >
            {renderBottomComponent?.()}
          </View>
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

const SheetBackground = ({ style }: BottomSheetBackgroundProps) => <View style={[style, styles.background]} />;

const styles = StyleSheet.create({
  background: {
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  handle: { height: DRAG_BAR_SPACE, alignItems: 'center', justifyContent: 'center' },
  dragBar: { width: 32, height: 4, borderRadius: 2, backgroundColor: colors.MAIN_GRAY_400 },
  hidden: { opacity: 0 },
  head: { zIndex: 1 },
  closeButton: { position: 'absolute', top: 12, right: 12, zIndex: 9999 },
  scrollContent: { minWidth: '100%', width: '100%', alignItems: 'center', justifyContent: 'center' },
  content: { flex: 1, width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
});

import BottomSheet, {
  BottomSheetScrollView,
  type BottomSheetBackgroundProps,
  type BottomSheetProps,
} from '@gorhom/bottom-sheet';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { Easing, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { backButton } from '#/platform/backButton';
import { CircleIconButton } from '../button/CircleIconButton';
import { colors, sizes } from '../theme/theme';
import { SheetBackdrop } from './SheetBackdrop';
import { SheetDialog } from './SheetDialog';
import { OverApp } from './SheetHost';
import { useSheet } from './useSheet';

export type SheetProps = Partial<
  Omit<BottomSheetProps, 'children' | 'onClose' | 'onChange' | 'handleComponent' | 'backdropComponent'>
> & {
  isVisible?: boolean;
  /** Called once for each closing, whatever closed the sheet. */
  onClose?: () => void;
  /** Takes the place of `onClose`. */
  onDismiss?: () => void;
  children?: ReactNode;
  /** Above the scrolling content. */
  outsideContent?: ReactNode;
  /** Under the scrolling content. */
  renderBottomComponent?: () => ReactNode;
  styleScrollViewContent?: StyleProp<ViewStyle>;
  styleContainer?: StyleProp<ViewStyle>;
  /** Whether the sheet can be dragged down to close it. */
  dismissOnPanDown?: boolean;
  backdropOpacity?: number;
  /** What a tap beside the sheet does. */
  pressBehavior?: 'none' | 'close' | 'collapse';
  backdropToasterComponent?: () => ReactNode;
  /** In place of the drag bar. */
  handleComponent?: () => ReactNode;
  showCloseButtonHeader?: boolean;
  onCloseButtonPress?: () => void;
  /** Whether the phone's back button closes the sheet. By default it does when the user can close it otherwise. */
  closesOnBackButton?: boolean;
  scrollViewProps?: ScrollViewProps;
};

/** Ends when the eye says so: the default spring would keep touches from the app for half a second more. */
const MOVEMENT = { duration: 280, easing: Easing.out(Easing.cubic) };

/** The general bottom sheet: over the whole app, as high as its content unless `snapPoints` say otherwise. */
export function DynamicBottomModal({
  isVisible = false,
  onClose,
  onDismiss = onClose,
  children,
  outsideContent,
  renderBottomComponent,
  styleScrollViewContent,
  styleContainer,
  dismissOnPanDown = true,
  backdropOpacity = 0.5,
  pressBehavior = 'close',
  backdropToasterComponent,
  handleComponent,
  showCloseButtonHeader = false,
  onCloseButtonPress,
  maxDynamicContentSize = Infinity,
  accessibilityLabel,
  closesOnBackButton = dismissOnPanDown || pressBehavior !== 'none',
  scrollViewProps,
  ...sheetSettings
}: SheetProps) {
  const text = useText();
  const insets = useSafeAreaInsets();
  const { isMounted, close, sheetProps } = useSheet(isVisible, onDismiss);
  const sheetIndex = useSharedValue(-1);
  const [heights, setHeights] = useState({ head: 0, content: 0, foot: 0 });
  const setHeight = (part: keyof typeof heights, height: number) =>
    setHeights((current) => ({ ...current, [part]: height }));

  const closeOnBack = useEffectEvent(() => {
    if (closesOnBackButton) close();
    return closesOnBackButton;
  });
  useEffect(() => (isVisible ? backButton.subscribe(() => closeOnBack()) : undefined), [isVisible]);

  if (!isMounted) return null;
  const height = Math.min(heights.head + heights.content + heights.foot, maxDynamicContentSize);
  return (
    <OverApp>
      <SheetBackdrop
        sheetIndex={sheetIndex}
        opacity={backdropOpacity}
        onPress={pressBehavior === 'none' ? undefined : close}
      >
        {backdropToasterComponent?.()}
      </SheetBackdrop>
      <BottomSheet
        snapPoints={[height || 1]}
        enableDynamicSizing={false}
        enablePanDownToClose={dismissOnPanDown}
        topInset={insets.top + sizes.SPACING_M}
        animatedIndex={sheetIndex}
        animationConfigs={MOVEMENT}
        backgroundComponent={SheetBackground}
        handleComponent={null}
        accessible={false}
        accessibilityLabel={null}
        accessibilityRole={null}
        {...sheetSettings}
        {...sheetProps}
      >
        <SheetDialog label={accessibilityLabel ?? undefined} onEscape={close}>
          <View style={styles.head} onLayout={({ nativeEvent }) => setHeight('head', nativeEvent.layout.height)}>
            {showCloseButtonHeader && (
              <CircleIconButton
                testId={testID.close_btm_sheet}
                accessibilityLabel={text(messages.app.commons.navigation.close)}
                styleWrapper={styles.closeButton}
                onPress={onCloseButtonPress}
              />
            )}
            {handleComponent?.()}
            {!handleComponent && !showCloseButtonHeader && (
              <View style={[styles.dragBar, !dismissOnPanDown && styles.hidden]} />
            )}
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
    </OverApp>
  );
}

const SheetBackground = ({ style }: BottomSheetBackgroundProps) => <View style={[style, styles.background]} />;

const styles = StyleSheet.create({
  background: {
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  head: { zIndex: 1 },
  closeButton: { position: 'absolute', top: 12, right: 12, zIndex: 9999 },
  dragBar: {
    alignSelf: 'center',
    width: 32,
    height: 4,
    marginVertical: 10,
    borderRadius: 2,
    backgroundColor: colors.MAIN_GRAY_400,
  },
  hidden: { opacity: 0 },
  scrollContent: { minWidth: '100%', width: '100%', alignItems: 'center', justifyContent: 'center' },
  content: { flex: 1, width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
});

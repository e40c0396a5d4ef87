import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { backButton } from '#/platform/backButton';
import { useWindowSize } from '#/platform/windowSize';
import { Pressable } from '../button/Pressable';
import { KeyboardHeight } from '../layout/KeyboardHeight';
import { ScrollContainer } from '../layout/ScrollContainer';
import { onceVisible } from '../sheet/onceVisible';
import { SheetBackdrop } from '../sheet/SheetBackdrop';
import { SheetDialog } from '../sheet/SheetDialog';
import { Portal } from '../sheet/SheetHost';
import { useIsScreenInFront } from '../sheet/useIsScreenInFront';
import { centred, sizes } from '../theme/theme';
import { useFade } from './useFade';

const UNMEASURED = { width: 0, height: 0 };
type SizedContent = ReactNode | ((size: typeof UNMEASURED) => ReactNode);

export type ModalProps = {
  isVisible?: boolean;
  /** May be a function of the size that the content was measured at. */
  children?: SizedContent;
  /** Beside the content, and not scrolled with it. */
  outsideContent?: SizedContent;
  /** Without it a touch beside the content does nothing. */
  onBackdropPress?: () => void;
  /** Without it the phone's back button does nothing. */
  onBackButtonPress?: () => void;
  backdropOpacity?: number;
  accessibilityLabel?: string;
  styleModal?: StyleProp<ViewStyle>;
  styleScrollViewContent?: StyleProp<ViewStyle>;
  styleContainer?: StyleProp<ViewStyle>;
};

/** Content in the middle of the screen, over the dimmed app. It closes only by its owner's will. */
export const Modal = onceVisible(FadingModal);

function FadingModal({
  isVisible: isWanted = false,
  children,
  outsideContent,
  onBackdropPress,
  onBackButtonPress,
  backdropOpacity = 0.6,
  accessibilityLabel,
  styleModal,
  styleScrollViewContent,
  styleContainer,
}: ModalProps) {
  const [size, setSize] = useState(UNMEASURED);
  const isVisible = useIsScreenInFront(isWanted) && isWanted;
  const { fade, isMounted } = useFade(isVisible);
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowSize();
  const faded = useAnimatedStyle(() => ({ opacity: fade.value + 1 }));

  const pressBack = useEffectEvent(() => {
    onBackButtonPress?.();
    return true;
  });
  useEffect(() => (isVisible ? backButton.subscribe(() => pressBack()) : undefined), [isVisible]);

  if (!isMounted) return null;
  const bars = { paddingTop: Math.max(top, sizes.SPACING_M), paddingBottom: Math.max(bottom, sizes.SPACING_M) };
  /** In the middle of the window it would lie under one of the system's bars. */
  const isHigh = size.height > height - 2 * Math.max(top, bottom);
  const draw = (content: SizedContent) => (typeof content === 'function' ? content(size) : content);
  return (
    <Portal isLeaving={!isVisible}>
      <SheetBackdrop sheetIndex={fade} opacity={backdropOpacity} />
      <Animated.View style={[StyleSheet.absoluteFill, faded, styleModal]}>
        <SheetDialog label={accessibilityLabel} onEscape={() => onBackButtonPress?.()}>
          {draw(outsideContent)}
          <ScrollContainer contentContainerStyle={[styles.scrollContent, isHigh && bars, styleScrollViewContent]}>
            <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onBackdropPress} />
            <View style={styleContainer} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
              {draw(children)}
            </View>
            <KeyboardHeight />
          </ScrollContainer>
        </SheetDialog>
      </Animated.View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  scrollContent: { minWidth: '100%', minHeight: '100%', ...centred, padding: sizes.SPACING_M },
});

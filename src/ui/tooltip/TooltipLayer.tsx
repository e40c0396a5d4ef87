import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ColorValue, type LayoutRectangle } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { SIDES } from '#/core/limits';
import { backButton } from '#/platform/backButton';
import { useWindowSize } from '#/platform/windowSize';
import { Pressable } from '../button/Pressable';
import { SheetBackdrop } from '../sheet/SheetBackdrop';
import { SheetDialog } from '../sheet/SheetDialog';
import { Portal } from '../sheet/SheetHost';
import { Cursor } from './Cursor';
import { placeTooltip, type TooltipPreferences } from './placeTooltip';
import { SlideFadeInOut } from './SlideFadeInOut';
import { screenBoundriesPadding } from './tooltipPosition';

export type Size = { width: number; height: number };

export type TooltipLook = TooltipPreferences & {
  /** What floats beside the anchor. */
  content?: ReactNode;
  /** What a screen reader calls it. */
  accessibilityLabel?: string;
  onBackdropPress?: () => void;
  /** Whether it has an arrow. */
  cursorEnabled?: boolean;
  cursorColor?: ColorValue;
};

type Props = TooltipLook & {
  /** A second, living instance of the anchor, to lie above the dimmed screen. */
  children: ReactNode;
  anchor?: LayoutRectangle;
  size?: Size;
  onSizeChange: (size: Size) => void;
};

/** Over the whole window: the dimmer, the anchor's copy in its place and, beside it, the tooltip. */
export function TooltipLayer({
  children,
  content,
  accessibilityLabel,
  onBackdropPress,
  cursorEnabled = true,
  cursorColor,
  anchor,
  size,
  onSizeChange,
  ...preferences
}: Props) {
  const [isDimmed, setIsDimmed] = useState(false);
  const dimming = useSharedValue(-1);
  useEffect(() => {
    dimming.set(withTiming(0, { duration: 200 }, () => scheduleOnRN(setIsDimmed, true)));
  }, [dimming]);

  const leave = () => onBackdropPress?.();
  // A hint that nobody can leave is left with its screen.
  const leaveByButton = useEffectEvent(() => {
    leave();
    return Boolean(onBackdropPress);
  });
  useEffect(() => backButton.subscribe(() => leaveByButton()), []);

  const { width } = useWindowSize();
  const place = anchor && placeTooltip(anchor, size, preferences, width);
  const cursor = (side: 'top' | 'bottom') =>
    cursorEnabled &&
    place?.side === side && (
      <Cursor
        side={side}
        style={[
          { marginLeft: place.cursorX },
          cursorColor ? { borderTopColor: cursorColor, borderBottomColor: cursorColor } : null,
        ]}
      />
    );

  return (
    <Portal>
      <SheetBackdrop sheetIndex={dimming} opacity={0.6} />
      <SheetDialog label={accessibilityLabel} onEscape={leave}>
        <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={leave} />
        {isDimmed && (
          <View
            style={[
              styles.tooltip,
              { maxWidth: width - 2 * screenBoundriesPadding },
              place && { transform: [{ translateX: place.x }, { translateY: place.y }] },
            ]}
            onLayout={({ nativeEvent: { layout } }) => onSizeChange({ width: layout.width, height: layout.height })}
          >
            <SlideFadeInOut
              isVisible={Boolean(anchor && size)}
              duration={300}
              side={place?.side === SIDES.BOTTOM ? SIDES.TOP : SIDES.BOTTOM}
            >
              {cursor(SIDES.BOTTOM)}
              {content}
              {cursor(SIDES.TOP)}
            </SlideFadeInOut>
          </View>
        )}
        {isDimmed && anchor && (
          <View style={[styles.anchor, { top: anchor.y, left: anchor.x, width: anchor.width, height: anchor.height }]}>
            {children}
          </View>
        )}
      </SheetDialog>
    </Portal>
  );
}

const styles = StyleSheet.create({
  /** Moved rather than placed, so that its width never depends on where it stands. */
  tooltip: { position: 'absolute', top: 0, left: 0, zIndex: 1 },
  anchor: { position: 'absolute' },
});

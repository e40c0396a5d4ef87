import { useState, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type AccessibilityActionEvent,
  type ColorValue,
  type GestureResponderEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { inPoints } from '#/platform/windowSize';

export type SliderProps = {
  value?: number | readonly number[];
  /** The new value comes as a list of one. */
  onValueChange?: (value: number[]) => void;
  minimumValue: number;
  maximumValue: number;
  step: number;
  /** Of the track before the thumb. */
  minimumTrackTintColor?: ColorValue;
  thumbSize: number;
  thumbStyle?: StyleProp<ViewStyle>;
  trackStyle?: StyleProp<ViewStyle>;
  /** Values at which the track has a mark. */
  trackMarks?: readonly number[];
  /** Draws the mark of an index, in a place as wide as the thumb. */
  renderTrackMarkComponent?: (index: number) => ReactNode;
  accessibilityLabel?: string;
  /** What the value means, where a number says little. */
  valueText?: string;
};

const KEYS: Record<string, number> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** The single number of a value that may come as a list of one. */
export const toNumber = (value?: number | readonly number[]): number =>
  (typeof value === 'number' ? value : value?.[0]) ?? 0;

/** A horizontal slider that stands on whole steps only. */
export function Slider({
  value,
  onValueChange,
  minimumValue: min,
  maximumValue: max,
  step,
  minimumTrackTintColor,
  thumbSize,
  thumbStyle,
  trackStyle,
  trackMarks = [],
  renderTrackMarkComponent,
  accessibilityLabel,
  valueText,
}: SliderProps) {
  const [width, setWidth] = useState(0);
  const current = Math.min(Math.max(toNumber(value), min), max);
  const placeOf = (at: number) => `${((at - min) / (max - min || 1)) * 100}%` as const;

  function moveTo(target: number) {
    const next = Math.min(Math.max(min + Math.round((target - min) / step) * step, min), max);
    if (next !== current) onValueChange?.([next]);
  }

  function followFinger({ nativeEvent }: GestureResponderEvent) {
    const travelled = (inPoints(nativeEvent.locationX) - thumbSize / 2) / (width - thumbSize);
    moveTo(min + travelled * (max - min));
    return true; // Android then keeps the finger from what scrolls or is dragged around the slider
  }

  const forBrowsers = {
    onKeyDown(event: { key: string; preventDefault: () => void }) {
      const steps = KEYS[event.key];
      if (!steps) return;
      event.preventDefault(); // or the page would scroll
      moveTo(current + steps * step);
    },
  };

  return (
    <View
      accessible
      focusable
      accessibilityRole="adjustable"
      hitSlop={4}
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={current}
      aria-valuetext={valueText}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        moveTo(current + (nativeEvent.actionName === 'increment' ? step : -step))
      }
      {...(forBrowsers as object)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={followFinger}
      onResponderMove={followFinger}
      style={[styles.slider, { height: thumbSize }]}
    >
      <View style={[styles.track, trackStyle]} />
      <View pointerEvents="none" style={[styles.travel, { right: thumbSize }]}>
        <View style={[styles.track, trackStyle, { width: placeOf(current), backgroundColor: minimumTrackTintColor }]} />
        {trackMarks.map((mark, index) => (
          <View key={mark} style={[styles.place, { left: placeOf(mark) }]}>
            {renderTrackMarkComponent?.(index)}
          </View>
        ))}
        <View style={[styles.place, { left: placeOf(current) }]}>
          <View style={[{ width: thumbSize, height: thumbSize }, thumbStyle]} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { width: '100%', justifyContent: 'center' },
  track: { position: 'absolute', width: '100%' },
  /** From the thumb's left edge at the start to its left edge at the end. */
  travel: { position: 'absolute', top: 0, bottom: 0, left: 0, justifyContent: 'center' },
  place: { position: 'absolute' },
});

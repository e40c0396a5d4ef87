import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { keyboard } from '#/platform/keyboard';
import { Pressable } from '../button/Pressable';
import { colors } from '../theme/theme';

type Props = {
  /** The sheet's place: -1 closed, 0 at its lowest stop. */
  sheetIndex: SharedValue<number>;
  opacity: number;
  onPress?: () => void;
  children?: ReactNode;
};

/** Dims the app behind a sheet and keeps touches from it. Screen readers and keyboards have other ways to close. */
export function SheetBackdrop({ sheetIndex, opacity, onPress, children }: Props) {
  /** Who writes in the sheet wants to see what the keyboard covers. */
  const press = () => (keyboard.isShown() ? keyboard.hide() : onPress?.());
  const dimmed = useAnimatedStyle(() => ({
    opacity: interpolate(sheetIndex.value, [-1, 0], [0, opacity], Extrapolation.CLAMP),
  }));
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dimmer, dimmed]} />
      {/* Beside the dimmer: an iPhone gives no touch to what can't be seen. */}
      <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onPress && press} />
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  dimmer: { backgroundColor: colors.MAIN_BLACK },
});

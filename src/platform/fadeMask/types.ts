import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Draws its children whole at the left and lets them fade to nothing at its right edge. */
export type FadeMaskProps = PropsWithChildren<{
  /** The share of the width, 0 to 1, at which the fading begins. */
  from: number;
  style?: StyleProp<ViewStyle>;
}>;

import type { RefreshControlProps as NativeProps } from 'react-native';

/** A list's `refreshControl`. The list itself hands it `style` and `children`. */
export type RefreshControlProps = Pick<NativeProps, 'refreshing' | 'onRefresh' | 'style' | 'children'> & {
  /** Of the spinner. */
  color: string;
};

import type { View } from 'react-native';

export interface Size {
  width: number;
  height: number;
}

export type Box = [x: number, y: number, width: number, height: number];

/** Tells, a moment later, where a view lies in the app's window. */
export type MeasureInWindow = (
  view: Pick<View, 'measureInWindow'> | null | undefined,
  callback: (...box: Box) => void,
) => void;

import type { View } from 'react-native';

export interface Size {
  width: number;
  height: number;
}

export type Box = [x: number, y: number, width: number, height: number];

/** A length that a touch tells, in the app's points. */
export type InPoints = (length: number) => number;

/** Tells, a moment later, where a view lies in the app's window. */
export type MeasureInWindow = (
  view: Pick<View, 'measureInWindow'> | null | undefined,
  callback: (...box: Box) => void,
) => void;

import { Dimensions } from 'react-native';
import { appState } from '../appState';
import type { InPoints, MeasureInWindow, Size } from './types';

export type * from './types';
export { useWindowDimensions as useWindowSize } from 'react-native';

// A push may start the app without a window. Android then tells of one that ends at the system's bars.
if (appState.current === 'background') {
  const screen = Dimensions.get('screen');
  Dimensions.set({ window: screen, screen });
}
const { width, height } = Dimensions.get('window');

/** The app's window as it was at load: styles made from it stay for the whole run. */
export const windowSize: Size = { width, height };

/** Of the whole screen, with the system's bars. */
export const screenHeight = Dimensions.get('screen').height;

export const inPoints: InPoints = (length) => length;

export const measureInWindow: MeasureInWindow = (view, callback) => view?.measureInWindow(callback);

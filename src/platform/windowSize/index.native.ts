import { Dimensions } from 'react-native';
import type { InPoints, MeasureInWindow, Size } from './types';

export type * from './types';
export { useWindowDimensions as useWindowSize } from 'react-native';

const { width, height } = Dimensions.get('window');

/** The app's window as it was at load: styles made from it stay for the whole run. */
export const windowSize: Size = { width, height };

/** Of the whole screen, with the system's bars. */
export const screenHeight = Dimensions.get('screen').height;

export const inPoints: InPoints = (length) => length;

export const measureInWindow: MeasureInWindow = (view, callback) => view?.measureInWindow(callback);

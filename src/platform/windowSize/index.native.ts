import { Dimensions } from 'react-native';
import type { InPoints, MeasureInWindow, Size } from './types';

export type * from './types';
export { useWindowDimensions as useWindowSize } from 'react-native';

/** More than the system's bars take. */
const BARS = 150;

const { width, height } = Dimensions.get('window');
const screen = Dimensions.get('screen');

// After a push there is no window, and at times none yet at the start. Android then tells of one between the bars.
const isWithoutBars = width === screen.width && screen.height - height < BARS;

/** The app's window as it was at load: styles made from it stay for the whole run. */
export const windowSize: Size = { width, height: isWithoutBars ? screen.height : height };

/** Of the whole screen, with the system's bars. */
export const screenHeight = screen.height;

export const inPoints: InPoints = (length) => length;

export const measureInWindow: MeasureInWindow = (view, callback) => view?.measureInWindow(callback);

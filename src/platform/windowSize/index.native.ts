import { Dimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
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

const { top, bottom } = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 };
/** What the system's bars leave of its height. While there is no window, Android tells of no bars, but of just that. */
export const safeHeight = initialWindowMetrics ? windowSize.height - top - bottom : height;

/** Of the whole screen, with the system's bars. */
export const screenHeight = screen.height;

export const inPoints: InPoints = (length) => length;

export const measureInWindow: MeasureInWindow = (view, callback) => view?.measureInWindow(callback);

import { Dimensions, Platform, useWindowDimensions } from 'react-native';
import { initialWindowMetrics, useSafeAreaFrame } from 'react-native-safe-area-context';
import type { InPoints, MeasureInWindow, Size } from './types';

export type * from './types';

/** More than the system's bars take. */
const BARS = 150;

const { width, height } = Dimensions.get('window');
const screen = Dimensions.get('screen');

// After a push there is no window, and at times none yet at the start. Android then tells of one between the bars.
const isWithoutBars = width === screen.width && screen.height - height < BARS;

const { top, right, bottom, left } = initialWindowMetrics?.insets ?? { top: 0, right: 0, bottom: 0, left: 0 };
const sideBars = Platform.OS === 'ios' ? left + right : 0;

/** The app's window as it was at load, beside any bars: styles made from it stay for the whole run. */
export const windowSize: Size = { width: width - sideBars, height: isWithoutBars ? screen.height : height };

/** The app's window as it is now. */
export const useWindowSize: () => Size = Platform.OS === 'ios' ? useSafeAreaFrame : useWindowDimensions;

/** What the system's bars leave of its height. While there is no window, Android tells of no bars, but of just that. */
export const safeHeight = initialWindowMetrics ? windowSize.height - top - bottom : height;

/** Of the whole screen, with the system's bars. */
export const screenHeight = screen.height;

export const inPoints: InPoints = (length) => length;

let leftBar = 0;
/** The app begins beside a bar at the window's left. */
export const noteLeftBar = (width: number) => void (leftBar = width);

export const measureInWindow: MeasureInWindow = (view, callback) =>
  view?.measureInWindow((x, ...box) => callback(x - leftBar, ...box));

import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';
import { createListeners } from '../shared/listeners';
import { appWidthIn, fitPhone } from './fitPhone';
import type { Box, InPoints, MeasureInWindow, Size } from './types';

export type * from './types';

/** What the app is drawn in. Unit tests have none. */
const root = globalThis.document?.getElementById('root');

/** An on-screen keyboard doesn't change it. */
const browserWindow = (): Size => (root ? { width: innerWidth, height: innerHeight } : Dimensions.get('window'));

const width = appWidthIn(browserWindow());
const listeners = createListeners<void>();
let phone = fitPhone(browserWindow(), width);

function fitRoot() {
  phone = fitPhone(browserWindow(), width);
  Object.assign(root!.style, { width: `${width}px`, height: `${phone.height}px`, scale: String(phone.scale) });
  listeners.tell();
}

if (root) {
  fitRoot();
  addEventListener('resize', fitRoot);
}

/** The app's window as it was at load: styles made from it stay for the whole run. */
export const windowSize: Size = { width, height: phone.height };

/** In a browser the window stands for the whole screen, and has no bars at load. */
export const screenHeight = phone.height;
export const safeHeight = phone.height;

/** The app's window as it is now. */
export const useWindowSize = (): Size => useSyncExternalStore(listeners.add, () => phone);

/** A browser measures as large as things are drawn. */
export const inPoints: InPoints = (length) => length / phone.scale;

/** A browser measures from the corner of its own window. */
const corner = () => root?.getBoundingClientRect() ?? { left: 0, top: 0 };

export const measureInWindow: MeasureInWindow = (view, callback) =>
  view?.measureInWindow((x, y, ...size) => {
    const { left, top } = corner();
    callback(...([x - left, y - top, ...size].map(inPoints) as Box));
  });

/** How much of the app lies below a line in the browser's window. */
export const heightBelow = (y: number) => phone.height - inPoints(y - corner().top);

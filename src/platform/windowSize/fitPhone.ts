import type { Size } from './types';

/** Every screen is made for windows from this height on. */
const LOWEST = 568;

/** A wider window is not a phone's. */
const WIDEST = 480;

/** What stands in the middle of such a window; `public/index.html` begins with the same size. */
const PHONE: Size = { width: 390, height: 844 };

const isOfPhone = ({ width }: Size) => width <= WIDEST;

/** The width that the app has from its load on, since its styles are made for it. */
export const appWidthIn = (window: Size) =>
  isOfPhone(window) ? Math.min(WIDEST, Math.round(window.width * Math.max(1, LOWEST / window.height))) : PHONE.width;

/** How high the app's window of this width is within a browser's, and how large it is drawn there. */
export function fitPhone(window: Size, width: number) {
  const scale = Math.min(isOfPhone(window) ? window.width / width : 1, window.height / LOWEST);
  const height = Math.min(window.height / scale, isOfPhone(window) ? Infinity : PHONE.height);
  return { width, height, scale };
}

import { Platform } from 'react-native';
import { safeHeight, windowSize } from '#/platform/windowSize';

const REFERENCE_WIDTH = 375;
const REFERENCE_HEIGHT = 680;
/** On a tablet things are no larger than on this one. */
export const WIDEST_PHONE = 480;

/** The window as it was at load: sizes made from it stay for the whole run. */
export const windowWidth = windowSize.width;
export const windowHeight = windowSize.height;

export const wideDevice = windowWidth / windowHeight > 0.52;
export const isNarrowScreen = windowWidth < 360;
/** Between the system's bars. */
export const isSmallScreenHeight600 = safeHeight < 600;
export const isSmallScreenHeightBase = windowHeight < REFERENCE_HEIGHT || wideDevice;

export const roundTwoDecimals = (value: number) => Math.round(value * 100) / 100;

/** Fits a size that was drawn for the reference phone to this window's width. */
export const scale = (size: number) => roundTwoDecimals((Math.min(windowWidth, WIDEST_PHONE) / REFERENCE_WIDTH) * size);

export const verticalScale = (size: number) => roundTwoDecimals((windowHeight / REFERENCE_HEIGHT) * size);

/** Goes only part of the way to `scale`. */
export const moderateScale = (size: number, factor = 0.75) => roundTwoDecimals(size + (scale(size) - size) * factor);

/** The size at which to draw a picture when only one side, or both, are given. */
export function getAspectRatioSize(
  [width, height]: [number, number],
  [targetWidth = 0, targetHeight = 0]: [number?, number?],
): [number, number] {
  if (targetWidth && !targetHeight) return [targetWidth, height * (targetWidth / width)];
  if (targetHeight && !targetWidth) return [width * (targetHeight / height), targetHeight];
  return [targetWidth, targetHeight];
}

export const circle = (width: number) => ({
  width,
  height: width,
  borderRadius: Platform.OS === 'ios' ? width / 2 : width,
});

/** A circle with something in its middle. */
export const disc = (width: number) => ({ ...circle(width), alignItems: 'center', justifyContent: 'center' }) as const;

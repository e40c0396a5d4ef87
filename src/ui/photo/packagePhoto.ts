import { windowWidth } from '../theme/scaling';
import { centredCrop } from './centredCrop';

/** Photos of a package: a square. `stationPhoto` has the same names for its own sizes. */
export const PACKAGE_PHOTO_WIDTH = 1000;

export const PHOTO_MASK_WIDTH = Math.round(windowWidth * 0.9);
export const PHOTO_MASK_HEIGHT = PHOTO_MASK_WIDTH;

export const X_FACTOR = 900 / PHOTO_MASK_WIDTH;
export const CROP_WIDTH = PHOTO_MASK_WIDTH * X_FACTOR;
export const CROP_HEIGHT = PHOTO_MASK_HEIGHT * X_FACTOR;

export const { getOffset, getCropSize } = centredCrop(CROP_WIDTH, CROP_HEIGHT);

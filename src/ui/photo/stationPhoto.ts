import { windowWidth } from '../theme/scaling';
import { centredCrop } from './centredCrop';
import { PACKAGE_PHOTO_WIDTH } from './packagePhoto';

/** Photos of a station, a challenge or a receipt. `packagePhoto` has the same names for its own sizes. */
export const STATION_PHOTO_WIDTH = 500;

/** The window in the camera's veil. */
export const PHOTO_MASK_PADDING = 7;
export const PHOTO_RATIO = 0.8;
export const PHOTO_MASK_WIDTH = Math.round(windowWidth - 2 * PHOTO_MASK_PADDING);
export const PHOTO_MASK_HEIGHT = Math.round(PHOTO_MASK_WIDTH * PHOTO_RATIO);

export const X_FACTOR = PACKAGE_PHOTO_WIDTH / PHOTO_MASK_WIDTH;
export const CROP_WIDTH = Math.round(PHOTO_MASK_WIDTH * X_FACTOR);
export const CROP_HEIGHT = Math.round(PHOTO_MASK_HEIGHT * X_FACTOR);

export const REQUIRED_WIDTH = 256;
export const REQUIRED_HEIGHT = Math.round(REQUIRED_WIDTH * PHOTO_RATIO);
export const PHOTO_DISPLAY_SIZE = {
  width: Math.min(CROP_WIDTH, REQUIRED_WIDTH),
  height: Math.min(CROP_HEIGHT, REQUIRED_HEIGHT),
};
export const PHOTO_RESIZE_MODE = 'cover';

export const { getOffset, getCropSize } = centredCrop(CROP_WIDTH, CROP_HEIGHT);

import type { CaptureOptions } from '#/platform/viewCapture';

/** Of every view that is captured to be shared. */
export const SCREENSHOT_CONFIG: CaptureOptions = { format: 'png', quality: 1 };

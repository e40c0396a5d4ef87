import type { Photo } from '#/platform/camera';

/** What stands in the middle of the camera's picture. */
export const SCANNER_GUI_VARIANTS = {
  DEFAULT: 'default',
  BUSY: 'busy',
  MLERROR: 'ml_error',
  MLBUSY: 'ml_busy',
  MLDEFAULT: 'ml_default',
} as const;

export type GuiVariant = (typeof SCANNER_GUI_VARIANTS)[keyof typeof SCANNER_GUI_VARIANTS];

export type GuiProps = {
  /** Photo mode. */
  isBarcodeless?: boolean;
  /** The photo that is being looked at. */
  capturedImage?: Photo;
};

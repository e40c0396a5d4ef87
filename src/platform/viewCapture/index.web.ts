import type { CaptureView } from './types';

export type * from './types';

/** A browser needs a whole renderer for this, which loads with the first capture. */
export const captureView: CaptureView = async (view, options) => {
  const { captureRef } = await import('react-native-view-shot');
  // It copies the page at once, and would draw the texts of a smaller or larger one at 1:1.
  const { style } = document.getElementById('root')!;
  const { scale } = style;
  style.scale = '1';
  const picture = captureRef(view, { ...options, result: 'data-uri' });
  style.scale = scale;
  return picture;
};

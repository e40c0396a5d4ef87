import type { CaptureView } from './types';

export type * from './types';

/** A browser needs a whole renderer for this, which loads with the first capture. */
export const captureView: CaptureView = async (view, options) => {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { ...options, result: 'data-uri' });
};

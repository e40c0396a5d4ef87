import { standIn } from '../shared/standIn';
import type { Orientation } from './types';

export type * from './types';

const { record } = standIn('orientation');

export const orientation: Orientation = {
  isLandscape: async () => innerWidth > innerHeight,
  /** A page may not turn the screen. */
  lockToPortrait: async () => void record('lockToPortrait')(),
};

import { getOrientationAsync, lockAsync, Orientation as Held, OrientationLock } from 'expo-screen-orientation';
import type { Orientation } from './types';

export type * from './types';

export const orientation: Orientation = {
  isLandscape: async () => [Held.LANDSCAPE_LEFT, Held.LANDSCAPE_RIGHT].includes(await getOrientationAsync()),
  lockToPortrait: () => lockAsync(OrientationLock.PORTRAIT_UP),
};

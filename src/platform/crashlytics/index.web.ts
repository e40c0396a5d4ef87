import type { Crashlytics } from './types';
import { standIn } from '../shared/standIn';

export type * from './types';

const { recorded, record } = standIn('crashlytics');
export { recorded as recordedCrashlytics };

export const crashlytics: Crashlytics = {
  setUserId: record('setUserId'),
  recordError: record('recordError'),
};

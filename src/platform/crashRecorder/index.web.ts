import type { CrashRecorder } from './types';
import { standIn } from '../shared/standIn';

export type * from './types';

const { recorded, record } = standIn('crashRecorder');
export { recorded as recordedCrashRecorder };

export const crashRecorder: CrashRecorder = {
  setUserId: record('setUserId'),
  recordError: record('recordError'),
};

import type { CrashRecorder } from './crashRecorder.types';
import { standIn } from './standIn';

export type * from './crashRecorder.types';

const { recorded, record } = standIn('crashRecorder');
export { recorded as recordedCrashRecorder };

export const crashRecorder: CrashRecorder = {
  setUserId: record('setUserId'),
  recordError: record('recordError'),
};

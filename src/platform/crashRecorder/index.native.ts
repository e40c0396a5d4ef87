import { getCrashlytics, recordError, setUserId } from '@react-native-firebase/crashlytics';
import type { CrashRecorder } from './types';
import { firebaseApp } from '../shared/firebaseApp';

export type * from './types';

const crashlytics = firebaseApp && getCrashlytics(firebaseApp);

export const crashRecorder: CrashRecorder = {
  async setUserId(userId) {
    if (crashlytics) await setUserId(crashlytics, userId);
  },
  recordError(error) {
    if (crashlytics) recordError(crashlytics, error);
  },
};

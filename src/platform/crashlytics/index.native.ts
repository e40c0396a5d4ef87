import { getCrashlytics, recordError, setUserId } from '@react-native-firebase/crashlytics';
import type { Crashlytics } from './types';
import { firebaseApp } from '../shared/firebaseApp';

export type * from './types';

const service = firebaseApp && getCrashlytics(firebaseApp);

export const crashlytics: Crashlytics = {
  async setUserId(userId) {
    if (service) await setUserId(service, userId);
  },
  recordError(error) {
    if (service) recordError(service, error);
  },
};

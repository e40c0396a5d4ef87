import type { CrashReporter } from './types';
import { standIn } from '../shared/standIn';
import { toError } from '../shared/toError';

export type * from './types';

const { recorded, record, recordAll } = standIn('crashReporter');
export { recorded as recordedCrashReporter };

export const crashReporter: CrashReporter = {
  ...recordAll('start', 'setUser', 'leaveBreadcrumb'),
  notify(failure, params) {
    if (!failure) return;
    void record('notify')(toError(failure), params);
    // eslint-disable-next-line no-console -- a developer sees it nowhere else
    if (__DEV__ && globalThis.document) console.error(failure);
  },
};

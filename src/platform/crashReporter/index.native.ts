import Bugsnag from '@bugsnag/react-native';
import type { CrashReporter } from './types';
import { toError } from '../shared/toError';

export type * from './types';

let client: typeof Bugsnag | undefined;

export const crashReporter: CrashReporter = {
  start({ apiKey, codeBundleId, releaseStage }) {
    if (!apiKey) return;
    try {
      Bugsnag.start({
        codeBundleId,
        onError: (event) => {
          event.app.releaseStage = releaseStage;
        },
      });
      client = Bugsnag;
    } catch {
      // A phone build that doesn't start its own half of the reporter leaves it off; the app must start all the same.
    }
  },
  notify(failure, params) {
    if (!failure) return;
    client?.notify(toError(failure), (event) => {
      if (params) event.addMetadata('params', params);
    });
  },
  setUser: ({ id, email, name }) => client?.setUser(id, email, name),
  leaveBreadcrumb: (message, metadata) => client?.leaveBreadcrumb(message, metadata),
};

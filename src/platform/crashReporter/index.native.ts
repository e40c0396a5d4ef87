import Bugsnag from '@bugsnag/react-native';
import type { CrashReporter } from './types';
import { crashlytics } from '../crashlytics';
import { toError } from '../shared/toError';

export type * from './types';

let client: typeof Bugsnag | undefined;

export const crashReporter: CrashReporter = {
  start({ apiKey, codeBundleId, releaseStage }) {
    if (!apiKey) return;
    try {
      Bugsnag.start({
        codeBundleId,
        // These hold whole addresses, with invite codes, e-mails and positions in them.
        onBreadcrumb: ({ type }) => type !== 'request',
        onError: (event) => {
          event.app.releaseStage = releaseStage;
        },
      });
      client = Bugsnag;
    } catch (cause) {
      // The app must start all the same; the second crash service and the phone's log are told.
      const failure = new Error(`The crash reporter did not start: ${toError(cause).message}`);
      crashlytics.recordError(failure);
      // eslint-disable-next-line no-console -- A build may have no second service
      console.error(failure);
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

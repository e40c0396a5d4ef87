import { runWatchers } from '#/core/workflow/runWatchers';
import { crashReporter } from '#/platform/crashReporter';
import { watchers } from './watchers';

/** Keeps every background workflow running for as long as the app does. */
export const rootSaga = () => runWatchers(watchers, (failure) => crashReporter.notify(failure));

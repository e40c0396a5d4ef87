import { tokenWatchers } from '#/api/token/tokenWorkflows';
import { guidesWatchers } from '#/features/guides/guidesWorkflows';
import { appStartWatchers } from './start/appStartWorkflows';
import { lifecycleWatchers } from './start/networkWorkflows';

/** Every background workflow of the app, in the order in which they start. */
export const watchers = [...lifecycleWatchers(), ...appStartWatchers(), ...tokenWatchers(), ...guidesWatchers()];

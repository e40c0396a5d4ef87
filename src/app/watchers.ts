import { tokenWatchers } from '#/api/token/tokenWorkflows';
import { guidesWatchers } from '#/features/guides/guidesWorkflows';

/** Every background workflow of the app, in the order in which they start. */
export const watchers = [...tokenWatchers(), ...guidesWatchers()];

import { createListeners } from '#/platform/shared/listeners';

/** Links to the app that are pressed within it. Its own system would open them in a browser. */
export const ownLinks = createListeners<string>();

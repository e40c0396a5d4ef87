import type { OpenSessions } from './types';

export type * from './types';

/** A phone runs the app once. */
export const openSessions: OpenSessions = { enter() {}, list: async () => [] };

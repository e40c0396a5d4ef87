import type { ActiveSessions } from './types';

export type * from './types';

/** A phone runs the app once. */
export const activeSessions: ActiveSessions = { enter() {}, list: async () => [] };

import type { ActiveSessions } from './types';

export type * from './types';

/** Absent in old browsers, and where the page has come without TLS. */
const locks = globalThis.navigator?.locks as LockManager | undefined;

let leave = () => {};

/** Each one holds a lock, which the browser takes back when its tab is closed. */
export const activeSessions: ActiveSessions = {
  enter(id) {
    leave();
    const isOver = new Promise<void>((resolve) => (leave = resolve));
    void locks?.request(id, () => isOver);
  },
  list: async () => (await locks?.query())?.held?.map(({ name = '' }) => name) ?? [],
};

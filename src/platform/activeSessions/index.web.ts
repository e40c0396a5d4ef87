import type { ActiveSessions } from './types';

export type * from './types';

/** Absent in old browsers, and where the page has come without TLS. */
const locks = globalThis.navigator?.locks as LockManager | undefined;

let leave = () => {};
let held: Promise<unknown> | undefined;
let left: Promise<unknown> | undefined;

/** Each one holds a lock, which the browser takes back when its tab is closed. */
export const activeSessions: ActiveSessions = {
  enter(id) {
    leave();
    left = held;
    const isOver = new Promise<void>((resolve) => (leave = resolve));
    held = locks?.request(id, () => isOver);
  },
  async list() {
    await left; // the browser takes its time
    return (await locks?.query())?.held?.map(({ name = '' }) => name) ?? [];
  },
};

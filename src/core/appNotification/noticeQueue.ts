/**
 * What a queue of notices adds to each. The id is the time of adding in milliseconds. Two notices of the same
 * millisecond share it, and close together: others rely on that.
 */
export type Queued = { id: number; visible: boolean };

export const addNotice = <Notice extends object>(queue: (Notice & Queued)[], notice: Notice) => {
  queue.push({ ...notice, id: Date.now(), visible: true });
};

/** Lets the notice animate out; it stays in the queue. */
export const hideNotice = (queue: Queued[], id: number) => {
  for (const notice of queue) if (notice.id === id) notice.visible = false;
};

export const withoutNotice = <Notice extends { id: unknown }>(queue: Notice[], id: Notice['id']) =>
  queue.filter((notice) => notice.id !== id);

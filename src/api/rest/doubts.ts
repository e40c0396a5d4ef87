import { createListeners } from '#/platform/shared/listeners';

/** The keys of requests that may have been done, as the user has to be told. */
const doubts = new Set<string>();
const changes = createListeners<void>();

export const followDoubts = changes.add;

export const isInDoubt = (key: string) => doubts.has(key);

export function beginDoubt(key: string) {
  doubts.add(key);
  changes.tell();
}

/** Nobody needs to wonder any more what has become of it. The same again is the same request still, unless it is settled. */
export function endDoubt(key: string) {
  if (doubts.delete(key)) changes.tell();
}

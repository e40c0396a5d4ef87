import { createListeners } from '#/platform/shared/listeners';

/** The keys of requests that may have been done, as the user has to be told. */
const doubts = new Set<string>();
const changes = createListeners<string>();

/** Hears each key whose doubt begins or ends. One that ends may have begun in the app's last run. */
export const followDoubts = changes.add;

export const isInDoubt = (key: string) => doubts.has(key);

export function beginDoubt(key: string) {
  doubts.add(key);
  changes.tell(key);
}

/** Nobody needs to wonder any more what has become of it. The same again is the same request still, unless it is settled. */
export function endDoubt(key: string) {
  doubts.delete(key);
  changes.tell(key);
}

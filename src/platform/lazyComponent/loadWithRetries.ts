import { useSyncExternalStore } from 'react';
import { whenOnlineAgain } from '../network/whenOnlineAgain';
import { createListeners } from '../shared/listeners';

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

const changes = createListeners<void>();
const missing = new Set<unknown>();

/** Whether a part of the app could not be fetched and is being asked for again. */
export const useIsPartMissing = () => useSyncExternalStore(changes.add, () => missing.size > 0);

/** A script that didn't arrive, as against one that failed when it ran: that would fail again. */
const didNotArrive = (failure: unknown) => failure instanceof Error && failure.name === 'AsyncRequireError';

/** Ends after the pause, or sooner when the network comes back. */
function nextChance(pause: number) {
  return new Promise<void>((resolve) => {
    const timer = setTimeout(end, pause);
    const unsubscribe = whenOnlineAgain(end);
    function end() {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    }
  });
}

/** `loadWithRetries(() => import('./part'))` asks until the part has arrived. */
export async function loadWithRetries<Module>(load: () => Promise<Module>): Promise<Module> {
  try {
    for (let pause = FIRST_PAUSE; ; pause = Math.min(pause * 2, LONGEST_PAUSE)) {
      try {
        return await load();
      } catch (failure) {
        if (!didNotArrive(failure)) throw failure;
      }
      missing.add(load);
      changes.tell();
      await nextChance(pause);
    }
  } finally {
    if (missing.delete(load)) changes.tell();
  }
}

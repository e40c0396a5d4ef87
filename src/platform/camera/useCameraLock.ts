import { useEffect, useState, useSyncExternalStore } from 'react';
import { createListeners } from '../shared/listeners';

/** Those who want the phone's camera. The first has it. */
let queue: object[] = [];
const changes = createListeners<void>();

function change(next: object[]) {
  queue = next;
  changes.tell();
}

/**
 * Whether the phone's camera is this component's. Each camera view that goes stops an Android phone's camera for all,
 * also for the view in its place, which React Native makes first; one that was made in vain goes at any later time. So
 * a camera view comes by itself, after the last has gone.
 */
export function useCameraLock(): boolean {
  const [own] = useState(() => ({}));
  useEffect(() => {
    change([...queue, own]);
    // What React does within one task reaches the screen at once.
    return () => void setTimeout(() => change(queue.filter((other) => other !== own)));
  }, [own]);
  return useSyncExternalStore(changes.add, () => queue[0] === own);
}

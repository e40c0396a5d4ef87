import { createListeners } from '../shared/listeners';
import type { Network, NetworkState } from './types';

export type * from './types';

const ONLINE: NetworkState = { isConnected: true, networkType: 'other', isInternetReachable: true, details: {} };
const OFFLINE: NetworkState = { isConnected: false, networkType: 'none', isInternetReachable: false, details: null };

const listeners = createListeners<NetworkState>();
let current = globalThis.navigator?.onLine === false ? OFFLINE : ONLINE;

/** Changes what the browser seems to find: all of it with a truth value, or single fields. */
export function simulateNetwork(change: boolean | Partial<NetworkState>) {
  current = typeof change === 'boolean' ? (change ? ONLINE : OFFLINE) : { ...current, ...change };
  listeners.tell(current);
}

addEventListener('online', () => simulateNetwork(true));
addEventListener('offline', () => simulateNetwork(false));

export const network: Network = {
  start: () => undefined,
  ask: async () => current,
  subscribe(listener) {
    let isSubscribed = true;
    queueMicrotask(() => isSubscribed && listener(current));
    const unsubscribe = listeners.add(listener);
    return () => {
      isSubscribed = false;
      unsubscribe();
    };
  },
};

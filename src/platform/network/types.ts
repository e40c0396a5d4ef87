import type { Listener, Unsubscribe } from '../shared/listeners';

export interface NetworkState {
  isConnected: boolean | null;
  /** Such as "wifi", "cellular", "none" or "unknown". */
  networkType: string;
  /** Null while the phone doesn't know yet. */
  isInternetReachable: boolean | null;
  /** What the phone tells of this kind of network; null without a connection. */
  details: ({ ipAddress?: string | null } & Record<string, unknown>) | null;
}

export interface Network {
  ask(): Promise<NetworkState>;
  /** Hears the present state soon after, then every change. */
  subscribe(listener: Listener<NetworkState>): Unsubscribe;
}

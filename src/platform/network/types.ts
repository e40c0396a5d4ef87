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
  /**
   * Before anybody else asks. An iPhone knows of the internet by an answer from this address, whatever it says, and so
   * does an Android phone that finds none. One that takes no longer than `timeout` milliseconds is only slow.
   */
  start(address: string, timeout: number): void;
  ask(): Promise<NetworkState>;
  /** Hears the present state soon after, then every change. */
  subscribe(listener: Listener<NetworkState>): Unsubscribe;
}

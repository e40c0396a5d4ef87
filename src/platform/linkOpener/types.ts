import type { Listener, Unsubscribe } from '../shared/listeners';

export interface LinkOpener {
  canOpen(url: string): Promise<boolean>;
  /** Rejects when nothing here can open the address. */
  open(url: string): Promise<void>;
  /** The link that launched the app, however often it is asked for. */
  launchLink(): Promise<string | null>;
  /** Hears the links that are opened while the app runs. */
  subscribe(listener: Listener<string>): Unsubscribe;
}

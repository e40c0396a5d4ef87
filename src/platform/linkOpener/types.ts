import type { Listener, Unsubscribe } from '../shared/listeners';

export interface LinkOpener {
  canOpen(url: string): Promise<boolean>;
  /** Rejects when nothing here can open the address. */
  open(url: string): Promise<void>;
  /** The same for a page on one of the app's own hosts. */
  openInBrowser(url: string): Promise<void>;
  /** The link by which the user has come to the app's present screen, unless the listeners hear of it. */
  launchLink(): Promise<string | null>;
  /** The link that a browser tells once more when the page is loaded anew. */
  keepLink(url: string | null): void;
  /** Hears the links that are opened while the app runs. */
  subscribe(listener: Listener<string>): Unsubscribe;
}

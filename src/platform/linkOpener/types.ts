import type { Listener, Unsubscribe } from '../shared/listeners';

/** A link that nobody has followed yet. */
export type WaitingLink = {
  url: string;
  /** Whoever has it can act for the user. */
  isSecret: boolean;
};

export interface LinkOpener {
  canOpen(url: string): Promise<boolean>;
  /** Rejects when nothing here can open the address. */
  open(url: string): Promise<void>;
  /** The same for a page on one of the app's own hosts. */
  openInBrowser(url: string): Promise<void>;
  /** The link by which the user has come to the app's present screen, unless the listeners hear of it. */
  launchLink(): Promise<string | null>;
  /** Keeps these for the next run, and no others: a browser until its tab is closed, a phone without the secret ones. */
  keepLinks(links: WaitingLink[]): void;
  /** What the last run has kept. */
  keptLinks(): string[];
  /** Hears the links that are opened while the app runs. */
  subscribe(listener: Listener<string>): Unsubscribe;
}

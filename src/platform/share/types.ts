export interface ShareContent {
  title?: string;
  message?: string;
  /** A picture or a file, as a data address, with its MIME type in `type`. */
  url?: string;
  type?: string;
}

export interface ShareOutcome {
  isShared: boolean;
  /** What the user shared it with, as far as the phone tells. */
  activity?: string;
}

/** Opens the share sheet. Rejects when it can't be opened. */
export type Share = (content: ShareContent) => Promise<ShareOutcome>;

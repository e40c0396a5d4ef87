import type { ContentCard } from '../marketing/types';

/** What the sandbox's page and the app in its frame say to each other. */

export interface Insets {
  top: number;
  bottom: number;
}

/** Something that left the phone. */
export type Outgoing =
  | { kind: 'share'; text: string; picture?: string }
  | { kind: 'link'; url: string }
  | { kind: 'store'; url: string }
  | { kind: 'article'; id: string }
  | { kind: 'chat'; text: string };

/** An account at Google, Facebook or Apple, as the sandbox offers it to the browser's account chooser. */
export interface OfferedAccount {
  token: string;
  email: string;
  fullname: string;
  /** What choosing it leads to. */
  hint: string;
  /** Apple tells name and address at the first authorisation only. */
  wasAuthorized?: boolean;
}

export interface ToApp {
  /** What the frame covers of the screen. */
  insets: Insets;
  place: { latitude: number; longitude: number };
  /** Whether the computer's own camera serves as the phone's. */
  webcam: boolean;
  /** A narrow page shows something else in the app's place. */
  isOutOfSight: boolean;
  /** Held before the camera. */
  picture: Blob;
  /** Opens the app, as if tapped elsewhere on the phone. */
  link: string;
  /** For the login form, as a password manager would fill it in. */
  login: { email: string; password: string };
  /** A marketing card over the whole screen, opened by its campaign's link. */
  campaign: { id: string; image: string; extras: Record<string, string> };
  /** The marketing cards for the places in the app, instead of the present ones. */
  contentCards: (Partial<ContentCard> & { id: string })[];
  /** The next start is the first. */
  forget: null;
}

export interface ToPage {
  /** The app has started, and listens. */
  ready: null;
  outgoing: Outgoing;
  pictureGone: null;
  loginFilled: null;
  forgotten: null;
  /** The browser's back button, while the app was out of sight. */
  backPressed: null;
}

export type MessageOf<Messages> = { [Type in keyof Messages]: { type: Type; value: Messages[Type] } }[keyof Messages];

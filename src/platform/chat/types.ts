export interface ChatUser {
  userId?: string;
  email?: string;
  name?: string;
  phone?: string;
  languageOverride?: string;
  customAttributes?: Record<string, unknown>;
}

/** The names under which the chat tells of its window and of unread messages. */
export type ChatEvents = Record<
  | 'IntercomUnreadCountDidChange'
  | 'IntercomWindowDidHide'
  | 'IntercomWindowDidShow'
  | 'IntercomHelpCenterWindowDidShow'
  | 'IntercomHelpCenterWindowDidHide',
  string
>;

/** Answers `false` when the service is off, and there is nothing to see. */
type Present<Args extends unknown[] = []> = (...args: Args) => Promise<void | false>;

export interface Chat {
  /** Without a key the service is off. */
  start(settings: { apiKey: string; appId: string }): Promise<void>;
  loginUserWithUserAttributes(user: ChatUser): Promise<void>;
  loginUnidentifiedUser(): Promise<void>;
  /** Proves to the chat that the user is who the app says. */
  setUserHash(hash: string): Promise<void>;
  updateUser(user: ChatUser): Promise<void>;
  logout(): Promise<void>;
  showInAppMessages(): Promise<void>;
  presentArticle: Present<[id: string]>;
  presentCarousel: Present<[id: string]>;
  presentHelpCenter: Present;
  presentMessageComposer: Present<[initialText?: string]>;
  logEvent(event: string, metadata?: Record<string, unknown>): Promise<void>;
  sendPushToken(token: string): Promise<void>;
}

export interface ActiveSessions {
  /** Says that this session is alive, until the app ends or the next one begins. */
  enter(id: string): void;
  /** Those that are alive elsewhere too: a browser may show the app in several tabs. */
  list(): Promise<string[]>;
}

export interface FacebookSignIn {
  /** Whether the app offers it on this kind of phone. */
  readonly isOffered: boolean;
  /** Where the Graph API answers. */
  graphUrl(): string;
  /** Without an application id the service is off, and every sign-in ends as if the user had cancelled it. */
  start(appId: string): void;
  /** Answers the token, or null when the user cancels. */
  logIn(permissions: string[]): Promise<{ accessToken: string } | null>;
  logOut(): void;
  /** For a user who has allowed app tracking. */
  enableAdvertiserTracking(): Promise<void>;
}

export interface FacebookSignIn {
  /** Without an application id the service is off, and every sign-in ends as if the user had cancelled it. */
  start(appId: string): void;
  /** Answers the token, or null when the user cancels. */
  logIn(permissions: string[]): Promise<{ accessToken: string } | null>;
  logOut(): void;
}

export interface AppleCredential {
  /** Apple's id of the user. */
  user: string;
  /** Given at the first sign-in only. */
  email: string | null;
  fullName: { givenName: string | null; familyName: string | null } | null;
  /** A JSON web token that always holds the e-mail. */
  identityToken: string | null;
}

export interface AppleSignIn {
  readonly isSupported: boolean;
  /** Asks for e-mail and name. Rejects when the user cancels. */
  signIn(): Promise<AppleCredential>;
  isAuthorized(user: string): Promise<boolean>;
}

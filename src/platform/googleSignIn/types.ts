export interface GoogleAccount {
  email: string;
  accessToken: string;
}

/** What the `code` of an error says when the sign-in could not begin or was broken off. */
export const GoogleSignInErrors = {
  IN_PROGRESS: 'IN_PROGRESS',
  PLAY_SERVICES_NOT_AVAILABLE: 'PLAY_SERVICES_NOT_AVAILABLE',
  CANCELLED: 'CANCELLED',
} as const;

export interface GoogleSignIn {
  /** Asks for an account. Answers null when the user closes the question. */
  signIn(): Promise<GoogleAccount | null>;
}

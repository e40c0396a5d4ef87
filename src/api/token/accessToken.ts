/** What a call takes with it. A failure that carries `hasOldToken` lets `handleError` renew each token only once. */
export type LentToken = {
  authorization: string | undefined;
  /** Whether the token has been replaced or removed since. */
  hasOldToken: () => boolean;
};

export class TokenHolder {
  /** Undefined until the keychain has been asked; empty from a logout to the next sign-in. */
  value: string | undefined;

  lend(): LentToken {
    const authorization = this.value;
    return { authorization, hasOldToken: () => this.value !== authorization };
  }
}

/** The one token of REST requests, uploads and gRPC calls. `tokenWorkflows` sets, renews and removes it. */
export const accessToken = new TokenHolder();

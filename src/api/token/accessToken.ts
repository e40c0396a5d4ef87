import { createUUID } from '#/core/text/createUUID';
import { sleep } from '#/core/time/sleep';
import { activeSessions } from '#/platform/activeSessions';
import type { Failure } from '../Failure';

/** The longest wait for a renewal. Then calls try the token that is there, which as a rule serves for a while yet. */
const TIMEOUT = 10_000;

/** REST refuses a token with 401, gRPC with 16. Should that be a page in place of an answer, the repeat has the same key. */
const isTokenRefused = ({ status, code }: Failure) => status === 401 || code === 16;

const sessionOver = () => Object.assign(new Error('The user has logged out'), { status: 401 });

function createSession() {
  const id = createUUID();
  activeSessions.enter(id);
  return { id };
}

/** The token of one call. */
export class CallToken {
  private readonly session: object;
  authorization: string | undefined;

  constructor(private readonly holder: TokenHolder) {
    this.session = holder.session;
    this.authorization = holder.value;
  }

  /**
   * Sends the call: after a running renewal, and once more if the service refuses the token and gives another. It never
   * leaves under another user's token, nor does one that has waited after a logout.
   */
  async withToken<Answer>(send: () => PromiseLike<Answer>): Promise<Answer> {
    if (this.holder.renewal) {
      await this.holder.renewal;
      if (this.session !== this.holder.session) throw sessionOver();
      this.authorization = this.holder.value;
    }
    try {
      return await send();
    } catch (failure) {
      const refused = this.authorization;
      if (!refused || !isTokenRefused(failure as Failure)) throw failure;
      if (this.holder.value === refused) await this.holder.renew();
      if (this.session !== this.holder.session || this.holder.value === refused) throw failure;
      this.authorization = this.holder.value;
      try {
        return await send();
      } catch (again) {
        throw Object.assign(again as object, { isRepeat: (failure as Failure).isProxyPage } satisfies Failure);
      }
    }
  }

  /** An answer may bring a new token. It counts for the session that was asked, and never against a later one. */
  replace(token: string) {
    if (this.authorization && this.holder.value === this.authorization) this.holder.value = token;
  }
}

export class TokenHolder {
  private token: string | undefined;
  private endRenewal?: () => void;
  /** Another one after each start and logout. */
  session = createSession();
  /** While one lasts, calls wait for this. */
  renewal: Promise<void> | undefined;
  /** Has the workflow begin that renews the token. Without one, a refused token stays refused. */
  requestRenewal?: () => void;

  /** Undefined until the keychain has been asked; empty from a logout to the next sign-in. */
  get value() {
    return this.token;
  }

  set value(token: string | undefined) {
    if (!token) this.session = createSession();
    this.token = token;
  }

  forCall() {
    return new CallToken(this);
  }

  /** Lasts until the renewal has ended, well or badly, or hangs. All who ask meanwhile wait for the same one. */
  async renew() {
    if (!this.renewal && this.requestRenewal) {
      this.beginRenewal();
      this.requestRenewal();
    }
    await this.renewal;
  }

  /** Gives the function that ends it. */
  beginRenewal() {
    this.renewal ??= Promise.race([
      new Promise<void>((resolve) => {
        this.endRenewal = resolve;
      }),
      sleep(TIMEOUT),
    ]);
    return () => {
      this.renewal = undefined;
      this.endRenewal?.();
    };
  }
}

/** The one token of REST requests, uploads and gRPC calls. `tokenWorkflows` sets, renews and removes it. */
export const accessToken = new TokenHolder();

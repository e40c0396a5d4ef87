import { noteServiceTime } from '#/core/time/serviceClock';
import { sleep } from '#/core/time/sleep';
import { jitter } from '#/core/time/jitter';
import { fetchUncached } from '#/platform/fetchUncached';
import type { CallToken } from '../token/accessToken';
import { renewalKeyOf } from '../token/renewalKey';
import { doOnce } from '../lostAnswers/doOnce';
import type { Change } from '../lostAnswers/stages';
import { readAnswer, type ReadBody } from './readAnswer';
import { connectionLost, timedOut, type RequestFailure } from './RequestFailure';

export type Headers = Record<string, string>;

export type ApiResponse<Body = unknown> = {
  status: number;
  statusCode: number;
  /** By lower-case name. */
  header: Headers;
  body: Body;
};

export type RequestOptions<Body> = {
  /** The endpoint's name. */
  name: string;
  method: string;
  /** Complete, with the data's query. */
  address: string;
  body?: string;
  attempts: number;
  responseTimeout: number;
  deadline: number;
  token: CallToken;
  /** It renews the token: all others wait for it, and it waits for nobody. */
  isRenewal: boolean;
  /** Absent when it needs no key. */
  change?: Omit<Change, 'endpoint'>;
  /** Sees every response, also those of attempts that are then repeated. */
  onResponse: (status: number, header: Headers) => void;
  read: ReadBody<Body>;
};

/** What has arrived, before anybody has read it. */
export type RawAnswer = { status: number; header?: Headers; text: string };

type Exchange = (header: Headers, timeLeft: number) => Promise<RawAnswer>;

/** The longest wait before another attempt, which grows with each: a service that is overrun isn't asked at once. */
const PAUSE = 600;

/** Worth another attempt: the connection was lost, or the server itself failed. */
const isTransient = ({ status = 500, timeout }: RequestFailure) => !timeout && status >= 500;

/** A request that is built but not sent: it leaves when somebody first waits for its outcome. */
export class ApiRequest<Body = unknown> implements PromiseLike<ApiResponse<Body>> {
  private outcome?: Promise<ApiResponse<Body>>;

  constructor(
    readonly url: string,
    readonly header: Headers,
    private readonly options: RequestOptions<Body>,
  ) {}

  get method() {
    return this.options.method;
  }

  then<Fulfilled = ApiResponse<Body>, Rejected = never>(
    onFulfilled?: ((response: ApiResponse<Body>) => Fulfilled | PromiseLike<Fulfilled>) | null,
    onRejected?: ((error: unknown) => Rejected | PromiseLike<Rejected>) | null,
  ): Promise<Fulfilled | Rejected> {
    this.outcome ??= this.send((header, timeLeft) => this.exchange(header, timeLeft));
    return this.outcome.then(onFulfilled, onRejected);
  }

  /**
   * The one way to the service, for JSON and for a form that travels in its place: under a token that is accepted, with
   * a key if it changes something, and with an answer that is sound.
   */
  send(exchange: Exchange, formContent = '') {
    const { name, token, isRenewal, change } = this.options;
    const sendWithKey = (key?: string) => {
      const sendOnce = () => {
        const header = { ...this.header };
        if (token.authorization) header.authorization = token.authorization;
        if (key) header['Idempotency-Key'] = key;
        return this.tryTo(exchange, header);
      };
      return isRenewal ? sendOnce() : token.withToken(sendOnce);
    };
    if (!change) return sendWithKey(isRenewal ? renewalKeyOf(token.authorization) : undefined);
    return doOnce({ ...change, endpoint: name, content: change.content + formContent }, sendWithKey);
  }

  private async tryTo(exchange: Exchange, header: Headers): Promise<ApiResponse<Body>> {
    const { attempts, deadline, read } = this.options;
    const end = Date.now() + deadline;
    for (let attempt = 1; ; attempt++) {
      const sentAt = Date.now();
      try {
        const answer = await exchange(header, end - sentAt);
        // A cache on the way tells by this header how old its copy is.
        const isCopy = Number(answer.header?.age) > 0;
        return readAnswer(answer, (document) => {
          if (!isCopy) noteServiceTime(document.serverDateTime, sentAt);
          return read(document);
        });
      } catch (error) {
        if (attempt >= attempts || !isTransient(error as RequestFailure)) throw error;
        if ((error as RequestFailure).status) await sleep(jitter(attempt * PAUSE));
      }
    }
  }

  private async exchange(header: Headers, timeLeft: number): Promise<RawAnswer> {
    const { method, address, body, responseTimeout, deadline, onResponse } = this.options;
    const abort = new AbortController();
    let exceeded = 0;
    const limit = (after: number, value: number) =>
      setTimeout(() => {
        exceeded = value;
        abort.abort();
      }, after);
    const answerLimit = limit(responseTimeout, responseTimeout);
    const exchangeLimit = limit(timeLeft, deadline);
    try {
      const answer = await fetchUncached(address, { method, headers: header, body, signal: abort.signal });
      clearTimeout(answerLimit);
      const received: Headers = {};
      answer.headers.forEach((value, name) => (received[name.toLowerCase()] = value));
      onResponse(answer.status, received);
      const text = await answer.text();
      // A phone's client ends a text that was cut off as if it were whole.
      if (exceeded) throw timedOut(exceeded);
      return { status: answer.status, header: received, text };
    } catch (error) {
      throw exceeded ? timedOut(exceeded) : connectionLost(error);
    } finally {
      clearTimeout(answerLimit);
      clearTimeout(exchangeLimit);
    }
  }
}

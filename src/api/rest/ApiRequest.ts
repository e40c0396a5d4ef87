import { fetchUncached } from '#/platform/fetchUncached';

export type Headers = Record<string, string>;

export type ApiResponse<Body = unknown> = {
  status: number;
  statusCode: number;
  /** By lower-case name. */
  header: Headers;
  body: Body;
};

/** What a failed request rejects with: an answer, a time limit, or neither when the connection was lost. */
export type RequestFailure = Error & {
  status?: number;
  response?: ApiResponse;
  timeout?: number;
  /** Whether the access token has been replaced since the request was built. */
  hasOldToken?: () => boolean;
};

export type RequestOptions = {
  method: string;
  /** Complete, with the data's query. */
  address: string;
  body?: string;
  attempts: number;
  responseTimeout: number;
  deadline: number;
  /** Sees every response, also those of attempts that are then repeated. */
  onResponse: (status: number, header: Headers) => void;
  hasOldToken: () => boolean;
  parse: (text: string) => unknown;
};

const failure = (message: string, fields: Partial<RequestFailure> = {}): RequestFailure =>
  Object.assign(new Error(message), fields);

export const timedOut = (limit: number) => failure(`Timeout of ${limit}ms exceeded`, { timeout: limit });
export const connectionLost = (cause: unknown) => failure(`Request has been terminated: ${(cause as Error).message}`);

/** Worth another attempt: the connection was lost, or the server itself failed. */
const isPassing = ({ status = 500, timeout }: RequestFailure) => !timeout && status >= 500;

/** A request that is built but not sent: it leaves when somebody first waits for its outcome. */
export class ApiRequest<Body = unknown> implements PromiseLike<ApiResponse<Body>> {
  private outcome?: Promise<ApiResponse<Body>>;

  constructor(
    readonly url: string,
    readonly header: Headers,
    private readonly options: RequestOptions,
  ) {}

  then<Fulfilled = ApiResponse<Body>, Rejected = never>(
    onFulfilled?: ((response: ApiResponse<Body>) => Fulfilled | PromiseLike<Fulfilled>) | null,
    onRejected?: ((error: unknown) => Rejected | PromiseLike<Rejected>) | null,
  ): Promise<Fulfilled | Rejected> {
    this.outcome ??= this.send();
    return this.outcome.then(onFulfilled, onRejected);
  }

  /**
   * An HTTP client sends even a POST again when a kept connection dies before the answer's first byte. By this key a
   * service can tell the repeat from a new request.
   */
  withIdempotencyKey(key: string): this {
    this.header['Idempotency-Key'] = key;
    return this;
  }

  /** What an answer with an error status means for this request, or for an upload that has borrowed its headers. */
  failureOf(status: number, response?: ApiResponse): RequestFailure {
    const { hasOldToken } = this.options;
    return failure(`The server answered with status ${status}`, { status, response, hasOldToken });
  }

  private async send(): Promise<ApiResponse<Body>> {
    const end = Date.now() + this.options.deadline;
    for (let attempt = 1; ; attempt++) {
      try {
        return await this.attempt(end - Date.now());
      } catch (error) {
        if (attempt >= this.options.attempts || !isPassing(error as RequestFailure)) throw error;
      }
    }
  }

  private async attempt(timeLeft: number): Promise<ApiResponse<Body>> {
    const { method, address, body, responseTimeout, deadline, onResponse, parse } = this.options;
    const abort = new AbortController();
    let exceeded = 0;
    const limit = (after: number, value: number) =>
      setTimeout(() => {
        exceeded = value;
        abort.abort();
      }, after);
    const answerLimit = limit(responseTimeout, responseTimeout);
    const exchangeLimit = limit(timeLeft, deadline);

    let status: number;
    let text: string;
    const header: Headers = {};
    try {
      const answer = await fetchUncached(address, { method, headers: this.header, body, signal: abort.signal });
      clearTimeout(answerLimit);
      status = answer.status;
      answer.headers.forEach((value, name) => (header[name.toLowerCase()] = value));
      onResponse(status, header);
      text = await answer.text();
    } catch (error) {
      if (exceeded) throw timedOut(exceeded);
      throw connectionLost(error);
    } finally {
      clearTimeout(answerLimit);
      clearTimeout(exchangeLimit);
    }

    const response: ApiResponse = { status, statusCode: status, header, body: undefined };
    try {
      response.body = parse(text);
    } catch (error) {
      // An error page of some gateway is no news; a good answer that can't be read is.
      if (status < 400) throw failure(`Unreadable answer: ${(error as Error).message}`, { status });
    }
    if (status >= 400) {
      // Failures are kept in the store and told in reports.
      delete header.authorization;
      throw this.failureOf(status, response);
    }
    return response as ApiResponse<Body>;
  }
}

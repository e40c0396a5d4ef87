import type { IMessageType, PartialMessage } from '@protobuf-ts/runtime';
import type { RpcOptions, RpcTransport, ServerStreamingCall, UnaryCall } from '@protobuf-ts/runtime-rpc';
import type { GrpcMetadata } from '#/platform/grpcTransport';
import { deviceInfo } from '#/services/deviceInfo';
import { TokenHolder } from '../token/accessToken';
import { GrpcCode, type GrpcFailure } from './GrpcFailure';
import { GrpcTransport } from './GrpcTransport';

/** For a call as a whole, and for the opening of a stream. */
const TIMEOUT = 10000;
const LONGEST_OPENING = 300_000;

/** A method of a generated client. */
type Method<Request extends object, Call> = (request: Request, options?: RpcOptions) => Call;

/** The names of a client's methods that start calls of one kind. */
export type MethodName<Client, Call = UnaryCall | ServerStreamingCall> = {
  [Name in keyof Client]: Client[Name] extends Method<never, Call> ? Name : never;
}[keyof Client] &
  string;

/** What a caller fills of a method's request. Fields left out keep their defaults. */
export type RequestData<Client, Name> = Name extends keyof Client
  ? Client[Name] extends Method<infer Request, unknown>
    ? PartialMessage<Request>
    : never
  : never;

type CallOf<Client, Name> = Name extends keyof Client
  ? Client[Name] extends Method<never, infer Call>
    ? Call
    : never
  : never;

export type ReplyOf<Client, Name> =
  CallOf<Client, Name> extends { response: Promise<infer Reply> } | { responses: AsyncIterable<infer Reply> }
    ? Reply
    : never;

export type GrpcService<Client> = {
  ServiceClient: new (transport: RpcTransport) => Client;
  /** The module of the service's schema, which holds the message classes by name. */
  messages: object;
};

/** One service on one host, with the metadata that goes with every call. */
export class GrpcTobrinClient<Client extends object> {
  private generated?: Client;
  private readonly host: string;
  /** Ends the stream that was opened last. */
  abortStream?: AbortController;
  /** For the next stream's opening. A service may send nothing before it has news, not even headers. */
  private patience = TIMEOUT;
  private readonly headers: GrpcMetadata = { language: 'en', country: 'SE', 'app-version': deviceInfo.app_version };

  constructor(
    private url: string,
    headers: GrpcMetadata,
    /** What is generated from the schema runs with the first call, not with the app's start. */
    private readonly service: () => GrpcService<Client>,
    readonly token = new TokenHolder(),
  ) {
    this.host = url;
    this.setHeaders(headers);
  }

  get client(): Client {
    return (this.generated ??= new (this.service().ServiceClient)(new GrpcTransport(this.host)));
  }

  get ClientHelper() {
    return this.service().messages;
  }

  /** Changes the address that reports show. Calls go where they went. */
  setUrl(url: string) {
    this.url = url;
  }

  getUrl() {
    return this.url;
  }

  setHeader(key: string, value: string) {
    if (key === 'authorization') this.token.value = value;
    else this.headers[key] = value;
  }

  setHeaders(headers: GrpcMetadata = {}) {
    for (const [key, value] of Object.entries(headers)) this.setHeader(key, value);
  }

  getHeader(key: string): string | undefined {
    return this.getHeaders()[key];
  }

  getHeaders(): GrpcMetadata {
    const authorization = this.token.value;
    return { ...this.headers, ...(authorization !== undefined && { authorization }) };
  }

  /** Waits for a renewal of the token, and goes once more when it was refused. */
  unaryCall<Name extends MethodName<Client, UnaryCall>>(
    method: Name,
    requestClass: string,
    data: RequestData<Client, Name>,
    metadata: GrpcMetadata = {},
  ) {
    const call = () =>
      this.start(method, requestClass, data, metadata) as UnaryCall<object, ReplyOf<Client, Name> & object>;
    return this.token.forCall().withToken(call);
  }

  /**
   * Opens a stream; null when it cannot start. The client's earlier stream ends first, for two would deliver
   * everything twice.
   */
  streamCall<Name extends MethodName<Client, ServerStreamingCall>>(
    method: Name,
    requestClass: string,
    data: RequestData<Client, Name>,
    metadata: GrpcMetadata = {},
  ) {
    this.disconnectStream();
    this.abortStream = new AbortController();
    const { patience } = this;
    // Whoever replaces this stream may do so because its connection has died.
    this.patience = TIMEOUT;
    try {
      const options = { abort: this.abortStream.signal, timeout: patience };
      const call = this.start(method, requestClass, data, metadata, options);
      const { responses, status } = call as ServerStreamingCall<object, ReplyOf<Client, Name> & object>;
      if (responses) {
        status.catch(({ code }: GrpcFailure) => {
          if (code === GrpcCode.DEADLINE_EXCEEDED) this.patience = Math.min(2 * patience, LONGEST_OPENING);
        });
        return { result: responses, status };
      }
    } catch {
      // The same as a method of another kind
    }
    this.disconnectStream();
    return null;
  }

  /** A stream is open, or opens. */
  hasStream() {
    return this.abortStream?.signal.aborted === false;
  }

  disconnectStream() {
    this.abortStream?.abort();
  }

  private start(method: string, requestClass: string, data: object, metadata: GrpcMetadata, options?: RpcOptions) {
    const methods = this.client as Record<string, Method<object, unknown>>;
    const messages = this.ClientHelper as Record<string, IMessageType<object>>;
    const request = messages[requestClass]!.create(data);
    return methods[method]!(request, { meta: { ...this.getHeaders(), ...metadata }, timeout: TIMEOUT, ...options });
  }
}

import {
  Deferred,
  mergeRpcOptions,
  RpcOutputStreamController,
  ServerStreamingCall,
  UnaryCall,
  type MethodInfo,
  type RpcOptions,
  type RpcStatus,
  type RpcTransport,
} from '@protobuf-ts/runtime-rpc';
import { startGrpcCall, type GrpcMetadata } from '#/platform/grpcTransport';
import { CONNECTION_LOST } from '../rest/RequestFailure';
import { GrpcCode, GrpcFailure } from './GrpcFailure';
import { toPlainRecord } from './toPlainRecord';

const OWN_MACHINE = /^(localhost|127\.0\.0\.1|\[::1\]):/;

/** Calls go over TLS, but for a service on this machine or one that serves this very page without it. */
const isSecure = (host: string) => !OWN_MACHINE.test(host) && globalThis.location?.origin !== `http://${host}`;

const unsupported = () => {
  throw new GrpcFailure(GrpcCode.UNIMPLEMENTED, 'The app sends one message a call');
};

/**
 * Carries the calls of generated clients to one host. `timeout` covers a unary call as a whole and the opening of a
 * stream: an open stream lives until one side ends it.
 */
export class GrpcTransport implements RpcTransport {
  readonly clientStreaming = unsupported;
  readonly duplex = unsupported;

  constructor(private readonly host: string) {}

  mergeOptions(options?: Partial<RpcOptions>): RpcOptions {
    return mergeRpcOptions({}, options);
  }

  unary<I extends object, O extends object>(method: MethodInfo<I, O>, input: I, options: RpcOptions): UnaryCall<I, O> {
    const { headers, messages, status, trailers } = this.start(method, input, options);
    const response = new Deferred<O>();
    messages.onMessage((message) => response.resolvePending(message));
    messages.onError((failure) => response.rejectPending(failure));
    messages.onComplete(() => response.rejectPending(new GrpcFailure(GrpcCode.INTERNAL, 'The answer is empty')));
    return new UnaryCall(method, options.meta ?? {}, input, headers, response.promise, status, trailers);
  }

  serverStreaming<I extends object, O extends object>(method: MethodInfo<I, O>, input: I, options: RpcOptions) {
    const { headers, messages, status, trailers } = this.start(method, input, options);
    return new ServerStreamingCall<I, O>(method, options.meta ?? {}, input, headers, messages, status, trailers);
  }

  private start<I extends object, O extends object>(method: MethodInfo<I, O>, input: I, options: RpcOptions) {
    const { meta, timeout, abort } = options;
    const connection = new AbortController();
    const headers = new Deferred<GrpcMetadata>();
    const messages = new RpcOutputStreamController<O>();
    const status = new Deferred<RpcStatus>();
    const trailers = new Deferred<GrpcMetadata>();

    const fail = (code: number, detail: string, received?: GrpcMetadata, isProxyPage?: boolean) => {
      if (messages.closed) return;
      clearTimeout(limit);
      const failure = new GrpcFailure(code, detail, received, isProxyPage);
      headers.rejectPending(failure);
      status.reject(failure);
      trailers.reject(failure);
      messages.notifyError(failure);
      connection.abort();
    };
    const limit =
      typeof timeout === 'number'
        ? setTimeout(() => fail(GrpcCode.DEADLINE_EXCEEDED, `No answer within ${timeout} ms`), timeout)
        : undefined;
    abort?.addEventListener('abort', () => fail(GrpcCode.CANCELLED, 'The call was cancelled'));

    startGrpcCall(
      {
        host: this.host,
        secure: isSecure(this.host),
        path: `/${method.service.typeName}/${method.name}`,
        request: method.I.toBinary(input),
        metadata: meta as GrpcMetadata,
        isStream: method.serverStreaming,
        timeout: typeof timeout === 'number' && !method.serverStreaming ? timeout : undefined,
        signal: connection.signal,
      },
      {
        onHeaders: (received) => {
          if (method.serverStreaming) clearTimeout(limit);
          headers.resolvePending(received);
        },
        onMessage: (bytes) => {
          if (messages.closed) return;
          let message: O;
          try {
            message = toPlainRecord(method.O.fromBinary(bytes, { readUnknownField: false }));
          } catch (error) {
            fail(GrpcCode.INTERNAL, `The answer cannot be read: ${(error as Error).message}`);
            return;
          }
          messages.notifyMessage(message);
        },
        onEnd: ({ code, detail, isLost, isProxyPage }, received) => {
          if (code !== 0) fail(code, isLost ? `${CONNECTION_LOST}: ${detail}` : detail, received, isProxyPage);
          if (messages.closed) return;
          clearTimeout(limit);
          headers.resolvePending({});
          status.resolve({ code: String(code), detail });
          trailers.resolve(received);
          messages.notifyComplete();
        },
      },
    );
    return { headers: headers.promise, messages, status: status.promise, trailers: trailers.promise };
  }
}

import type { RpcOutputStream, RpcStatus } from '@protobuf-ts/runtime-rpc';
import { call, put } from 'typed-redux-saga';
import { GRPC_ERROR_CODES } from '#/core/constants';
import { errorHandling } from './errorHandling';
import { GrpcFailure } from './GrpcFailure';
import type { GrpcRun, StartCall } from './GrpcRun';
import { normalization } from './normalization';

type OpenStream = { result: RpcOutputStream; status: Promise<RpcStatus> };

/** Hands on the messages of a stream in their order, for as long as it is open. */
export function* processStreamCall(run: GrpcRun<StartCall<OpenStream | null>>) {
  const { client, clientMethod, endpointRules, success, fail, error, resolve, reject } = run;
  const { method, requestClass, normalize } = endpointRules;
  let connection: AbortController | undefined;

  /** A refused token shows when the first message is awaited. */
  async function open() {
    const stream = clientMethod.call(client, method, requestClass, {});
    if (!stream) throw new Error(`The stream "${method}" did not open`);
    connection = client.abortStream;
    const messages = stream.result[Symbol.asyncIterator]();
    return { stream, messages, first: await messages.next() };
  }

  try {
    const { stream, messages, first } = yield* call(() => client.token.forCall().withToken(open));
    for (let next = first; ; next = yield* call(() => messages.next())) {
      const { value: message, done } = next;
      if (done) break;
      const value = normalization(normalize, message);
      resolve(value);
      yield* put(success(value));
    }
    // Also a good end comes as an error: whoever needs the stream opens it again then.
    yield* call(errorHandling, error, fail, reject, yield* call(() => stream.status), endpointRules);
    resolve(stream.result);
  } catch (failure) {
    const isReplaced = connection && client.abortStream !== connection;
    if (isReplaced) return;

    const isLost = failure instanceof GrpcFailure;
    yield* put(isLost ? error(failure) : fail({ error: failure }));
    reject(failure);
    // Connections get lost every day on a phone; only a refused token needs more than a new stream.
    if (!isLost || failure.code === GRPC_ERROR_CODES.INVALID_TOKEN) {
      yield* call(errorHandling, error, fail, reject, failure, endpointRules);
    }
  } finally {
    connection?.abort();
  }
}

import { GrpcClient, type GrpcError } from '@mitch528/react-native-grpc';
import type { GrpcAnswer, GrpcCall } from './types';

export type * from './types';

const UNKNOWN = 2;

/** The package keeps one host for all calls; a call takes the one that is set when it starts. */
export function startGrpcCall(call: GrpcCall, { onHeaders, onMessage, onEnd }: GrpcAnswer): void {
  const { host, secure, path, request, metadata, signal } = call;
  GrpcClient.setHost(host);
  GrpcClient.setInsecure(!secure);
  // On the wire a call with one answer is a stream of one message.
  const stream = GrpcClient.serverStreamCall(path, request, metadata);
  signal.addEventListener('abort', () => stream.cancel());
  stream.headers.then(onHeaders, () => {});
  stream.responses.on('data', onMessage);
  stream.trailers.then(
    (trailers) => onEnd({ code: 0, detail: 'OK' }, trailers),
    ({ code = UNKNOWN, error, trailers = {} }: GrpcError) => onEnd({ code, detail: error }, trailers),
  );
}

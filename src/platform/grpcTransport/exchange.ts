import {
  createGrpcWebRequestBody,
  GrpcStatusCode,
  GrpcWebFrame,
  readGrpcWebResponseBody,
  readGrpcWebResponseHeader,
  readGrpcWebResponseTrailer,
} from '@protobuf-ts/grpcweb-transport';
import type { RpcMetadata } from '@protobuf-ts/runtime-rpc';
import type { GrpcAnswer, GrpcCall, GrpcMetadata } from './types';

type Ending = [code: GrpcStatusCode, detail?: string, trailers?: RpcMetadata, isProxyPage?: boolean];

/** gRPC and gRPC-Web frame their messages alike; they differ in their headers and in where the status travels. */
export type Dialect = {
  headers: Record<string, string>;
  /** Matches the content type of an answer. */
  answerType: RegExp;
  /** How a call has ended whose answer is over, after so many whole messages, and has shown no status. */
  endWithoutStatus: (call: GrpcCall, messageCount: number) => Ending;
};

const BINARY_FRAMES = 'application/grpc-web+proto';

/** The status is the last frame of the body. */
export const grpcWeb: Dialect = {
  headers: { 'content-type': BINARY_FRAMES, 'x-grpc-web': '1' },
  answerType: /^application\/grpc-web(\+proto)?(;|$)/,
  endWithoutStatus: () => [GrpcStatusCode.DATA_LOSS, 'The answer was cut off'],
};

/**
 * The status is in the HTTP/2 trailers, which no `fetch` shows; only a call that is refused at once has it in the
 * headers. So a unary call is judged by its message, and every end of a stream counts as its loss.
 */
export const grpc: Dialect = {
  headers: { 'content-type': 'application/grpc', te: 'trailers', 'grpc-accept-encoding': 'identity' },
  answerType: /^application\/grpc(\+proto)?(;|$)/,
  endWithoutStatus({ isStream }, messageCount) {
    if (isStream) return [GrpcStatusCode.UNAVAILABLE, 'The stream has ended'];
    return messageCount === 1 ? [GrpcStatusCode.OK] : [GrpcStatusCode.UNKNOWN, 'The call failed after its headers'];
  },
};

const toMetadata = (received: RpcMetadata = {}): GrpcMetadata =>
  Object.fromEntries(Object.entries(received).map(([name, value]) => [name, [value].flat().join(', ')]));

/** Status texts travel percent-encoded. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Of something on the way, which knows nothing of the call. A failing gateway's tells that the service is down. */
const isProxyPage = ({ status, headers }: Response) =>
  status < 500 && /^text\//.test(headers.get('content-type') ?? '');

async function converse(dialect: Dialect, call: GrpcCall, answer: GrpcAnswer): Promise<Ending> {
  const { host, secure, path, request, metadata, timeout, signal } = call;
  const response = await fetch(`${secure ? 'https' : 'http'}://${host}${path}`, {
    method: 'POST',
    headers: { ...metadata, ...dialect.headers, ...(timeout && { 'grpc-timeout': `${Math.ceil(timeout)}m` }) },
    body: new Uint8Array(createGrpcWebRequestBody(request, 'binary')),
    signal,
  });
  const [code, detail, headers] = readGrpcWebResponseHeader(response);
  if (code) {
    const isReplaced = isProxyPage(response);
    // A 401 asks for a new token, whoever has written it.
    const isUnknown = isReplaced && code !== GrpcStatusCode.UNAUTHENTICATED;
    return [isUnknown ? GrpcStatusCode.UNKNOWN : code, detail, headers, isReplaced];
  }
  if (!response.body || !dialect.answerType.test(response.headers.get('content-type') ?? '')) {
    throw new Error('The answer is not from a gRPC service');
  }

  answer.onHeaders(toMetadata(headers));
  let ending: Ending | undefined = code === GrpcStatusCode.OK ? [code, detail, headers] : undefined;
  let messageCount = 0;
  await readGrpcWebResponseBody(response.body, BINARY_FRAMES, (frame, data) => {
    if (frame === GrpcWebFrame.TRAILER) {
      ending = readGrpcWebResponseTrailer(data);
    } else {
      messageCount++;
      answer.onMessage(data);
    }
  });
  return ending ?? dialect.endWithoutStatus(call, messageCount);
}

/** Makes one call over the streaming `fetch` that browsers and Expo have. */
export function exchange(dialect: Dialect, call: GrpcCall, answer: GrpcAnswer): void {
  converse(dialect, call, answer).then(
    ([code, detail, trailers, isProxyPage]) =>
      answer.onEnd({ code, detail: decode(detail || GrpcStatusCode[code]), isProxyPage }, toMetadata(trailers)),
    (error) => answer.onEnd({ code: GrpcStatusCode.UNAVAILABLE, detail: String(error), isLost: true }, {}),
  );
}

import {
  createGrpcWebRequestBody,
  createGrpcWebRequestHeader,
  GrpcStatusCode,
  GrpcWebFrame,
  readGrpcWebResponseBody,
  readGrpcWebResponseHeader,
  readGrpcWebResponseTrailer,
} from '@protobuf-ts/grpcweb-transport';
import type { GrpcAnswer, GrpcCall, GrpcMetadata } from './types';

export type * from './types';

type Ending = ReturnType<typeof readGrpcWebResponseTrailer>;

/** Status texts travel percent-encoded. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

async function exchange(
  { host, secure, path, request, metadata, signal }: GrpcCall,
  answer: GrpcAnswer,
): Promise<Ending> {
  const response = await fetch(`${secure ? 'https' : 'http'}://${host}${path}`, {
    method: 'POST',
    headers: createGrpcWebRequestHeader(new Headers(), 'binary', undefined, metadata),
    body: createGrpcWebRequestBody(request, 'binary') as Uint8Array<ArrayBuffer>,
    signal,
  });
  const [code = GrpcStatusCode.OK, detail, headers] = readGrpcWebResponseHeader(response);
  if (code !== GrpcStatusCode.OK || !response.body) return [code, detail, headers];

  answer.onHeaders(headers as GrpcMetadata);
  let ending: Ending = [GrpcStatusCode.DATA_LOSS, 'The answer was cut off', {}];
  await readGrpcWebResponseBody(response.body, response.headers.get('content-type'), (frame, data) => {
    if (frame === GrpcWebFrame.DATA) answer.onMessage(data);
    else ending = readGrpcWebResponseTrailer(data);
  });
  return ending;
}

/** A browser has no plain gRPC, so it speaks gRPC-Web. */
export function startGrpcCall(call: GrpcCall, answer: GrpcAnswer): void {
  exchange(call, answer)
    .catch((error): Ending => [GrpcStatusCode.UNAVAILABLE, String(error), {}])
    .then(([code, detail, trailers]) =>
      answer.onEnd({ code, detail: decode(detail || GrpcStatusCode[code]) }, trailers as GrpcMetadata),
    );
}

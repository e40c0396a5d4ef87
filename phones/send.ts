import { request as requestHttp1, type IncomingHttpHeaders } from 'node:http';
import { connect, constants } from 'node:http2';
import type { Readable } from 'node:stream';
import type { Exchange, Send } from './native/fetch';

const LOST = 'The network connection was lost';

/** The network may cut a chunk anywhere. */
const SCRAP = 3;

/** Tells what a phone's HTTP client shows of an answer: the status, the headers and the body, but no trailers. */
function report(status: number, received: IncomingHttpHeaders, body: Readable, { onHead, onData, onEnd }: Exchange) {
  const named = Object.entries(received).filter(([name]) => !name.startsWith(':'));
  onHead(
    status,
    named.map(([name, value]) => [name, String(value)]),
  );
  body.on('data', (chunk: Buffer) => {
    for (const piece of [chunk.subarray(0, SCRAP), chunk.subarray(SCRAP)]) if (piece.length) onData(piece);
  });
  body
    .on('error', () => {})
    .on('close', () => {
      const isReset = 'rstCode' in body && body.rstCode !== constants.NGHTTP2_NO_ERROR;
      onEnd(body.readableEnded && !isReset ? undefined : LOST);
    });
}

/** Speaks HTTP/2 to an https address, as phones do, though without the TLS below it; HTTP/1.1 to any other. */
export const send: Send = (address, { method, headers: sent }, body, exchange) => {
  const { protocol, host, pathname, search } = new URL(address);
  const headers = Object.fromEntries(sent);
  const content = body ? Buffer.from(body) : undefined;
  const fail = ({ message }: Error) => exchange.onEnd(message);
  if (protocol === 'https:') {
    const session = connect(`http://${host}`).on('error', fail);
    const stream = session.request({ ...headers, ':method': method, ':path': pathname + search });
    stream.on('response', (received) => report(received[':status']!, received, stream, exchange));
    stream.on('error', fail).on('close', () => session.close());
    stream.end(content);
    return () => stream.close(constants.NGHTTP2_CANCEL);
  }
  const request = requestHttp1(address, { method, headers }, (got) =>
    report(got.statusCode!, got.headers, got, exchange),
  );
  request.on('error', fail).end(content);
  return () => void request.destroy();
};

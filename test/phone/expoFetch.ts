import { EventEmitter } from 'node:events';
import { request as requestHttp1, type IncomingHttpHeaders } from 'node:http';
import { connect, constants } from 'node:http2';
import type { Readable } from 'node:stream';

type Init = { method: string; headers: [string, string][] };

/** What a phone's HTTP client shows of an answer: the status, the headers and the body, but no trailers. */
class NativeResponse extends EventEmitter {
  head = { status: -1, headers: [] as [string, string][] };
  source!: Readable;

  get status() {
    return this.head.status;
  }
  get statusText() {
    return '';
  }
  get _rawHeaders() {
    return this.head.headers;
  }

  async startStreaming() {
    const { source } = this;
    source.on('data', (chunk: Buffer) => {
      // The network may cut a chunk anywhere.
      for (const piece of [chunk.subarray(0, 3), chunk.subarray(3)]) {
        this.emit('didReceiveResponseData', new Uint8Array(piece));
      }
    });
    source.on('close', () => {
      const isReset = 'rstCode' in source && source.rstCode !== constants.NGHTTP2_NO_ERROR;
      if (source.readableEnded && !isReset) this.emit('didComplete');
      else this.emit('didFailWithError', 'The network connection was lost');
    });
    return null;
  }

  async text() {
    return Buffer.concat(await this.source.toArray()).toString();
  }
}

class NativeRequest {
  cancel = () => {};

  constructor(private readonly response: NativeResponse) {}

  /** Speaks HTTP/2 to an https address, as phones do, though without the TLS below it; HTTP/1.1 to any other. */
  start(address: string, { method, headers: sent }: Init, body: Uint8Array | null) {
    const { protocol, host, pathname, search } = new URL(address);
    const headers = Object.fromEntries(sent);
    return new Promise<void>((resolve, reject) => {
      const answer = (status: number, received: IncomingHttpHeaders, source: Readable) => {
        const named = Object.entries(received).filter(([name]) => !name.startsWith(':'));
        this.response.head = { status, headers: named.map(([name, value]) => [name, String(value)]) };
        this.response.source = source.on('error', () => {});
        resolve();
      };
      if (protocol === 'https:') {
        const session = connect(`http://${host}`).on('error', reject);
        const stream = session.request({ ...headers, ':method': method, ':path': pathname + search });
        stream.on('response', (received) => answer(received[':status']!, received, stream));
        stream.on('error', reject).on('close', () => session.close());
        stream.end(body ? Buffer.from(body) : undefined);
        this.cancel = () => stream.close(constants.NGHTTP2_CANCEL);
      } else {
        const request = requestHttp1(address, { method, headers }, (got) => answer(got.statusCode!, got.headers, got));
        request.on('error', reject).end(body ? Buffer.from(body) : undefined);
        this.cancel = () => void request.destroy();
      }
    });
  }
}

/** Gives a test file the `fetch` and the `FormData` of a phone: their own code, over a native module made of Node. */
export function installExpoFetch() {
  jest.doMock('expo/src/winter/fetch/ExpoFetchModule', () => ({ ExpoFetchModule: { NativeRequest, NativeResponse } }));
  const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
  Object.assign(globalThis, {
    fetch: jest.requireActual('expo/src/winter/fetch/fetch').fetch,
    FormData: installFormDataPatch(jest.requireActual('react-native/Libraries/Network/FormData').default),
  });
}

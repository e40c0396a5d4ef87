// Follows NativeResponse.kt, NativeResponse.swift
import type { PartContext } from '.';
import { SharedObject } from './expo';

type Headers = [string, string][];
export type Exchange = {
  onHead(status: number, headers: Headers): void;
  onData(bytes: Uint8Array): void;
  /** With the reason when the connection was lost. */
  onEnd(lost?: string): void;
};

/** Sends a request, tells what comes back, and gives the means to cancel it. */
export type Send = (
  address: string,
  request: { method: string; headers: Headers },
  body: Uint8Array | null,
  exchange: Exchange,
) => () => void;

function join(chunks: Uint8Array[]) {
  const whole = new Uint8Array(chunks.reduce((length, chunk) => length + chunk.length, 0));
  let place = 0;
  for (const chunk of chunks) {
    whole.set(chunk, place);
    place += chunk.length;
  }
  return whole;
}

/** The native half of Expo's `fetch`. */
export function createFetch({ phone, send, decode }: Pick<PartContext, 'phone' | 'send' | 'decode'>) {
  const isAndroid = phone.platform === 'android';

  class NativeResponse extends SharedObject {
    #head = { status: -1, headers: [] as Headers };
    /** What has come before anybody reads it. */
    #waiting: Uint8Array[] = [];
    #isStreaming = false;
    #end?: { lost?: string };

    get status() {
      return this.#head.status;
    }
    get statusText() {
      return '';
    }
    get _rawHeaders() {
      return this.#head.headers;
    }

    begin(status: number, headers: Headers) {
      this.#head = { status, headers };
    }
    take(bytes: Uint8Array) {
      if (this.#isStreaming) this.emit('didReceiveResponseData', Uint8Array.from(bytes));
      else this.#waiting.push(bytes);
    }
    end(lost?: string) {
      if (this.#end) return;
      this.#end = { lost };
      if (this.#isStreaming) this.emit(lost ? 'didFailWithError' : 'didComplete', lost);
      this.emit('over');
    }

    async startStreaming() {
      // Then iOS says nothing any more. To Android, what has come until then is all.
      if (this.#end?.lost && !isAndroid) return null;
      const first = join(this.#waiting.splice(0));
      if (this.#end) return first;
      this.#isStreaming = true;
      this.emit('didReceiveResponseData', first);
      return null;
    }
    async #whole() {
      if (!this.#end) await new Promise((resolve) => this.addListener('over', resolve));
      if (this.#end?.lost && !isAndroid) throw new Error(this.#end.lost);
      return join(this.#waiting);
    }
    async text() {
      return decode(await this.#whole());
    }
    cancelStreaming() {}
  }

  class NativeRequest extends SharedObject {
    cancel = () => {};

    constructor(private readonly response: NativeResponse) {
      super();
    }

    start(address: string, request: { method: string; headers: Headers }, body: Uint8Array | null) {
      const { response } = this;
      return new Promise<void>((resolve, reject) => {
        this.cancel = send(address, request, body, {
          onHead(status, headers) {
            response.begin(status, headers);
            resolve();
          },
          onData: (bytes) => response.take(bytes),
          onEnd(lost) {
            reject(new Error(lost)); // without effect once the head is there
            response.end(lost);
          },
        });
      });
    }
  }
  return { modules: { ExpoFetchModule: { NativeRequest, NativeResponse } } };
}

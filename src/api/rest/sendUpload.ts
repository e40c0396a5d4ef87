import { call, select } from 'typed-redux-saga';
import { selectIsOnline } from '#/core/app/appSelectors';
import { imageTools } from '#/platform/imageTools';
import { uploadFile, type Upload as Form } from '#/platform/upload';
import { UploadInterrupted } from '#/platform/upload/UploadInterrupted';
import type { ApiEnvelope, EndpointHandler, RequestData } from './Api';
import { connectionLost, timedOut, type Headers } from './ApiRequest';
import { NO_INTERNET_CONNECTION } from './endpointSagaCreator';
import { waitForRenewal } from './waitForRenewal';

const UPLOAD_TIMEOUT = 300000;

export type Upload = {
  /** Lends its method, address and headers; its own request is never sent. */
  endpoint: EndpointHandler<unknown>;
  /** The endpoint's path parameters. */
  params?: RequestData;
  /** By its address, or as Base64 text. A JPEG photo unless `type` says otherwise. */
  file?: { name: string; type?: string } & ({ uri: string } | { base64: string });
  /** Text parts, in their order. One without a value is left out. */
  fields?: Record<string, string | undefined>;
  /** In place of the endpoint's own. */
  address?: string;
  method?: Form['method'];
  /** On top of the endpoint's own. */
  headers?: Headers;
  timeout?: number;
  /** The service's document counts, whatever status it comes with, but for a refused token. */
  ignoresStatus?: boolean;
};

function readDocument(text: string): object | undefined {
  try {
    const document: unknown = JSON.parse(text);
    return typeof document === 'object' && document ? document : undefined;
  } catch {
    return undefined;
  }
}

async function readFile(file: NonNullable<Upload['file']>): Promise<Form['file']> {
  const base64 = 'uri' in file ? await imageTools.toBase64(file.uri) : file.base64;
  return { name: file.name, type: file.type ?? 'image/jpeg', base64 };
}

async function send({ endpoint, params, fields = {}, timeout = UPLOAD_TIMEOUT, ...own }: Upload, file: Form['file']) {
  const request = endpoint(params);
  const given = Object.entries(fields).filter((field): field is [string, string] => field[1] !== undefined);
  const { status, text } = await uploadFile({
    method: own.method ?? (endpoint.endpointInfo.method === 'post' ? 'POST' : 'PATCH'),
    address: own.address ?? request.url,
    headers: { ...request.header, ...own.headers },
    file,
    fields: Object.fromEntries(given),
    timeout,
  }).catch((failure: unknown) => {
    if (!(failure instanceof UploadInterrupted)) throw failure;
    throw failure.isLate ? timedOut(timeout) : connectionLost(failure);
  });

  const document = readDocument(text);
  if (document && own.ignoresStatus && status !== 401) return document;
  if (status === 401 || status >= 500 || (!document && status >= 400)) throw request.failureOf(status);
  if (!document) throw new Error('Unreadable answer to an upload');
  return document;
}

/**
 * The one step of every upload. It gives the service's document, also one that says no. Offline, with an expired token
 * or without an answer it fails as any other request does, and the workflow hands that to `handleError`.
 */
export function* sendUpload<Result = unknown>(upload: Upload) {
  if (!(yield* select(selectIsOnline()))) throw new Error(NO_INTERNET_CONNECTION);
  const file = upload.file && (yield* call(readFile, upload.file));
  yield* call(waitForRenewal);
  return (yield* call(send, upload, file)) as ApiEnvelope<Result>;
}

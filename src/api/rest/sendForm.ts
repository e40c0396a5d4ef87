import { imageTools } from '#/platform/imageTools';
import { uploadFile, type Upload } from '#/platform/upload';
import { UploadInterrupted } from '#/platform/upload/UploadInterrupted';
import type { ApiRequest, ApiResponse } from './ApiRequest';
import { PATIENCE } from './endpointTable';
import { connectionLost, timedOut } from './RequestFailure';

const UPLOAD_TIMEOUT = 300000;

/** A JPEG as Base64 text. */
export type Photo = { data: string; fileName: string };

/** What travels in place of a request's JSON: a file, texts, or both. */
export type UploadForm = {
  /** By its address, or as Base64 text. A JPEG photo unless `type` says otherwise. */
  file?: { name: string; type?: string } & ({ uri: string } | { base64: string });
  /** In their order. One without a value is left out. */
  fields?: Record<string, string | undefined>;
  /** Texts behind the fields that tell of this attempt. With others, it is still the same request. */
  ofAttempt?: Record<string, string>;
  /** In place of the endpoint's own. */
  address?: string;
  method?: Upload['method'];
  /** Beside the request's own. */
  headers?: Upload['headers'];
  /** It only asks, so it may be repeated whatever the endpoint's own request does. */
  changesNothing?: boolean;
  timeout?: number;
};

async function readFile(file: NonNullable<UploadForm['file']>): Promise<Upload['file']> {
  const base64 = 'uri' in file ? await imageTools.toBase64(file.uri) : file.base64;
  return { name: file.name, type: file.type ?? 'image/jpeg', base64 };
}

const SAMPLES = 64;

/** Tells one photo from another without reading all of it. */
function sampleOf({ base64 }: NonNullable<Upload['file']>) {
  const step = Math.max(1, Math.floor(base64.length / SAMPLES));
  return Array.from({ length: SAMPLES }, (_, index) => base64.slice(index * step, index * step + 8)).join('');
}

/** Sends a form with the method, address and headers of a request that is built for it. */
export async function sendForm<Body>(
  request: ApiRequest<Body>,
  { file: source, fields = {}, timeout = source ? UPLOAD_TIMEOUT : PATIENCE, ...own }: UploadForm,
): Promise<ApiResponse<Body>> {
  const file = source && (await readFile(source));
  const given = Object.entries(fields).filter((field): field is [string, string] => field[1] !== undefined);
  const content = JSON.stringify([given, file && [file.base64.length, sampleOf(file)]]);
  return request.carry(
    (headers) =>
      uploadFile({
        method: own.method ?? (request.method as Upload['method']),
        address: own.address ?? request.url,
        headers: { ...headers, ...own.headers },
        file,
        fields: { ...Object.fromEntries(given), ...own.ofAttempt },
        timeout,
      }).catch((failure: unknown) => {
        if (!(failure instanceof UploadInterrupted)) throw failure;
        throw failure.isLate ? timedOut(timeout) : connectionLost(failure);
      }),
    { content, changesNothing: own.changesNothing },
  );
}

import { imageTools } from '#/platform/imageTools';
import { appendFile, type FormFile } from '#/platform/formFile';
import type { ApiRequest, ApiResponse, Headers } from './ApiRequest';
import { DEFAULT_TIMEOUT } from './endpointTable';
import { connectionLost, timedOut } from './RequestFailure';

const UPLOAD_TIMEOUT = 300000;

/** A JPEG as Base64 text. */
export type Base64Photo = { data: string; fileName: string };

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
  /** Beside the request's own. */
  headers?: Headers;
  timeout?: number;
};

async function readFile(file: NonNullable<UploadForm['file']>): Promise<FormFile> {
  const base64 = 'uri' in file ? await imageTools.toBase64(file.uri) : file.base64;
  return { name: file.name, type: file.type ?? 'image/jpeg', base64 };
}

const SAMPLES = 64;

/** Tells one photo from another without reading all of it. */
function sampleOf({ base64 }: FormFile) {
  const step = Math.max(1, Math.floor(base64.length / SAMPLES));
  return Array.from({ length: SAMPLES }, (_, index) => base64.slice(index * step, index * step + 8)).join('');
}

/** The answer has to be there as a whole in time. */
async function exchange(address: string, request: RequestInit, timeout: number) {
  const abort = new AbortController();
  const limit = setTimeout(() => abort.abort(), timeout);
  try {
    const answer = await fetch(address, { ...request, signal: abort.signal });
    return { status: answer.status, text: await answer.text() };
  } catch (cause) {
    throw abort.signal.aborted ? timedOut(timeout) : connectionLost(cause);
  } finally {
    clearTimeout(limit);
  }
}

/** Sends a form with the method, address and headers of a request that is built for it. */
export async function sendForm<Body>(
  request: ApiRequest<Body>,
  { file: source, fields = {}, timeout = source ? UPLOAD_TIMEOUT : DEFAULT_TIMEOUT, ...own }: UploadForm,
): Promise<ApiResponse<Body>> {
  const file = source && (await readFile(source));
  const given = Object.entries(fields).filter((field): field is [string, string] => field[1] !== undefined);
  const content = JSON.stringify([given, file && [file.base64.length, sampleOf(file)]]);
  return request.send(
    // The client writes the form's content type, with its boundary.
    ({ 'Content-Type': _type, ...headers }) => {
      const body = new FormData();
      if (file) appendFile(body, file);
      for (const [name, value] of [...given, ...Object.entries(own.ofAttempt ?? {})]) body.append(name, value);
      const { address = request.url } = own;
      return exchange(address, { method: request.method, headers: { ...headers, ...own.headers }, body }, timeout);
    },
    content,
  );
}

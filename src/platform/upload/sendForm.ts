import type { Upload, UploadAnswer } from './types';
import { UploadInterrupted } from './UploadInterrupted';

/** Sends a form that holds the upload's file, with its fields. */
export async function sendForm(upload: Upload, body: FormData): Promise<UploadAnswer> {
  const { method, address, headers, fields = {}, timeout } = upload;
  Object.entries(fields).forEach(([name, value]) => body.append(name, value));
  const sent = Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'content-type'));
  const abort = new AbortController();
  const limit = setTimeout(() => abort.abort(), timeout);
  try {
    const answer = await fetch(address, { method, headers: sent, body, signal: abort.signal });
    return { status: answer.status, text: await answer.text() };
  } catch (cause) {
    throw new UploadInterrupted(cause, abort.signal.aborted);
  } finally {
    clearTimeout(limit);
  }
}

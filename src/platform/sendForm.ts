import type { Upload, UploadAnswer } from './upload.types';

export async function sendForm({ method, address, headers, timeout }: Upload, body: FormData): Promise<UploadAnswer> {
  const sent = Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'content-type'));
  const abort = new AbortController();
  const limit = setTimeout(() => abort.abort(), timeout);
  try {
    const answer = await fetch(address, { method, headers: sent, body, signal: abort.signal });
    return { status: answer.status, text: await answer.text() };
  } finally {
    clearTimeout(limit);
  }
}

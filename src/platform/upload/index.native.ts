import { fromBase64 } from '../shared/fromBase64';
import { sendForm } from './sendForm';
import type { Upload, UploadAnswer } from './types';

export type { Upload, UploadAnswer };

declare global {
  interface FormData {
    /** The file part that Expo's `fetch` encodes. It refuses React Native's `{ uri }`, and a `Blob` takes no bytes. */
    append(name: string, file: { name: string; type: string; bytes(): Promise<Uint8Array> }): void;
  }
}

export function uploadFile(upload: Upload): Promise<UploadAnswer> {
  const { name, type, base64 } = upload.file;
  const form = new FormData();
  form.append('img', { name, type, bytes: async () => fromBase64(base64) });
  return sendForm(upload, form);
}

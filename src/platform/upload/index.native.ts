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
  const { file } = upload;
  const form = new FormData();
  if (file) form.append('img', { name: file.name, type: file.type, bytes: async () => fromBase64(file.base64) });
  return sendForm(upload, form);
}

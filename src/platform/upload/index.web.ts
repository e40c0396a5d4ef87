import { sendForm } from './sendForm';
import type { Upload, UploadAnswer } from './types';

export type { Upload, UploadAnswer };

export function uploadFile(upload: Upload): Promise<UploadAnswer> {
  const { name, type, base64 } = upload.file;
  const bytes = Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
  const form = new FormData();
  form.append('img', new Blob([bytes], { type }), name);
  return sendForm(upload, form);
}

import { fromBase64 } from '../shared/fromBase64';
import { sendForm } from './sendForm';
import type { Upload, UploadAnswer } from './types';

export type { Upload, UploadAnswer };

export function uploadFile(upload: Upload): Promise<UploadAnswer> {
  const { name, type, base64 } = upload.file;
  const form = new FormData();
  form.append('img', new Blob([fromBase64(base64)], { type }), name);
  return sendForm(upload, form);
}

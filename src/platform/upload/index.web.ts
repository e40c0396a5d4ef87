import { fromBase64 } from '../shared/fromBase64';
import { sendForm } from './sendForm';
import type { Upload, UploadAnswer } from './types';

export type { Upload, UploadAnswer };

export function uploadFile(upload: Upload): Promise<UploadAnswer> {
  const { file } = upload;
  const form = new FormData();
  if (file) form.append('img', new Blob([fromBase64(file.base64)], { type: file.type }), file.name);
  return sendForm(upload, form);
}

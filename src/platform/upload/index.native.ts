import { File, Paths } from 'expo-file-system';
import { sendForm } from './sendForm';
import type { Upload, UploadAnswer } from './types';

export type { Upload, UploadAnswer };

let count = 0;

/** React Native's form takes file parts by address, so the bytes pass through the cache folder. */
export async function uploadFile(upload: Upload): Promise<UploadAnswer> {
  const { name, type, base64 } = upload.file;
  const file = new File(Paths.cache, `upload_${Date.now()}_${count++}`);
  file.write(base64, { encoding: 'base64' });
  try {
    const form = new FormData();
    form.append('img', { uri: file.uri, name, type } as unknown as Blob);
    return await sendForm(upload, form);
  } finally {
    file.delete();
  }
}

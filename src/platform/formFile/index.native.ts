import { fromBase64 } from '../shared/fromBase64';
import type { AppendFile } from './types';

export type * from './types';

declare global {
  interface FormData {
    /** The file part that Expo's `fetch` encodes. It refuses React Native's `{ uri }`, and a `Blob` takes no bytes. */
    append(name: string, file: { name: string; type: string; bytes(): Promise<Uint8Array> }): void;
  }
}

export const appendFile: AppendFile = (form, { name, type, base64 }) =>
  form.append('img', { name, type, bytes: async () => fromBase64(base64) });

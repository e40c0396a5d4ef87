import { fromBase64 } from '../shared/fromBase64';
import type { AppendFile } from './types';

export type * from './types';

export const appendFile: AppendFile = (form, { name, type, base64 }) =>
  form.append('img', new Blob([fromBase64(base64)], { type }), name);

import { Image } from 'react-native';
import { edit } from './edit';
import type { Size } from './types';
import { readBase64 } from './readBase64';

export type * from './types';

/** Addresses may be those of files, of picked or taken pictures, and of the web. */
export const imageTools = {
  /** Writes the result to a new file, a JPEG unless told otherwise, without the metadata of the original. */
  edit,

  size: (address: string): Promise<Size> =>
    new Promise((resolve, reject) => {
      Image.getSize(address, (width, height) => resolve({ width, height }), reject);
    }),

  /** The whole file as it is, without the header of a data address. */
  toBase64: readBase64,
};

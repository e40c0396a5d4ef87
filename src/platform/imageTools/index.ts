import { SaveFormat } from 'expo-image-manipulator';
import { Image } from 'react-native';
import { coverCrop } from './coverCrop';
import { manipulate } from './manipulate';
import type { ImageEdit, ImageFile, Rectangle, Size } from './types';
import { readBase64 } from './readBase64';

export type * from './types';

const toNative = ({ x, y, width, height }: Rectangle) => ({
  originX: Math.round(x),
  originY: Math.round(y),
  width: Math.round(width),
  height: Math.round(height),
});

/** Addresses may be those of files, of picked or taken pictures, and of the web. */
export const imageTools = {
  /** Writes the result to a new JPEG file, without the metadata of the original. */
  async edit(address: string, { crop, resize, resizeMode, widest, quality = 1 }: ImageEdit): Promise<ImageFile> {
    const picture = manipulate(address);
    if (crop) picture.crop(toNative(crop));
    if (resize && resizeMode === 'cover') picture.crop(toNative(coverCrop(await picture.renderAsync(), resize)));
    if (resize) picture.resize(resize);
    if (widest && (await picture.renderAsync()).width > widest) picture.resize({ width: widest });
    const result = await picture.renderAsync();
    const { uri, width, height } = await result.saveAsync({ compress: quality, format: SaveFormat.JPEG });
    return { path: uri, width, height };
  },

  size: (address: string): Promise<Size> =>
    new Promise((resolve, reject) => {
      Image.getSize(address, (width, height) => resolve({ width, height }), reject);
    }),

  /** The whole file as it is, without the header of a data address. */
  toBase64: readBase64,
};

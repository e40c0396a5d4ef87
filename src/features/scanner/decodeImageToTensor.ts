import { imageTools } from '#/platform/imageTools';
import type { ImageEdit } from '#/platform/imageTools/types';
import { removePhoto } from '#/platform/removeDocument';
import { fromBase64 } from '#/platform/shared/fromBase64';

/** The classifier's pictures, in pixels. */
const SIZE = { width: 640, height: 640 };

type Mode = ImageEdit['resizeMode'];

/** A photo as the classifier takes it: the text of a data address, or its bytes. */
export function decodeImageToTensor(path: string, output?: 'base64', mode?: Mode): Promise<string>;
export function decodeImageToTensor(path: string, output: 'binary', mode?: Mode): Promise<Uint8Array>;
export async function decodeImageToTensor(
  path: string,
  output: 'base64' | 'binary' = 'base64',
  resizeMode: Mode = 'stretch',
): Promise<string | Uint8Array> {
  const { path: resized } = await imageTools.edit(path, { resize: SIZE, resizeMode });
  const content = await imageTools.toBase64(resized).finally(() => removePhoto(resized));
  return output === 'base64' ? `data:image/jpeg;base64,${content}` : fromBase64(content);
}

import { deviceFacts } from '#/platform/deviceFacts';
import { imageTools } from '#/platform/imageTools';
import type { ImageEdit } from '#/platform/imageTools/types';

/** The classifier's pictures, in pixels. */
const SIZE = { width: 640, height: 640 };

/** Android's cameras write their pictures lying on the side. */
const rotate = deviceFacts.os === 'android' ? 90 : 0;

type Mode = ImageEdit['resizeMode'];

/** A photo as the classifier takes it: the text of a data address, or its bytes. */
export function decodeImageToTensor(path: string, output?: 'base64', mode?: Mode): Promise<string>;
export function decodeImageToTensor(path: string, output: 'binary', mode?: Mode): Promise<Uint8Array>;
export async function decodeImageToTensor(
  path: string,
  output: 'base64' | 'binary' = 'base64',
  resizeMode: Mode = 'stretch',
): Promise<string | Uint8Array> {
  const { path: resized } = await imageTools.edit(path, { rotate, resize: SIZE, resizeMode });
  const content = await imageTools.toBase64(resized);
  return output === 'base64'
    ? `data:image/jpeg;base64,${content}`
    : Uint8Array.from(atob(content), (char) => char.charCodeAt(0));
}

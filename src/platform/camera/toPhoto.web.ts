import type { Photo } from './types';

/** Writes a picture to a file. */
export async function toPhoto(picture: ImageBitmap, quality = 0.9): Promise<Photo> {
  const { width, height } = picture;
  const canvas = new OffscreenCanvas(width, height);
  canvas.getContext('2d')!.drawImage(picture, 0, 0);
  const file = await canvas.convertToBlob({ type: 'image/jpeg', quality });
  return { path: URL.createObjectURL(file), width, height };
}

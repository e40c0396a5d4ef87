import { imageTools } from '#/platform/imageTools';
import { isPdf } from './isPdf';
import { PHOTO_DISPLAY_SIZE } from './stationPhoto';

type File = { uri: string; name?: string | null; size?: number };

export const convertPdfToBase64 = async ({ uri, size }: File) => ({
  uri,
  base64: await imageTools.toBase64(uri),
  size,
  isPdf: true as const,
});

/** Reads a picked file as it is. The size that a picture gets is the one in which the app shows it. */
export async function imageToBase64(image: File) {
  if (isPdf(image)) return convertPdfToBase64(image);
  return { uri: image.uri, base64: await imageTools.toBase64(image.uri), ...PHOTO_DISPLAY_SIZE };
}

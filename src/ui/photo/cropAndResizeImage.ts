import { imageTools } from '#/platform/imageTools';
import { getCropSize, getOffset, PHOTO_DISPLAY_SIZE, PHOTO_RESIZE_MODE } from './stationPhoto';

type Picture = { uri: string; width: number; height: number };

/** The middle of a picture, at the size in which the app shows it. */
export async function cropAndResizeImage({ uri, width, height }: Picture) {
  const { path } = await imageTools.edit(uri, {
    crop: { ...getOffset(width, height), ...getCropSize(width, height) },
    resize: PHOTO_DISPLAY_SIZE,
    resizeMode: PHOTO_RESIZE_MODE,
  });
  return { uri: path, base64: await imageTools.toBase64(path), ...PHOTO_DISPLAY_SIZE };
}

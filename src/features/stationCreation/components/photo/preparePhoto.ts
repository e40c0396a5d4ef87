import { imageTools } from '#/platform/imageTools';
import { deviceInfo, isIos } from '#/services/deviceInfo';
import { STATION_PHOTO_WIDTH as width } from '#/ui/photo/stationPhoto';
import type { CapturedPhoto } from '#/ui/photo/useCapture';

async function scaleDown(img: CapturedPhoto['img']) {
  if (img.width <= width) return img;
  const resize = { width, height: Math.round((img.height * width) / img.width) };
  const file = await imageTools.edit(img.uri, { resize, quality: 0.85 });
  return { ...file, uri: file.path, base64: await imageTools.toBase64(file.path) };
}

/** Small enough to reach the classifier in time. One that can't be scaled goes as it is. */
export async function preparePhoto(taken: CapturedPhoto['img']) {
  const img = await scaleDown(taken).catch(() => taken);
  if (!isIos() || !deviceInfo.isEmulator) return img;
  // The simulator has no camera.
  const { ENVIRONMENTAL_ROOM_IMG } = await import('./samplePhotos');
  const sample = await imageTools.edit(ENVIRONMENTAL_ROOM_IMG, {});
  return { ...img, uri: sample.path };
}

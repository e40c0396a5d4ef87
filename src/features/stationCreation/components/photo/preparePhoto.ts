import { imageTools } from '#/platform/imageTools';
import { deviceInfo, isIos } from '#/services/deviceInfo';
import { replaceByScaledDown } from '#/ui/photo/replaceByScaledDown';
import { STATION_PHOTO_WIDTH } from '#/ui/photo/stationPhoto';
import type { CapturedPhoto } from '#/ui/photo/useCapture';

/** Small enough to reach the classifier in time. */
export async function preparePhoto(taken: CapturedPhoto['img']) {
  const small = await replaceByScaledDown(taken, STATION_PHOTO_WIDTH);
  const img = small === taken ? taken : { ...small, base64: await imageTools.toBase64(small.uri) };
  if (!isIos() || !deviceInfo.isEmulator) return img;
  // The simulator has no camera.
  const { ENVIRONMENTAL_ROOM_IMG } = await import('./samplePhotos');
  const sample = await imageTools.edit(ENVIRONMENTAL_ROOM_IMG, {});
  return { ...img, uri: sample.path };
}

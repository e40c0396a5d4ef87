import { imageTools } from '#/platform/imageTools';
import { removePhoto } from '#/platform/removeDocument';

type Picture = { uri: string; width: number };

/** No wider than that many pixels, in place of the picture. One that can't be scaled stays as it is. */
export async function replaceByScaledDown<Own extends Picture>(picture: Own, widest: number): Promise<Own> {
  if (picture.width <= widest) return picture;
  const file = await imageTools.edit(picture.uri, { widest, quality: 0.85 }).catch(() => null);
  if (!file) return picture;
  removePhoto(picture.uri);
  return { ...picture, ...file, uri: file.path };
}

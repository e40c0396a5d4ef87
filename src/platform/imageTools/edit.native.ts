import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { coverCrop } from './coverCrop';
import type { EditImage, Rectangle } from './types';

const toNative = ({ x, y, width, height }: Rectangle) => ({
  originX: Math.round(x),
  originY: Math.round(y),
  width: Math.round(width),
  height: Math.round(height),
});

export const edit: EditImage = async (address, { crop, resize, resizeMode, widest, quality = 1, isPng }) => {
  const picture = ImageManipulator.manipulate(address);
  if (crop) picture.crop(toNative(crop));
  if (resize && resizeMode === 'cover') picture.crop(toNative(coverCrop(await picture.renderAsync(), resize)));
  if (resize) picture.resize(resize);
  if (widest && (await picture.renderAsync()).width > widest) picture.resize({ width: widest });
  const result = await picture.renderAsync();
  const format = isPng ? SaveFormat.PNG : SaveFormat.JPEG;
  const { uri, width, height } = await result.saveAsync({ compress: quality, format });
  return { path: uri, width, height };
};

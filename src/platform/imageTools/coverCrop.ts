import type { ImageEdit, Size } from './types';

/** The middle part of a picture that has the proportions of `target`. */
export function coverCrop(picture: Size, target: Size): Required<ImageEdit>['crop'] {
  const scale = Math.min(picture.width / target.width, picture.height / target.height);
  const width = Math.round(target.width * scale);
  const height = Math.round(target.height * scale);
  return {
    x: Math.floor((picture.width - width) / 2),
    y: Math.floor((picture.height - height) / 2),
    width,
    height,
  };
}

import { coverCrop } from './coverCrop';
import type { EditImage, Rectangle, Size } from './types';

function load(address: string): Promise<HTMLImageElement> {
  const picture = new Image();
  picture.crossOrigin = 'anonymous';
  return new Promise((resolve, reject) => {
    picture.onload = () => resolve(picture);
    picture.onerror = () => reject(new Error('This browser can’t read the picture'));
    picture.src = address;
  });
}

function draw(picture: CanvasImageSource, { x, y, width, height }: Rectangle, size: Size): OffscreenCanvas {
  const canvas = new OffscreenCanvas(size.width, size.height);
  const context = canvas.getContext('2d')!;
  // A JPEG would be black where the picture is transparent.
  context.fillStyle = 'white';
  context.fillRect(0, 0, size.width, size.height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, x, y, width, height, 0, 0, size.width, size.height);
  return canvas;
}

/**
 * Draws the picture at its new size, by way of half its own at most. Expo's version for browsers first copies all of
 * it, several times: a phone's photo can be larger than an iPhone's browser draws, and needs gigabytes.
 */
export const edit: EditImage = async (address, { crop, resize, resizeMode, widest = Infinity, quality = 1 }) => {
  const picture = await load(address);
  let part: Rectangle = crop ?? { x: 0, y: 0, width: picture.naturalWidth, height: picture.naturalHeight };
  if (resize && resizeMode === 'cover') {
    const middle = coverCrop(part, resize);
    part = { ...middle, x: part.x + middle.x, y: part.y + middle.y };
  }
  const wanted = resize ?? part;
  const scale = Math.min(1, widest / wanted.width);
  const [width, height] = [Math.round(wanted.width * scale), Math.round(wanted.height * scale)];

  let source: CanvasImageSource = picture;
  // Firefox blends only four points into one: made smaller than half at once, fine print breaks up.
  while (part.width > 2 * width || part.height > 2 * height) {
    const half = {
      width: Math.max(width, Math.floor(part.width / 2)),
      height: Math.max(height, Math.floor(part.height / 2)),
    };
    source = draw(source, part, half);
    part = { x: 0, y: 0, ...half };
  }
  const canvas = draw(source, part, { width, height });
  const file = await canvas.convertToBlob({ type: 'image/jpeg', quality });
  return { path: URL.createObjectURL(file), width, height };
};

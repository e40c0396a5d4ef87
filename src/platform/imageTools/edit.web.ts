import { coverCrop } from './coverCrop';
import type { EditImage, Rectangle, Size } from './types';

/** In pixels. On an iPhone before iOS 18 a canvas of more than 16.7 million stays black, and no error tells. */
const LARGEST_CANVAS = 16_000_000;

/** By how much a picture of this size has to shrink, if at all. */
const scaleToFit = ({ width, height }: Size) => Math.min(1, Math.sqrt(LARGEST_CANVAS / (width * height)));

function load(address: string): Promise<HTMLImageElement> {
  const picture = new Image();
  picture.crossOrigin = 'anonymous';
  return new Promise((resolve, reject) => {
    picture.onload = () => resolve(picture);
    picture.onerror = () => reject(new Error('This browser can’t read the picture'));
    picture.src = address;
  });
}

function draw(picture: CanvasImageSource, { x, y, width, height }: Rectangle, size: Size, isPng?: boolean) {
  const canvas = new OffscreenCanvas(size.width, size.height);
  const context = canvas.getContext('2d')!;
  // A JPEG would be black where the picture is transparent.
  context.fillStyle = isPng ? 'transparent' : 'white';
  context.fillRect(0, 0, size.width, size.height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, x, y, width, height, 0, 0, size.width, size.height);
  return canvas;
}

/**
 * Draws the picture at its new size, by way of half its own at most. Expo's version for browsers first copies all of
 * it, several times: a phone's photo can be larger than an iPhone's browser draws, and needs gigabytes.
 */
export const edit: EditImage = async (address, { crop, resize, resizeMode, widest = Infinity, quality = 1, isPng }) => {
  const picture = await load(address);
  let part: Rectangle = crop ?? { x: 0, y: 0, width: picture.naturalWidth, height: picture.naturalHeight };
  if (resize && resizeMode === 'cover') {
    const middle = coverCrop(part, resize);
    part = { ...middle, x: part.x + middle.x, y: part.y + middle.y };
  }
  const wanted = resize ?? part;
  const scale = Math.min(scaleToFit(wanted), widest / wanted.width);
  const [width, height] = [Math.round(wanted.width * scale), Math.round(wanted.height * scale)];

  let source: CanvasImageSource = picture;
  // Firefox blends only four points into one: made smaller than half at once, fine print breaks up.
  while (part.width > 2 * width || part.height > 2 * height) {
    const step = Math.min(1 / 2, scaleToFit(part));
    const smaller = {
      width: Math.max(width, Math.floor(part.width * step)),
      height: Math.max(height, Math.floor(part.height * step)),
    };
    source = draw(source, part, smaller, isPng);
    part = { x: 0, y: 0, ...smaller };
  }
  const canvas = draw(source, part, { width, height }, isPng);
  const file = await canvas.convertToBlob({ type: isPng ? 'image/png' : 'image/jpeg', quality });
  return { path: URL.createObjectURL(file), width, height };
};

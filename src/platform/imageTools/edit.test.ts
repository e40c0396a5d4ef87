import { edit } from './edit';
import type { ImageEdit, Size } from './types';

const PHOTO = { width: 4032, height: 3024 };
const LIMIT = 4096 * 4096;

/** The sizes in which a picture is drawn, one after the other. */
async function sizesFor(picture: Size, changes: ImageEdit) {
  const sizes: [number, number][] = [];
  class Canvas {
    constructor(...size: [number, number]) {
      sizes.push(size);
    }
    getContext = () => ({ fillRect: () => undefined, drawImage: () => undefined });
    convertToBlob = async () => new Blob();
  }
  class Picture {
    naturalWidth = picture.width;
    naturalHeight = picture.height;
    onload = () => undefined;
    set src(_: string) {
      queueMicrotask(() => this.onload());
    }
  }
  Object.assign(URL, { createObjectURL: () => 'blob:1' });
  Object.assign(globalThis, { OffscreenCanvas: Canvas, Image: Picture });
  const { width, height } = await edit('blob:0', changes);
  expect(sizes.at(-1)).toEqual([width, height]);
  return sizes;
}

test.each([
  ['a panorama', { width: 16_382, height: 3628 }, 9031],
  ['a long screenshot', { width: 1170, height: 20_000 }, 2000],
  ['a photo of 108 megapixels', { width: 12_000, height: 9000 }, 2667],
])('%s is drawn in sizes that no iPhone leaves black', async (_, picture, widest) => {
  for (const [width, height] of await sizesFor(picture, { widest })) expect(width * height).toBeLessThan(LIMIT);
});

test('a photo never becomes smaller than half at once, or Firefox would leave out some of its points', async () => {
  const widths = (await sizesFor(PHOTO, { resize: { width: 640, height: 640 } })).map(([width]) => width);
  expect(widths.every((width, step) => width * 2 >= (widths[step - 1] ?? PHOTO.width))).toBe(true);
});

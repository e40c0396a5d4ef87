import { imageTools } from '#/platform/imageTools';
import { cropAndResizeImage } from './cropAndResizeImage';

type Area = { originX: number; originY: number; width: number; height: number };

/** Keeps no pixels, only which part of the original they would show and at what size. */
class MockPicture {
  area: Area;
  constructor(address: string) {
    const [width = 0, height = 0] = address.split('x').map(Number);
    this.area = { originX: 0, originY: 0, width, height };
  }
  size?: { width: number; height: number };
  crop({ originX, originY, width, height }: Area) {
    const fits = originX + width <= this.area.width && originY + height <= this.area.height;
    if (!fits) throw new Error('Outside the picture');
    this.area = { originX: this.area.originX + originX, originY: this.area.originY + originY, width, height };
  }
  resize(size: { width: number; height: number }) {
    this.size = size;
  }
  async renderAsync() {
    const { width, height } = this.size ?? this.area;
    return { width, height, saveAsync: async () => ({ uri: JSON.stringify(this), width, height }) };
  }
}
jest.mock('#/platform/imageTools/edit', () => jest.requireActual('#/platform/imageTools/edit.native'));
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: (address: string) => new MockPicture(address) },
  SaveFormat: {},
}));

test.each([
  ['larger than the part', 4000, 3000, 1000],
  ['smaller', 800, 600, 750],
  ['narrow', 100, 400, 100],
])('the middle of a picture that is %s fills the display size', async (_, width, height, shownWidth) => {
  jest.spyOn(imageTools, 'toBase64').mockImplementation(async (address) => address);
  const { base64, ...result } = await cropAndResizeImage({ uri: `${width}x${height}`, width, height });
  const { area, size } = JSON.parse(base64) as MockPicture;

  expect(result).toEqual({ uri: base64, width: 256, height: 205 });
  expect(size).toEqual({ width: 256, height: 205 });
  expect(area.width).toBeCloseTo(shownWidth, -1);
  expect(area.width / area.height).toBeCloseTo(256 / 205, 1);
  expect(Math.abs(2 * area.originX + area.width - width)).toBeLessThanOrEqual(2);
  expect(Math.abs(2 * area.originY + area.height - height)).toBeLessThanOrEqual(2);
});

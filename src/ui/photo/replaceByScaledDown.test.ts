import { replaceByScaledDown } from './replaceByScaledDown';

type Size = { width: number; height: number };

/** Knows a picture's size by its address. */
class MockPicture {
  size: Size;
  constructor(address: string) {
    const [width, height] = address.split('x').map(Number);
    if (!height) throw new Error('No picture');
    this.size = { width: width!, height };
  }
  resize({ width }: Size) {
    this.size = { width, height: (width * this.size.height) / this.size.width };
  }
  async renderAsync() {
    return { ...this.size, saveAsync: async () => ({ uri: 'small', ...this.size }) };
  }
}
jest.mock('#/platform/imageTools/edit', () => jest.requireActual('#/platform/imageTools/edit.native'));
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: (address: string) => new MockPicture(address) },
  SaveFormat: {},
}));

test.each([
  ['a wide picture is made smaller', '3000x4000', { uri: 'small', width: 2000, height: 2667 }],
  ['a narrow picture stays', '1500x4000', { uri: '1500x4000' }],
  ['a picture that can’t be opened stays', '3000', { uri: '3000', width: 3000 }],
])('%s', async (_, uri, expected) => {
  const { width, height, ...rest } = await replaceByScaledDown({ uri, width: parseInt(uri), height: 4000 }, 2000);
  expect({ width, height: Math.round(height), ...rest }).toMatchObject(expected);
});

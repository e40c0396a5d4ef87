import * as packagePhoto from './packagePhoto';
import * as stationPhoto from './stationPhoto';

jest.mock('#/platform/windowSize', () => ({ windowSize: { width: 414, height: 896 } }));

const cropOf = (
  { getOffset, getCropSize }: typeof packagePhoto | typeof stationPhoto,
  width: number,
  height: number,
) => {
  const size = getCropSize(width, height);
  const { x, y } = getOffset(width, height);
  return [x, y, Math.round(size.width), Math.round(size.height)];
};

test('a photo of a package is cropped to another size than one of a station', () => {
  expect(cropOf(packagePhoto, 4000, 3000)).toEqual([1550, 1050, 900, 900]);
  expect(cropOf(stationPhoto, 4000, 3000)).toEqual([1500, 1100, 1000, 800]);
});

test.each([packagePhoto, stationPhoto])('a picture smaller than its crop stays whole', (photo) => {
  expect(cropOf(photo, 800, 600)).toEqual([0, 0, 800, 600]);
});

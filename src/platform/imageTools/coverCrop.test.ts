import { coverCrop } from './coverCrop';

test.each([
  [
    { width: 1000, height: 800 },
    { width: 256, height: 205 },
    { x: 0, y: 0, width: 999, height: 800 },
  ],
  [
    { width: 4000, height: 3000 },
    { width: 640, height: 640 },
    { x: 500, y: 0, width: 3000, height: 3000 },
  ],
  [
    { width: 300, height: 900 },
    { width: 600, height: 600 },
    { x: 0, y: 300, width: 300, height: 300 },
  ],
])('of %p the middle that fits %p', (picture, target, crop) => {
  expect(coverCrop(picture, target)).toEqual(crop);
});

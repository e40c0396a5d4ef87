import { parallaxAt } from './parallax';

test.each([
  [-300, -150, 2, 0],
  [0, 0, 1, 0],
  [100, 75, 1, 0],
  [150, 112.5, 1, 0.5],
  [200, 150, 1, 1],
  [600, 450, 1, 1],
])(
  'scrolled by %d the picture is shifted by %d and scaled by %d, under a header of %d',
  (offset, shift, scale, opacity) => expect(parallaxAt(offset)).toEqual({ shift, scale, opacity }),
);

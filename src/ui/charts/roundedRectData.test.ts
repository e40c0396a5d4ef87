import { roundedRectData } from './roundedRectData';

test('a bar has round corners at its top only', () => {
  expect(roundedRectData(10, 20, 8, 8, 0, 0)).toBe(
    'M 0 8 A 8 8 0 0 1 8 0 L 2 0 A 8 8 0 0 1 10 8 L 10 20 A 0 0 0 0 1 10 20 L 0 20 A 0 0 0 0 1 0 20 Z',
  );
});

import { initialRow } from './roadSegments';

test('the road opens with the user’s own level in view, however high it is', () => {
  const pictureAbove = 1.6;
  const rowsOfSmallPhone = 5.5;
  for (let level = 0; level <= 200; level++) {
    const place = pictureAbove + level - initialRow(level);
    expect(place).toBeGreaterThan(1);
    expect(place + 1).toBeLessThan(rowsOfSmallPhone);
  }
});

import { dayCells } from './streakFacts';

test.each([
  [0, 3, '1> 2 3*'],
  [3, 3, '1x 2x 3x* 4>'],
  [4, 3, '4x 5> 6*'],
  [102, 3, '0x 1x 2x* 103>'],
  [5, 0, ''],
  [5, 100_000, ''],
])('%i days with a treasure every %i', (count, interval, row) => {
  const cells = dayCells(count, interval, 'IN_PROGRESS').map(
    (cell) => `${cell.shown}${cell.isDone ? 'x' : ''}${cell.isCurrent ? '>' : ''}${cell.isTreasure ? '*' : ''}`,
  );
  expect(cells.join(' ')).toBe(row);
});

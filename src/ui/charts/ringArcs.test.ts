import { ringArcs } from './ringArcs';

test.each([
  [
    [59, 40, 1],
    ['59%', '40%', '1%'],
  ],
  [
    [43, 33, 18, 2, 2, 1, 1],
    ['43%', '33%', '18%', '2%', '', '1%', ''],
  ],
])('the labels of %j don’t cover each other', (values, labels) => {
  const slices = values.map((value) => ({ key: String(value), value, color: 'green', label: `${value}%` }));
  expect(ringArcs(slices).map(({ label }) => label)).toEqual(labels);
});

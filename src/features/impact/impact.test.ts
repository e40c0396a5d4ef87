import type { CommunityImpact } from '#/api/records/impact';
import { withoutNulls } from '#/api/rest/withoutNulls';
import { fillMonths, materialColors, pieSlices } from './chartData';
import { impactMonth } from './impactMonth';
import { toCurrentImpact } from './toCurrentImpact';

afterEach(() => jest.useRealTimers());

test.each([
  ['2026-03-01', '202602', true],
  ['2026-01-01', '202512', true],
  ['2026-03-02', '202603', false],
])('on %s the month shown is %s', (today, date, isPrevious) => {
  jest.useFakeTimers({ now: new Date(`${today}T00:30`) });
  expect(impactMonth()).toMatchObject({ date, isPrevious });
});

const answer = (groups: CommunityImpact['statistics']): CommunityImpact => ({
  statistics: {
    recycled_packages_total: {},
    recycled_packages_month: {},
    recycled_material_weight: {},
    recycled_packages_name_month: {},
    recycled_packages_brand_month: {},
    packages_in_system: {},
    ...groups,
  },
});

test.each([
  [1, [], null],
  [3, [2, 3], 3],
  [7, [3, 4, 5, 6, 7], 3],
])('of %d months the bars are %j', (length, values, thisMonth) => {
  jest.useFakeTimers({ now: new Date(2026, 2, 15) });
  const global = Array.from({ length }, (_, index) => ({ date: `2026-0${index + 1}`, value: index + 1 }));
  const current = toCurrentImpact(answer({ recycled_packages_month: { global } }));
  expect(current?.recycledPackages?.map(({ value }) => value)).toEqual(values);
  expect(current?.recycledPackagesThisMonth).toBe(thisMonth);
});

test('Sweden stands in for the world, no number is 0, and an answer without a group is of no use', () => {
  const SE = [{ date: '2026-03', total: 2, user_packages_acc: undefined }];
  const [month] = toCurrentImpact(answer({ packages_in_system: { SE } }))?.packagesInOurSystem ?? [];
  expect(month).toEqual({ date: '2026-03', total: 2, user_packages_acc: 0 });
  expect(toCurrentImpact(answer({ packages_in_system: undefined }))).toBeUndefined();
});

test('a weight that the service sends as null stays null, for its dash, and one that it leaves out is missing', () => {
  const global = [{ value: null, valueAvg: 5 }, { value: 5 }];
  const impact = withoutNulls(answer({ recycled_material_weight: { global } })) as CommunityImpact;
  expect(toCurrentImpact(impact)?.recycledMaterial).toEqual(global);
});

const [green, blue, red] = materialColors;

test.each([
  [
    [600, 395, 5],
    ['59%', '40%', '1%'],
    [green, blue, 'orange'],
  ],
  [
    [50, 49, 1],
    ['50%', '49%', '1%'],
    [green, blue, red],
  ],
  [[0, 0, 7], ['100%'], [red]],
  [[0], [], []],
])('the ring of %j reads %j', (values, labels, colors) => {
  const { slices } = pieSlices(values.map((value) => ({ value })));
  expect(slices.map(({ label }) => label)).toEqual(labels);
  expect(slices.map(({ color }) => color)).toEqual(colors);
});

test('a single month gets four empty ones before it', () => {
  const months = fillMonths([{ date: '2026-03', total: 9, user_packages_acc: 1 }]);
  expect(months.map(({ date }) => date)).toEqual(['2025-11', '2025-12', '2026-01', '2026-02', '2026-03']);
});

import { renderHook } from '@testing-library/react-native';
import type { Brand, BrandPackageType } from '#/api/records/brand';
import type { Voucher } from '#/api/records/voucher';
import { dayjs } from '#/core/dates/dayjs';
import type { ChallengeOrLottery } from '#/features/challenges/combinedSelectors';
import { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { brandFilter } from './brandFilter';
import { getPriceText } from './getPriceText';
import { getBrands } from './partnerRows';
import { withRewards, type Category } from './rewardFilters';
import { useBrandImpressions } from './useBrandImpressions';

type Types = Omit<BrandPackageType, 'id'>[];

const day = (offset: number) => dayjs().add(offset, 'day').toDate();
const brand = (id: string, packageTypes: Types = []) => ({ id, packageTypes }) as Brand;
const coupon = (brand_id: string, start: number, end: number) =>
  ({ brand_id, redeemStartDate: day(start), redeemEndDate: day(end) }) as Voucher;
const challenge = (brandId: string, isActive: boolean) =>
  ({ brandId, isActive, startDate: day(-1).toISOString(), endDate: day(1).toISOString() }) as ChallengeOrLottery;

const partners = brandFilter(
  [
    brand('a', [{ price: 0 }, { price: 12, charity_reward: 1 }]),
    brand('b', [{ price: 5, charity_reward: 1 }, { points: 3 }]),
    brand('c', [{ price: 0 }]),
    brand('d'),
  ],
  [coupon('c', -3, 0), coupon('a', 1, 5), coupon('b', -5, -1)],
  [challenge('a', false), challenge('d', true)],
  [coupon('b', 0, 0)],
);

test.each<[Category[], string]>([
  [[], 'abcd'],
  [['cash'], 'a'],
  [['coupons'], 'c'],
  [['charity'], 'b'],
  [['challenges'], 'd'],
  [['coupons', 'cashback'], 'bc'],
])('the filter %j lets the brands %s pass', (selection, ids) => {
  expect(withRewards(partners, selection).map(({ id }) => id)).toEqual([...ids]);
});

const rowsOf = (names: string) =>
  getBrands([...names]).map((row) => row.map((cell) => (typeof cell === 'string' ? cell : '-')).join(''));

test.each([
  ['a', ['a---', '----']],
  ['abcd', ['abcd', '----']],
  ['abcdefg', ['abcd', 'efg-']],
])('the brands %s stand in two full rows', (names, rows) => {
  expect(rowsOf(names)).toEqual(rows);
});

test('of eight or more brands the second row takes any four different ones from the fifth on', () => {
  const seconds = Array.from({ length: 100 }, () => rowsOf('abcdefghi')[1]!);
  expect(seconds.filter((row) => new Set(row).size !== 4)).toEqual([]);
  expect(new Set(seconds.join(''))).toEqual(new Set('efghi'));
});

test.each<[Types, string | undefined]>([
  [[], undefined],
  [[{ price: 0, points: 0 }], undefined],
  [[{ price: 5 }], '10 SEK per recycled package.'],
  [[{ points: 3 }], '3 Coins per recycled package.'],
  [[{ price: 5 }, { price: 5 }], 'Up to 10 SEK per recycled package.'],
  [[{ price: 5 }, { points: 3 }], 'Up to 10 SEK and/or up to 3 Coins per recycled package.'],
])('the package types %j read: %s', (types, line) => {
  expect(getPriceText(brand('a', types).packageTypes, { text: formatMessage, rate: 2, currency: 'SEK' })).toBe(line);
});

test('a brand is reported when it first comes into view, by each item that appears in that moment', () => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
  const { result } = renderHook(() => useBrandImpressions(60, (brandId: string) => ({ origin: 'list', brandId })));
  const change = (isViewable: boolean, ...items: string[]) =>
    result.current.onViewableItemsChanged({ changed: items.map((item) => ({ item, isViewable })) });

  change(true, 'a', 'a', '');
  change(false, 'a', 'c');
  change(true, 'a', 'b');
  expect(sendEvent.mock.calls.map(([, payload]) => payload)).toEqual(
    ['a', 'a', 'b'].map((brandId) => ({ origin: 'list', brandId })),
  );
});

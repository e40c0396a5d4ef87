import type { Brand, BrandPackageType } from '#/api/records/brand';
import { categorizeBrands } from './categorizeBrands';

const brand = (id: string, ...types: Omit<BrandPackageType, 'id'>[]): Brand => ({
  id,
  name: id,
  accessAndCampaign: [],
  packageInstructions: {},
  packageTypes: types.map((type) => ({ id, ...type })),
});

test('brands are grouped by the most that a package earns, the smallest first', () => {
  const { coins, cash } = categorizeBrands([
    brand('both', { points: 3, price: 2, currency: 'SEK' }, { points: 10, price: 1 }),
    brand('five', { points: 5, price: 0 }),
    brand('priceless', { points: 10, price: 4 }, { points: 1 }),
    brand('norwegian', { points: 0, price: 2, currency: 'NOK' }),
    brand('cheap', { price: 0.5, currency: 'SEK' }),
    brand('empty'),
  ]);
  expect([...coins, ...cash].map(({ key, items }) => [key, ...items.map(({ id }) => id)])).toEqual([
    ['points_5', 'five'],
    ['points_10', 'both', 'priceless'],
    ['cash_0.5SEK', 'cheap'],
    ['cash_2SEK', 'both'],
    ['cash_2NOK', 'norwegian'],
  ]);
});

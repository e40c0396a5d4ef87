import type { Brand, BrandPackageType } from '#/api/records/brand';
import { CURRENCY_TYPES } from '#/core/constants';

const { COINS, CASH } = CURRENCY_TYPES;

/** The brands whose packages earn the same at best. */
export type DepositValueGroup = {
  key: string;
  value: number;
  currencyType: typeof COINS | typeof CASH;
  items: Brand[];
};

/** A value that one of the types lacks is NaN, which keeps the brand out of the groups of that kind. */
export function getMaxPrice(packageTypes: BrandPackageType[]) {
  const most = (unit: 'price' | 'points') => Math.max(0, ...packageTypes.map((type) => Number(type[unit])));
  return { cash: most('price'), points: most('points') };
}

/** Coins before cash, and of each the smallest first. */
export const sortCategorizedBrands = (one: DepositValueGroup, other: DepositValueGroup) =>
  Number(one.currencyType === CASH) - Number(other.currencyType === CASH) || one.value - other.value;

export function categorizeBrands(brands: Brand[]) {
  const groups = new Map<string, DepositValueGroup>();
  function join(brand: Brand, group: Omit<DepositValueGroup, 'items'>) {
    if (!groups.has(group.key)) groups.set(group.key, { ...group, items: [] });
    groups.get(group.key)?.items.push(brand);
  }

  for (const brand of brands) {
    const { cash, points } = getMaxPrice(brand.packageTypes);
    const currency = brand.packageTypes[0]?.currency;
    if (cash > 0) join(brand, { key: `cash_${cash}${currency}`, value: cash, currencyType: CASH });
    if (points > 0) join(brand, { key: `points_${points}`, value: points, currencyType: COINS });
  }

  const sorted = [...groups.values()].sort(sortCategorizedBrands);
  const ofKind = (kind: string) => sorted.filter(({ currencyType }) => currencyType === kind);
  return { coins: ofKind(COINS), cash: ofKind(CASH) };
}

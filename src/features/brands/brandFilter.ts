import type { Brand, BrandPackageType } from '#/api/records/brand';
import type { Voucher } from '#/api/records/voucher';
import type { ChallengeOrLottery } from '#/features/challenges/combinedSelectors';
import { filterBasedOnTime, isOnToday } from '#/features/coupons/availability';

/** A brand with what it offers today. */
export type PartnerBrand = Brand & {
  brandVouchers: Voucher[];
  challenge: ChallengeOrLottery[];
  cashbackBrands: Voucher[];
  isVoucherAvailable: boolean;
  isChallangeAvailable: boolean;
  isCashbackAvailable: boolean;
  isExtraMoneyAvailable: boolean;
  isDonationAvailable?: unknown;
};

/** Not a number when a package type has no price. */
export const getMaxPrice = (packageTypes: Pick<BrandPackageType, 'price'>[]) =>
  Math.max(0, ...packageTypes.map(({ price }) => price ?? NaN));

function byBrand<Item>(items: Item[], brandOf: (item: Item) => string | undefined) {
  const groups = new Map<string | undefined, Item[]>();
  for (const item of items) groups.set(brandOf(item), [...(groups.get(brandOf(item)) ?? []), item]);
  return (brandId: string) => groups.get(brandId) ?? [];
}

/** Marks each brand with its offers. The cashback coupons come sifted already. */
export function brandFilter(
  brands: Brand[] = [],
  vouchers: Voucher[] = [],
  challenges: ChallengeOrLottery[] = [],
  cashbacks: Voucher[] = [],
): PartnerBrand[] {
  const running = challenges.filter(({ isActive, startDate, endDate }) => isActive && isOnToday(startDate, endDate));
  const vouchersOf = byBrand(filterBasedOnTime(vouchers), ({ brand_id }) => brand_id);
  const challengesOf = byBrand(running, (item) => ('brandId' in item ? item.brandId : undefined));
  const cashbacksOf = byBrand(cashbacks, ({ brand_id }) => brand_id);

  return brands.map((brand) => {
    const brandVouchers = vouchersOf(brand.id);
    const challenge = challengesOf(brand.id);
    const cashbackBrands = cashbacksOf(brand.id);
    return {
      ...brand,
      brandVouchers,
      challenge,
      cashbackBrands,
      isVoucherAvailable: brandVouchers.length > 0,
      isChallangeAvailable: challenge.length > 0,
      isCashbackAvailable: cashbackBrands.length > 0,
      isExtraMoneyAvailable: getMaxPrice(brand.packageTypes) > 0,
      isDonationAvailable: brand.packageTypes[0]?.charity_reward,
    };
  });
}

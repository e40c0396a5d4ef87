import messages, { type TextDescriptor } from '#/i18n/messages';
import type { IconName } from '#/ui/picture/Icon';
import { colors } from '#/ui/theme/theme';
import type { PartnerBrand } from './brandFilter';

export const CATEGORY_TYPES = {
  CASH: 'cash',
  COUPONS: 'coupons',
  CHARITY: 'charity',
  CHALLENGES: 'challenges',
  CASH_BACK: 'cashback',
} as const;

export type Category = (typeof CATEGORY_TYPES)[keyof typeof CATEGORY_TYPES];
export type FilterOption = { label: TextDescriptor; value: Category; icon: IconName; color: string };

const { CASH, COUPONS, CHARITY, CHALLENGES, CASH_BACK } = CATEGORY_TYPES;
const { filter } = messages.app.brands;

export const filterData: FilterOption[] = [
  { label: filter.extraMoney, value: CASH, icon: 'money', color: colors.BACKGROUND_CONFIRM_LIGHT },
  { label: filter.coupons, value: COUPONS, icon: 'coupon', color: colors.BACKGROUND_PURPLE },
  { label: filter.charityRewards, value: CHARITY, icon: 'heart', color: colors.BRAND_PINK },
  { label: filter.challenges, value: CHALLENGES, icon: 'challenge', color: colors.BRAND_BEIGE },
  { label: filter.cashback, value: CASH_BACK, icon: 'receipt', color: colors.BACKGROUND_HIGHTLIGH_LIGHT },
];

const FLAGS: Record<Category, keyof PartnerBrand> = {
  [CASH]: 'isExtraMoneyAvailable',
  [COUPONS]: 'isVoucherAvailable',
  [CHARITY]: 'isDonationAvailable',
  [CHALLENGES]: 'isChallangeAvailable',
  [CASH_BACK]: 'isCashbackAvailable',
};

/** The brands that offer any of the kinds; all of them when none is chosen. */
export const withRewards = (brands: PartnerBrand[], selection: Category[]) =>
  selection.length ? brands.filter((brand) => selection.some((kind) => brand[FLAGS[kind]])) : brands;

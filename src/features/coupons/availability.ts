import type { Brand } from '#/api/records/brand';
import type { NextPossibleRedeem, NextPossibleRedeems } from '#/api/records/nextPossibleRedeem';
import type { Voucher } from '#/api/records/voucher';
import { dayjs, type DateInput } from '#/core/dates/dayjs';
import { serviceTime } from '#/core/time/serviceClock';

type BrandLogo = { brandName?: string; brandImage: { uri: string; cache: 'immutable' } | null };

/** Whether the user can take a coupon now. Cashback coupons come without the brand. */
export type CustomVoucherData = Partial<BrandLogo> &
  Pick<NextPossibleRedeem, 'date' | 'fewLeft' | 'expiresSoon'> & {
    couponNextPossibleRedeemData?: NextPossibleRedeem;
    showSoldOut?: boolean;
    /** The user can never take it again. */
    showExpired: boolean;
    isCouponRedeemed: boolean;
    showAvailableAgain: boolean;
    isDisabled: boolean;
  };

export type ListedVoucher = Voucher & { nextPossibleRedeems: NextPossibleRedeem; customVoucherData: CustomVoucherData };

/** The first and the last day count whole, where the user is. */
export const isOnToday = (start: DateInput, end: DateInput, today = serviceTime()) =>
  dayjs(start).startOf('day').valueOf() <= today && today <= dayjs(end).endOf('day').valueOf();

/** The coupons that are on now. */
export const filterBasedOnTime = <Item extends Pick<Voucher, 'redeemStartDate' | 'redeemEndDate'>>(
  list: Item[],
  today?: number,
) => list.filter(({ redeemStartDate, redeemEndDate }) => isOnToday(redeemStartDate, redeemEndDate, today));

/** Takes the date of the next possible redeem. Every day but today counts as redeemed, also one that has passed. */
export const getIsCouponRedeemed = (date?: string | null, today = serviceTime()): boolean =>
  date === null || (date !== undefined && !dayjs(date).isSame(today, 'day'));

export function getImageBrandLogo({ brand_id }: Pick<Voucher, 'brand_id'>, brands: Brand[]): BrandLogo {
  const brand = brands.find(({ id }) => id === brand_id);
  const uri = brand?.image?.source;
  return { brandName: brand?.name, brandImage: uri ? { uri, cache: 'immutable' } : null };
}

export function availabilityOf(entry?: NextPossibleRedeem, today?: number): CustomVoucherData {
  const { date, soldOut, fewLeft, expiresSoon } = entry ?? {};
  const showExpired = date === null;
  const isCouponRedeemed = getIsCouponRedeemed(date, today);
  const showAvailableAgain = !soldOut && isCouponRedeemed && !showExpired;
  return {
    couponNextPossibleRedeemData: entry,
    date,
    showSoldOut: soldOut,
    showExpired,
    isCouponRedeemed,
    showAvailableAgain,
    isDisabled: soldOut || showAvailableAgain || showExpired,
    fewLeft,
    expiresSoon,
  };
}

function weightOf({ customVoucherData: { showAvailableAgain, isDisabled } }: ListedVoucher) {
  if (showAvailableAgain) return 3;
  return isDisabled ? 1 : 4;
}

/** The coupons that are on, each with its availability: first those to take now, then those that return, then the rest. */
export const listVouchers = (vouchers: Voucher[], entries: NextPossibleRedeems, brands?: Brand[]): ListedVoucher[] =>
  filterBasedOnTime(vouchers)
    .map((voucher) => ({
      ...voucher,
      nextPossibleRedeems: entries[voucher.id] ?? {},
      customVoucherData: { ...availabilityOf(entries[voucher.id]), ...(brands && getImageBrandLogo(voucher, brands)) },
    }))
    .sort((a, b) => weightOf(b) - weightOf(a));

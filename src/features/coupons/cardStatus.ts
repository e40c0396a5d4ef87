import type { Voucher } from '#/api/records/voucher';
import { selectIsShowPoints } from '#/core/appInfo/accessLevels';
import { dayjs, type DateInput } from '#/core/dates/dayjs';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import type { ListedVoucher } from './availability';

/** What a card tells of its offer. */
export type CardStatus = {
  price?: Voucher['price'];
  soldOut?: boolean;
  /** It will be there again. */
  available?: boolean;
  availableAgainDate?: DateInput;
  /** Dims the picture; the card still takes presses. */
  disabled?: boolean;
  fewLeft?: boolean;
  expiresSoon?: boolean;
  isRedeemed?: boolean;
};

/** The Coins that an offer costs, for as long as it can be had. */
export const shownPrice = ({ price, soldOut, available, availableAgainDate, isRedeemed }: CardStatus) =>
  soldOut || (available && availableAgainDate) || isRedeemed ? undefined : price?.points || undefined;

/** The texts of a card's tags; those of the tags that it doesn't show are absent. */
export function useStatusTexts({ isRedeemed, soldOut, fewLeft, expiresSoon, availableAgainDate }: CardStatus) {
  const text = useText();
  const { status } = messages.app.coupon;
  return {
    redeemed: isRedeemed ? text(status.redeemed) : undefined,
    soldOut: soldOut ? text(status.soldout) : undefined,
    fewLeft: fewLeft ? text(status.fewleft) : undefined,
    expiresSoon: expiresSoon ? text(status.expiressoon) : undefined,
    availableAgain: availableAgainDate
      ? text(status.availableAgain, { date: dayjs(availableAgainDate).format('YYYY-MM-DD') })
      : undefined,
  };
}

/** The card in words, its title first. */
export function useCardLabel(title: string | undefined, status: CardStatus) {
  const text = useText();
  const { curencies } = messages.app.commons;
  const points = useSelect(selectIsShowPoints) && shownPrice(status);
  const price = points && `${points} ${text(singleOrPlural(points, curencies.point, curencies.points))}`;
  return [title, price, ...Object.values(useStatusTexts(status))].filter(Boolean).join(', ');
}

/** One that the user can never take again reads "Sold out". */
export function couponStatus({
  price,
  customVoucherData,
}: Pick<ListedVoucher, 'price' | 'customVoucherData'>): CardStatus {
  const { showSoldOut, showExpired, showAvailableAgain, date, isDisabled, fewLeft, expiresSoon } = customVoucherData;
  return {
    price,
    soldOut: showSoldOut || showExpired,
    available: showAvailableAgain,
    availableAgainDate: showAvailableAgain ? date : null,
    disabled: isDisabled,
    fewLeft,
    expiresSoon,
    isRedeemed: showAvailableAgain,
  };
}

/** One that the user can never take again reads both "Redeemed" and "Sold out". */
export function cashbackStatus(voucher: Pick<ListedVoucher, 'price' | 'customVoucherData'>): CardStatus {
  const { isCouponRedeemed, showSoldOut } = voucher.customVoucherData;
  return { ...couponStatus(voucher), isRedeemed: isCouponRedeemed && !showSoldOut };
}

/** One that the user can never take again reads "Redeemed", and stays open. */
export function moneyVoucherStatus(voucher: ListedVoucher, canRedeem: boolean): CardStatus {
  const { showSoldOut: soldOut, showAvailableAgain, fewLeft, expiresSoon } = voucher.customVoucherData;
  return {
    ...cashbackStatus(voucher),
    soldOut,
    disabled: !canRedeem || soldOut || showAvailableAgain,
    fewLeft: fewLeft && !soldOut,
    expiresSoon: expiresSoon && !soldOut,
  };
}

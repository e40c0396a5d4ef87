import { dayjs } from '#/core/dates/dayjs';
import type { Answer, RequestData } from '../rest/Api';
import { fromListAnswer, type ItemAnswer, type ListAnswer, type RecordOf, type ServerDocument } from './normalizer';
import { clockOffset, dateWithOffset, type ServerTime } from './serverTime';

type CouponFields = {
  interleavedCode?: string;
  couponCode?: string;
  name?: string;
  value?: string;
  htmlLink?: string;
  imageUrl?: string;
  internalValue?: string;
};

/** Each kind of provider writes the period in its own way. */
type CouponDocument = CouponFields & {
  code_identifier?: string;
  validFrom?: ServerTime;
  valid_from?: ServerTime;
  validTo?: ServerTime;
  valid_to?: ServerTime;
};

type RedeemDocument = ServerDocument<{
  used?: boolean;
  share?: boolean;
  voucher_type_id: string;
  redeem_date: string;
  coupon?: (CouponDocument & { data?: CouponDocument | null }) | null;
}>;

/** Such an end stands for its day, by the service's clock. */
export const isEndOfDay = (end: Date) => dayjs(end).isSame(dayjs(end).endOf('day'), 'second');

/**
 * A day without a time is meant whole. No day's end is moved to this device's clock: the time that the answer has taken
 * would carry it into the next day.
 */
function toEnd(time: ServerTime, offset: number) {
  const isDay = /^\d{4}-\d\d-\d\d$/.test(String(time));
  const end = (isDay ? dayjs(time).endOf('day') : dayjs(time)).toDate();
  return isEndOfDay(end) ? end : dateWithOffset(time, offset);
}

function toRedeem({ _id, data, meta: { timestamp } }: RedeemDocument, offset: number, couponMethod?: string) {
  const coupon: CouponDocument = data.coupon?.data ?? data.coupon ?? {};
  const from = coupon.validFrom || coupon.valid_from;
  const to = coupon.validTo || coupon.valid_to;
  return {
    id: _id,
    /** The coupon's id in the catalogue. */
    voucherId: data.voucher_type_id,
    /** The user marked it as used. */
    used: data.used,
    share: data.share,
    interleavedCode: coupon.interleavedCode,
    couponCode: coupon.couponCode,
    codeIdentifier: coupon.code_identifier,
    name: coupon.name,
    value: coupon.value,
    htmlLink: coupon.htmlLink,
    imageUrl: coupon.imageUrl,
    internalValue: coupon.internalValue,
    /** As asked for; "money" for a money voucher. Lists leave it out. */
    couponMethod,
    redeemDate: dateWithOffset(data.redeem_date, offset),
    validFrom: from ? dateWithOffset(from, offset) : null,
    validTo: to ? toEnd(to, offset) : null,
    createdAt: dateWithOffset(timestamp.createdAt, offset),
    updatedAt: dateWithOffset(timestamp.updatedAt, offset),
  };
}

/** A coupon that the user took. All dates are on this device's clock. */
export type Redeem = RecordOf<typeof toRedeem>;

/** The request's data is the voucher that is being redeemed. */
export const normalizeRedeem = (
  { success, result, serverDateTime }: ItemAnswer<RedeemDocument>,
  _country: string,
  voucher: RequestData,
): Answer<Redeem> => ({
  success,
  serverDateTime,
  result: toRedeem(result, clockOffset(serverDateTime), voucher.couponMethod as string | undefined),
});

export const normalizeRedeems = fromListAnswer(
  ({ success, meta, results, serverDateTime }: ListAnswer<RedeemDocument>): Answer<Redeem[]> => {
    const offset = clockOffset(serverDateTime);
    return { success, meta, result: results.map((document) => toRedeem(document, offset)) };
  },
);

import { inDays } from '../days';
import { veteranUser } from './users';

export type Review = {
  /** "PENDING_CUSTOMER" is for a photo that is to be taken again. */
  status: 'PENDING' | 'APPROVED' | 'REJECTED' | 'PENDING_CUSTOMER';
  rejections?: { message?: string; reasons: string[] };
};

/** One piece of a cashback coupon on a receipt. */
export type Claim = { id: string; redeemId: string; couponId: string; title: string; cash: number; review: Review };

/** A shop's receipt that a user has handed in. */
export type Receipt = {
  id: string;
  owner: number;
  date: string;
  /** The last one counts. */
  photos: { source: string; review: Review }[];
  claims: Claim[];
  comment?: string;
};

/** No better photo of the same receipt would mend these. */
const RECEIPT_FAULTS = ['receipt_not_valid', 'receipt_no_valid_products'];

// The app shows reasons only beside a message.
export const refusedPhoto = (reason: string): Review =>
  RECEIPT_FAULTS.includes(reason)
    ? { status: 'REJECTED', rejections: { reasons: [reason], message: 'Remove it, and send us another receipt.' } }
    : {
        status: 'PENDING_CUSTOMER',
        rejections: { reasons: [reason], message: 'Please send a new photo of the whole receipt.' },
      };

export const refusedCoupon: Review = {
  status: 'REJECTED',
  rejections: { reasons: ['receipt_coupon_rejected'], message: 'Remove this coupon, and you get its Coins back.' },
};

const approved: Review = { status: 'APPROVED' };

const handedIn = (id: string, days: number, photo: Review, claim: Omit<Claim, 'id' | 'redeemId'>): Receipt => ({
  id,
  owner: veteranUser.id,
  date: inDays(-days),
  photos: [{ source: '/pictures/receipt.png', review: { ...photo } }],
  claims: [{ ...claim, id: `${id}-claim`, redeemId: `${id}-redeem` }],
});

/** Oldest first. The first one's coupon has left the catalogue since. */
export const receipts: Receipt[] = [
  handedIn('receipt-tea', 9, approved, { couponId: 'cashback-tea', title: 'Loose tea', cash: 12.5, review: approved }),
  handedIn('receipt-tomatoes', 3, refusedPhoto('receipt_date_not_visible'), {
    couponId: 'cashback-tomatoes',
    title: 'Try crushed tomatoes for free',
    cash: 15,
    review: { status: 'PENDING' },
  }),
];

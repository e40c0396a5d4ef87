import { bookEntries, newEntry, removeEntries, type Books } from './ledger';
import { newId } from './newId';
import type { ReceiptVerdict } from './receiptChoices';
import { redeemCoupon, requireRedeemable, undoRedeem } from './redeeming';
import { refusedCoupon, refusedPhoto, type Claim, type Receipt, type Review } from './seed/receipts';
import type { User } from './seed/users';

/** "PENDING_CUSTOMER" waits for the user to mend it. */
export function statusOf({ photos, claims }: Receipt) {
  const statuses = [photos.at(-1)!, ...claims].map(({ review }) => review.status);
  if (statuses.includes('REJECTED') || statuses.includes('PENDING_CUSTOMER')) return 'PENDING_CUSTOMER';
  return statuses.includes('PENDING') ? 'PENDING' : 'APPROVED';
}

export const isPaid = ({ review }: Claim) => review.status === 'APPROVED';

/** A claim's cash is pending during its review, the user's once it is approved, and gone when it is refused. */
function judge(books: Books, owner: number, claim: Claim, review: Review) {
  const { redeemId, cash, title } = claim;
  claim.review = review;
  removeEntries(books, owner, ({ type, redeem_id }) => type === 'receipts' && redeem_id === redeemId);
  if (review.status === 'REJECTED') return;
  const status = isPaid(claim) ? 'SUCCESS' : 'PENDING';
  bookEntries(books, newEntry(owner, 'receipts', { status, cash, redeem_id: redeemId, voucher: { title } }));
}

/** Takes coupons off a receipt. Their Coins go back to the user, and they go back into stock. */
export function withdrawClaims(books: Books, receipt: Receipt, claims: Claim[]): void {
  const { redeems, coupons } = books.state;
  receipt.claims = receipt.claims.filter((claim) => !claims.includes(claim));
  for (const { redeemId, couponId } of claims) {
    const redeem = redeems.find(({ id }) => id === redeemId);
    const coupon = coupons.find(({ id }) => id === couponId);
    if (redeem && coupon) undoRedeem(books, redeem, coupon);
  }
}

/** Takes the Coins for all of its coupons, or throws why one can't be had and takes none. */
export function handIn(books: Books, user: User, source: string, couponIds: string[], comment?: string): Receipt {
  const receipt: Receipt = {
    id: newId(),
    owner: user.id,
    date: new Date().toISOString(),
    photos: [{ source, review: { status: 'PENDING' } }],
    claims: [],
    comment,
  };
  try {
    for (const couponId of couponIds) {
      const coupon = requireRedeemable(books.state, user, couponId, true);
      const { title, cash = 0 } = coupon;
      const redeemId = redeemCoupon(books, user, coupon).id;
      receipt.claims.push({ id: newId(), redeemId, couponId, title, cash, review: { status: 'PENDING' } });
    }
  } catch (refusal) {
    withdrawClaims(books, receipt, receipt.claims);
    throw refusal;
  }
  for (const claim of receipt.claims) judge(books, user.id, claim, claim.review);
  books.state.receipts.push(receipt);
  return receipt;
}

/** A human has looked at a waiting receipt. */
export function reviewReceipt(books: Books, { id, photoFault, refusedClaim }: ReceiptVerdict): void {
  const receipt = books.state.receipts.find((one) => one.id === id);
  if (!receipt || statusOf(receipt) !== 'PENDING') return;

  receipt.photos.at(-1)!.review = photoFault ? refusedPhoto(photoFault) : { status: 'APPROVED' };
  if (photoFault) return;
  for (const claim of receipt.claims.filter((one) => !isPaid(one))) {
    const review: Review = claim.id === refusedClaim ? refusedCoupon : { status: 'APPROVED' };
    judge(books, receipt.owner, claim, review);
  }
}

export const receiptDocument = (receipt: Receipt) => ({
  _id: receipt.id,
  meta: { owner: String(receipt.owner), timestamp: { createdAt: receipt.date, updatedAt: receipt.date } },
  data: {
    status: { status: statusOf(receipt) },
    comment: receipt.comment,
    images: receipt.photos.map(({ source, review }) => ({
      image: { key: source.split('/').at(-1), source },
      status: review,
    })),
    vouchers: receipt.claims.map(({ id, redeemId, couponId, review }) => ({
      _id: id,
      voucher: { _id: redeemId, data: { voucher_type_id: couponId, redeem_date: receipt.date } },
      status: review,
    })),
  },
});

import { randomInt } from 'node:crypto';
import { DAY, daysAfter } from './days';
import { balanceOf, bookEntries, newEntry, removeEntries, type Books } from './ledger';
import { newId } from './newId';
import { Refusal } from './Refusal';
import type { Coupon, Redeem } from './seed/coupons';
import type { User } from './seed/users';
import type { SandboxState } from './state';

const FEW = 5;
const SOON = 3 * DAY;

/** A refusal with the words that the app shows. */
export const titledRefusal = (code: string, title: string, text: string) =>
  new Refusal(code, text, { extraInfo: { title, text } });

/** When the user gets the coupon again: `date` is absent for now, and null for never. */
export function availabilityOf({ redeems }: SandboxState, user: User, coupon: Coupon) {
  const { id, stock, userLimit = Infinity, everyDays, end } = coupon;
  const own = redeems.filter(({ owner, couponId }) => owner === user.id && couponId === id);
  const last = own.at(-1);
  const again = last && everyDays ? daysAfter(last.date, everyDays) : undefined;
  const pause = again && again.getTime() > Date.now() ? again.toISOString() : undefined;
  const date = own.length >= userLimit ? null : pause;
  return {
    id,
    date,
    redeemsLeft: date === undefined ? Math.min(stock, userLimit - own.length, everyDays ? 1 : Infinity) : 0,
    status: date === undefined && stock > 0 ? 'AVAILABLE' : 'UNAVAILABLE',
    sold_out: stock === 0,
    tags: { few_left: stock > 0 && stock <= FEW, expires_soon: Date.parse(end) - Date.now() < SOON },
  };
}

/** The coupon, if the user can have it now; else the reason is thrown. */
export function requireRedeemable(state: SandboxState, user: User, id: string, isOnReceipt = false): Coupon {
  const coupon = state.coupons.find((one) => one.id === id && (one.method === 'receipt') === isOnReceipt);
  const now = new Date();
  if (!coupon || now < daysAfter(coupon.start, 0) || now >= daysAfter(coupon.end, 1)) {
    throw titledRefusal('voucher_not_found', 'This offer has ended', 'There are more in the store.');
  }
  const { date, sold_out } = availabilityOf(state, user, coupon);
  if (sold_out) throw titledRefusal('voucher_sold_out', 'Sold out', 'Somebody has just taken the last one.');
  if (date === null) throw titledRefusal('voucher_user_limit', 'You have had this one', 'There are more in the store.');
  if (date) {
    const days = Math.ceil((Date.parse(date) - now.getTime()) / DAY);
    const text = `You can have it again ${days > 1 ? `in ${days} days` : 'tomorrow'}.`;
    throw titledRefusal('voucher_interval_limit', 'Not so soon', text);
  }
  if (coupon.method === 'money' && now.getTime() - Date.parse(user.created) < 7 * DAY) {
    throw titledRefusal('account_too_new', 'First week is a bit special', 'Money vouchers open after your first week.');
  }
  const missing = coupon.points - balanceOf(state, user).points;
  if (missing > 0) throw titledRefusal('not_enough_points', 'Too few Coins', `You need ${missing} more for this one.`);
  return coupon;
}

export const redeemEntry = ({ owner, id, date }: Redeem, { method, title, points, cash = 0 }: Coupon) =>
  newEntry(owner, method === 'money' ? 'money_vouchers' : 'vouchers', {
    date,
    points: 0 - points, // never a negative zero
    cash: method === 'receipt' ? 0 : cash, // cashback waits for its review
    redeem_id: id,
    voucher: { title },
  });

/** Takes the Coins and one of the stock, and hands out a code or the money. */
export function redeemCoupon(books: Books, user: User, coupon: Coupon, isShared = false): Redeem {
  const redeem = {
    id: newId(),
    owner: user.id,
    couponId: coupon.id,
    code: `952${randomInt(1e8, 1e9)}`,
    date: new Date().toISOString(),
    isUsed: coupon.method === 'money',
    isShared,
  };
  coupon.stock -= 1;
  books.state.redeems.push(redeem);
  bookEntries(books, redeemEntry(redeem, coupon));
  return redeem;
}

export function undoRedeem(books: Books, redeem: Redeem, coupon: Coupon): void {
  coupon.stock += 1;
  books.state.redeems = books.state.redeems.filter((one) => one !== redeem);
  removeEntries(books, redeem.owner, ({ redeem_id }) => redeem_id === redeem.id);
}

import type { NextPossibleRedeem } from '#/api/records/nextPossibleRedeem';
import type { Voucher } from '#/api/records/voucher';
import { dayjs } from '#/core/dates/dayjs';
import { listVouchers } from './availability';
import { cashbackStatus, couponStatus, moneyVoucherStatus, shownPrice, type CardStatus } from './cardStatus';

const now = new Date();
const voucher = { id: 'a', price: { points: 10 }, redeemStartDate: now, redeemEndDate: now } as Voucher;
const tomorrow = dayjs().add(1, 'day').toISOString();

const look = ({ price, available: _, ...status }: CardStatus) =>
  Object.entries({ price: shownPrice({ price, ...status }), ...status })
    .flatMap(([name, value]) => (value ? [name] : []))
    .sort()
    .join(' ');

const AGAIN = 'availableAgainDate disabled isRedeemed';

test.each<[NextPossibleRedeem, coupon: string, cashback: string, money: string]>([
  [{ date: now.toISOString() }, 'price', 'price', 'price'],
  [{ date: tomorrow }, AGAIN, AGAIN, AGAIN],
  [{ date: null }, 'disabled soldOut', 'disabled isRedeemed soldOut', 'isRedeemed'],
  [
    { date: tomorrow, soldOut: true, fewLeft: true },
    'disabled fewLeft soldOut',
    'disabled fewLeft soldOut',
    'disabled soldOut',
  ],
])('each list has its own look for %j', (entry, ...looks) => {
  const listed = listVouchers([voucher], { a: entry })[0]!;
  expect([couponStatus(listed), cashbackStatus(listed), moneyVoucherStatus(listed, true)].map(look)).toEqual(looks);
  expect(moneyVoucherStatus(listed, false).disabled).toBe(true);
});

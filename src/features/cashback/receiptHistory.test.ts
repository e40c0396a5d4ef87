import type { UserReceipt } from '#/api/records/userReceipt';
import { dayjs } from '#/core/dates/dayjs';
import { getStatusInfo } from './components/history/getStatusInfo';
import { dayTitle, receiptSections } from './receiptHistory';

const receipt = (_id: string, ...dates: Date[]): UserReceipt => ({
  _id,
  data: {
    status: { status: 'PENDING' },
    images: [],
    vouchers: dates.map((date) => ({
      _id: 'entry',
      voucher: { _id: 'redeem', data: { voucher_type_id: 'gone', redeem_date: date.toISOString() } },
      status: { status: 'PENDING' },
    })),
  },
});

test('each coupon is a row of its local day, and the day that came first is last', () => {
  const may = (day: number, hour: number) => new Date(2024, 4, day, hour, 30);
  const sections = receiptSections([receipt('a', may(3, 0), may(1, 12)), receipt('b', may(2, 9), may(3, 23))], []);
  expect(sections).toMatchObject([
    { key: '2024-05-02', data: [{ _id: 'b', redeemedVoucher: {} }] },
    { key: '2024-05-01', data: [{ _id: 'a' }] },
    { key: '2024-05-03', data: [{ _id: 'a' }, { _id: 'b' }] },
  ]);
});

test('a day is counted back for six days, and then named', () => {
  const ago = (days: number) => dayjs().subtract(days, 'day');
  const titles = [0, 1, 6, 7].map((days) => dayTitle(ago(days).format('YYYY-MM-DD')));
  expect(titles).toEqual(['today', 'yesterday', '6 days ago', ago(7).format('MMM DD, YYYY')]);
});

test.each([
  ['APPROVED', 'PENDING', 'APPROVED', 'Approved'],
  ['REJECTED', 'PENDING', 'REJECTED', 'Under review'],
  ['PENDING', 'PENDING_CUSTOMER', 'PENDING_CUSTOMER_REJECT_PHOTO', 'Receipt photo rejected'],
  ['PENDING', 'PENDING_CUSTOMER', 'PENDING_CUSTOMER_REJECT_COUPONS', 'Cashback coupon rejected'],
  ['REJECTED', 'REJECTED', 'REJECTED', 'Rejected'],
  ['ODD', 'APPROVED', 'ODD', ''],
])('a %s coupon on a %s receipt (%s) reads "%s"', (receiptVoucherStatus, receiptStatus, rejectionReason, text) => {
  expect(getStatusInfo({ receiptVoucherStatus, receiptStatus, rejectionReason }).statusText).toBe(text);
});

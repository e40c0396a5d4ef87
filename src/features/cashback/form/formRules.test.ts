import type { Voucher } from '#/api/records/voucher';
import type { ReceiptHistoryRow } from '../receiptHistory';
import { canSubmit, offersRemoval, offersSubmit, unitsOf, withoutUnit, withRecordsOf } from './formRules';
import { couponsIdsOf, receiptTotals } from '../receiptTotals';
import { getInitialCoupons, getRejectionsData } from './storedReceipt';
import type { ReceiptDraft } from './types';

const coupon = (id: string) => ({ id, active: true, price: { points: 20 }, cashback: { cash: 2.5 } }) as Voucher;
const catalogue = [coupon('a'), coupon('b')];
const rejections = { message: 'No', reasons: ['receipt_not_valid'] };

/** Each claim is a coupon's id and its status. The row stands for the first. */
const receipt = (photos: string[], ...claims: [string, string][]): ReceiptHistoryRow => ({
  _id: 'receipt',
  redeemedVoucher: {},
  redeemedDate: '',
  individualReceiptVoucherStatus: claims[0]![1],
  data: {
    status: { status: 'PENDING_CUSTOMER' },
    images: photos.map((status) => ({
      image: { key: 'key', source: 'https://photo' },
      status: { status, rejections },
    })),
    vouchers: claims.map(([id, status], place) => ({
      _id: `entry${place}`,
      voucher: { _id: `redeem${place}`, data: { voucher_type_id: id, redeem_date: '' } },
      status: { status, rejections },
    })),
  },
});

const draftOf = (stored: ReceiptHistoryRow, changes?: Partial<ReceiptDraft>): ReceiptDraft => ({
  coupons: getInitialCoupons(stored, catalogue),
  rejectionsData: getRejectionsData(stored, 'edit'),
  photo: { uri: 'https://photo' },
  comment: '',
  deletedCoupons: [],
  photoDiff: false,
  ...changes,
});

const mixed = receipt(
  ['REJECTED', 'APPROVED'],
  ['a', 'APPROVED'],
  ['b', 'PENDING'],
  ['a', 'REJECTED'],
  ['a', 'PENDING'],
);

test('a removed piece takes both of its ids along, and the last one its line', () => {
  const lines = getInitialCoupons(mixed, catalogue);
  const [, refused, , other] = unitsOf(lines);
  expect(couponsIdsOf(lines)).toEqual(['a', 'a', 'a', 'b']);
  expect(withoutUnit(withoutUnit(lines, refused!), other!)).toEqual({
    a: {
      amount: 2,
      data: catalogue[0],
      voucherReceiptIds: ['entry0', 'entry3'],
      voucherIdsInReceipt: ['redeem0', 'redeem3'],
    },
  });
});

test('a receipt that was opened before the catalogue came gets its coupons’ records with it', () => {
  const known = getInitialCoupons(mixed, catalogue);
  const [, refused] = unitsOf(known);
  expect(withRecordsOf(known, withoutUnit(getInitialCoupons(mixed, []), refused!))).toEqual(
    withoutUnit(known, refused!),
  );
});

test('a coupon that has left the catalogue can be removed, and then the receipt can be sent', () => {
  const stored = receipt(['APPROVED'], ['gone', 'REJECTED'], ['a', 'PENDING']);
  const lines = getInitialCoupons(stored, catalogue);
  const coupons = withoutUnit(lines, unitsOf(lines)[0]!);
  expect(canSubmit('edit', draftOf(stored, { coupons, deletedCoupons: ['redeem0'] }))).toBe(true);
});

test('only the last photo counts, and only the edit form hears of approved coupons', () => {
  expect(getRejectionsData(mixed, 'edit')).toMatchObject({ photo: null, coupons: { entry2: rejections } });
  expect(getRejectionsData(mixed, 'edit').coupons.entry0).toEqual({ status: 'APPROVED' });
  expect(Object.keys(getRejectionsData(mixed, 'view').coupons)).toEqual(['entry1', 'entry2', 'entry3']);
});

test('totals have two decimals, and are nothing once a coupon has left the catalogue', () => {
  expect(receiptTotals(getInitialCoupons(mixed, catalogue))).toEqual({
    coupons: 4,
    price: { points: '80.00', cash: '0.00' },
    cashback: { points: '0.00', cash: '10.00' },
  });
  expect(receiptTotals(getInitialCoupons(mixed, [coupon('a')]))).toMatchObject({ coupons: 0, price: { points: 0 } });
});

const newPhoto = { photoDiff: true };
const removal = { deletedCoupons: ['redeem9'] };

test.each<[photo: string, coupon: string, changes: Partial<ReceiptDraft>, submit: string, removable: boolean]>([
  ['PENDING', 'PENDING', {}, 'hidden', false],
  ['APPROVED', 'APPROVED', {}, 'hidden', false],
  ['APPROVED', 'REJECTED', {}, 'hidden', true],
  ['APPROVED', 'REJECTED', removal, 'on', true],
  ['APPROVED', 'REJECTED', { ...removal, coupons: {} }, 'on', true],
  ['REJECTED', 'PENDING', { ...newPhoto, photo: null }, 'off', false],
  ['REJECTED', 'PENDING', newPhoto, 'on', false],
  ['REJECTED', 'PENDING', { ...newPhoto, coupons: { a: { amount: 0, data: coupon('a') } } }, 'off', false],
  ['REJECTED', 'PENDING', { ...newPhoto, coupons: { gone: { amount: 1, data: {} } } }, 'on', false],
  ['PENDING_CUSTOMER', 'PENDING', newPhoto, 'on', true],
  ['PENDING_CUSTOMER', 'REJECTED', removal, 'off', true],
  ['PENDING_CUSTOMER', 'REJECTED', newPhoto, 'off', true],
  ['PENDING_CUSTOMER', 'REJECTED', { ...newPhoto, ...removal }, 'on', true],
])('photo %s, coupon %s, after %j: submit is %s, removable %s', (photo, status, changes, submit, removable) => {
  const stored = receipt([photo], ['a', status]);
  const draft = draftOf(stored, changes);
  const pressable = canSubmit('edit', draft) ? 'on' : 'off';
  expect(offersSubmit('edit', draft) ? pressable : 'hidden').toBe(submit);
  expect(offersSubmit('view', draft)).toBe(false);
  expect(offersRemoval(stored, draft.rejectionsData)).toBe(removable);
});

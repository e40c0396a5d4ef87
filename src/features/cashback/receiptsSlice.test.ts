import { changedResult, reduceFrom, stateAfter } from '#test/stateAfter';
import type { Voucher } from '#/api/records/voucher';
import { UserActions } from '#/core/user/userSlice';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { selectCartFreeBalance, selectCashbackCartInfo } from './receiptsSelectors';
import { initialState, ReceiptsActions as Actions } from './receiptsSlice';

const a = { id: 'a', price: { points: 100 }, cashback: { cash: 10.5 } } as Voucher;
const b = { id: 'b', price: { points: 50 }, cashback: { cash: 5 } } as Voucher;
const c = { id: 'c' } as Voucher;
const filled = stateAfter(
  Actions.getVouchersReceiptsSuccess(changedResult([a, b])),
  Actions.cartSetAmount(a, 2),
  Actions.cartSetAmount(b, 1),
  Actions.setSavedPhoto({ uri: 'file:///receipt.jpg', base64: 'AA' }),
);

test.each([
  [[Actions.cartSetAmount(a, 1)], { a: 1, b: 1 }],
  [[Actions.cartSetAmount(a, 0)], { b: 1 }],
  [[Actions.cartSetAmount(c, 0)], { a: 2, b: 1, c: 0 }],
  [[Actions.cartSetAmount(c, 0), Actions.cartClean()], { a: 2, b: 1 }],
  [[a, b, c].map(Actions.cartRemoveItem), { a: 1 }],
  [[Actions.cartSetCustomVoucherData('a'), Actions.cartSetCustomVoucherData('c', c)], { b: 1 }],
  [[Actions.createReceiptSuccess()], {}],
])('the cart (%#)', (actions, amounts) => {
  const { cart } = reduceFrom(filled, ...actions).receipts;
  expect(Object.entries(cart).map(([id, { amount }]) => [id, amount])).toEqual(Object.entries(amounts));
});

test('the record that an entry holds already leaves the same cart', () => {
  expect(reduceFrom(filled, Actions.cartSetCustomVoucherData('a', a)).receipts.cart).toBe(filled.receipts.cart);
});

test('the totals', () => {
  const state = reduceFrom(filled, Actions.cartSetAmount(c, 1), BalanceActions.setBalanceFromStorage({ points: 1000 }));
  expect(selectCashbackCartInfo()(state)).toEqual({ points: 250, cash: 26 });
  expect(selectCartFreeBalance()(state)).toEqual({ points: 750, cash: 0 });
});

const earlier = { title: 'Earlier' };
const info = { title: 'Blurred' };
test.each([
  [Actions.createReceiptFail('No', 'code', info), 'No', info],
  [Actions.createReceiptFail('No'), 'No', null],
  [Actions.createReceiptError(new Error('Down'), info), 'Down', info],
  [Actions.createReceiptError(), null, null],
  [Actions.updateReceiptImageFail('No', 'code', info), 'No', info],
  [Actions.deleteVouchersReceiptFail('No', 'code', {}), 'No', earlier],
  [Actions.commentReceiptError(new Error('Down')), 'Down', earlier],
  [Actions.commentReceiptSuccess(), '', earlier],
  [Actions.updateReceiptImageSuccess(), '', {}],
  [Actions.clearError(), '', {}],
])('the outcome $type (%#)', (action, error, extraInfo) => {
  const { receipts } = stateAfter(
    Actions.createReceiptFail('Old', 'code', earlier),
    Actions.commentReceipt({ receiptId: 'r', comment: 'Hello' }),
    action,
  );
  expect(receipts).toMatchObject({
    inProgress: false,
    receiptFormSubmitting: false,
    receiptFormSubmittingError: error,
  });
  expect(receipts.receiptFormErrorExtraInfo).toEqual(extraInfo);
});

test('a logout leaves nothing but the coupons', () => {
  const { receipts } = reduceFrom(
    filled,
    Actions.createReceipt({ couponsIds: [], photo: { uri: 'file:///a.jpg', base64: '' } }),
    UserActions.logout(),
  );
  expect(receipts).toEqual({ ...initialState, data: [a, b], etag: 'new' });
});

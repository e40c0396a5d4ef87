import { changedResult, reduceFrom, stateAfter } from '#test/stateAfter';
import type { Brand } from '#/api/records/brand';
import type { Redeem } from '#/api/records/redeem';
import type { Voucher } from '#/api/records/voucher';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { filterBasedOnTime } from './availability';
import { selectVoucherById, voucherSortedList } from './couponListSelectors';
import { MoneyVouchersActions } from './moneyVouchersSlice';
import { selectUnusedRedeems, selectVoucherForRedeem } from './redeemsSelectors';
import { RedeemsActions } from './redeemsSlice';
import { VouchersActions } from './vouchersSlice';

const may = (day: number, hour = 12) => new Date(2026, 4, day, hour);
const coupon = (id: string, fields?: Partial<Voucher>) =>
  ({ id, redeemStartDate: may(1), redeemEndDate: may(20), ...fields }) as Voucher;
const coupons = (...list: Voucher[]) => VouchersActions.getVouchersSuccess(changedResult(list));
const ids = (list: { id: string }[]) => list.map(({ id }) => id);

beforeEach(() => jest.useFakeTimers({ now: may(10) }));
afterEach(() => jest.useRealTimers());

describe('the list of the store', () => {
  test.each([
    [may(1, 0).getTime() - 1, []],
    [may(1, 0).getTime(), ['a']],
    [may(21, 0).getTime() - 1, ['a']],
    [may(21, 0).getTime(), []],
  ])('counts the first and the last day whole (%#)', (now, listed) => {
    jest.setSystemTime(now);
    expect(ids(filterBasedOnTime([coupon('a'), coupon('undated', { redeemEndDate: new Date(NaN) })]))).toEqual(listed);
  });

  test('puts first what can be taken now, then what returns', () => {
    const entries = {
      never: { date: null },
      soldOut: { soldOut: true, date: may(11).toISOString() },
      tomorrow: { date: may(11, 0).toISOString() },
      yesterday: { date: may(9, 23).toISOString() },
      tonight: { date: may(10, 23).toISOString() },
    };
    const state = stateAfter(
      coupons(...[...Object.keys(entries), 'free'].map((id) => coupon(id))),
      RedeemsActions.getNextPossibleRedeemsSuccess(entries),
    );
    const rows = voucherSortedList()(state).map(({ id, customVoucherData: is }) => [
      id,
      is.isDisabled,
      is.showAvailableAgain,
      is.showExpired,
    ]);
    expect(rows).toEqual([
      ['tonight', false, false, false],
      ['free', false, false, false],
      ['tomorrow', true, true, false],
      ['yesterday', true, true, false],
      ['never', true, false, true],
      ['soldOut', true, false, false],
    ]);
    expect(state.vouchers.data[0]).toEqual(coupon('never'));
  });

  test('leaves out at midnight what was on until then', () => {
    const state = stateAfter(coupons(coupon('a')));
    expect(ids(voucherSortedList()(state))).toEqual(['a']);
    jest.setSystemTime(may(21, 0));
    expect(ids(voucherSortedList()({ ...state }))).toEqual([]);
  });

  test('each mode has its own list and its own map', () => {
    const both = coupon('a', { brand_id: 'b', active: true });
    const state = stateAfter(
      BrandsActions.getBrandsSuccess(changedResult([{ id: 'b', name: 'Havrik', image: { source: 'logo' } } as Brand])),
      coupons(both),
      MoneyVouchersActions.getMoneyVouchersSuccess(changedResult([both])),
      MoneyVouchersActions.getMoneyVouchersValidationSuccess({ data: { a: { soldOut: true } } }),
      ReceiptsActions.getVouchersReceiptsSuccess(changedResult([both, coupon('off')])),
      RedeemsActions.getNextPossibleRedeemsReceiptsSuccess({ a: { fewLeft: true } }),
    );
    const read = (id: string, mode: string) => selectVoucherById(id, mode)(state)?.customVoucherData;
    expect(read('a', 'voucher')).toMatchObject({ isDisabled: false, brandName: 'Havrik', brandImage: { uri: 'logo' } });
    expect(read('a', 'moneyVoucher')).toMatchObject({ showSoldOut: true, brandName: 'Havrik' });
    expect(read('a', 'receipt')).toMatchObject({ fewLeft: true });
    expect(read('a', 'receipt')).not.toHaveProperty('brandName');
    expect(read('off', 'receipt')).toBeUndefined();
  });
});

describe('redeems', () => {
  const redeem = (id: string, day: number, fields?: Partial<Redeem>) =>
    ({ id, voucherId: 'a', redeemDate: may(day), ...fields }) as Redeem;
  const filled = stateAfter(
    coupons(coupon('a')),
    RedeemsActions.getRedeemsSuccess(
      changedResult([
        redeem('old', 1),
        redeem('used', 2, { used: true }),
        redeem('gone', 3, { voucherId: 'x' }),
        redeem('new', 4),
      ]),
    ),
  );

  test.each([
    ['the fetch', { type: 'nothing' }, ['new', 'old']],
    ['a redeem', RedeemsActions.redeemVoucherSuccess({ data: redeem('now', 10) }), ['now', 'new', 'old']],
    [
      'a money voucher',
      RedeemsActions.redeemVoucherSuccess({ data: redeem('now', 10, { couponMethod: 'money' }) }),
      ['new', 'old'],
    ],
    ['an update', RedeemsActions.updateRedeemSuccess({ data: redeem('used', 2) }), ['new', 'used', 'old']],
    ['marking one as used', RedeemsActions.markAsDoneRedeemSuccess({ data: { _id: 'new' } }), ['old']],
  ])('the unused ones after %s', (_name, action, unused) => {
    expect(ids(selectUnusedRedeems()(reduceFrom(filled, action)))).toEqual(unused);
  });

  test("a redeem's coupon is found by the given id or by the props", () => {
    expect(selectVoucherForRedeem('old')(filled)?.id).toBe('a');
    expect(selectVoucherForRedeem()(filled, { id: 'old' })?.id).toBe('a');
    expect(selectVoucherForRedeem('gone')(filled, { id: 'old' })).toBeUndefined();
  });

  test("a brand's answer is merged into the map, which still needs its update", () => {
    const { redeems } = stateAfter(
      RedeemsActions.getNextPossibleRedeemsBrandSuccess({ a: { soldOut: true }, b: { fewLeft: true } }),
      RedeemsActions.getNextPossibleRedeemsBrandSuccess({ b: { date: null } }),
    );
    expect(redeems.nextPossibleRedeems).toEqual({ a: { soldOut: true }, b: { date: null } });
    expect(redeems.nextPossibleRedeemsUpdateNeeded).toBe(true);
  });

  test('the attempts of the review are counted', () => {
    const action = RedeemsActions.setUserRedeemMLTries(2);
    expect(action.type).toBe('Redeems/SET_USER_REDEEM_ML_TRIES');
    expect(stateAfter(action).redeems.userRedeemMLTries).toBe(2);
  });
});

import { filterExpiredData, getTargeting } from './receiptOffers';

const item = (type: string, item_id?: string, addedPerson = '7') => ({ addedPerson, gpcCategory: { type, item_id } });

test("the offers are those of the user's own packages, each once", () => {
  const scans = [
    item('COUPON', 'others', '8'),
    item('CHALLENGE', 'bun'),
    item('COUPON', 'bun'),
    item('CASHBACK', 'bun'),
    item('COUPON'),
    { addedPerson: '7' },
    item('LOTTERY', 'bike'),
  ];
  expect(getTargeting(scans, 7)).toEqual([
    { type: 'COUPON', item_id: 'bun' },
    { type: 'LOTTERY', item_id: 'bike' },
  ]);
});

test('only a known cashback that is sold out, with none left, is dropped', () => {
  const gone = { redeemsLeft: 0, soldOut: true };
  const entries = ['gone', 'left', 'unknown'].map((item_id) => ({ type: 'CASHBACK', item_id }));
  const next = { gone, unknown: gone, left: { redeemsLeft: 1, soldOut: true } };
  expect(filterExpiredData(entries, [{ id: 'gone' }, { id: 'left' }], next)).toEqual(entries.slice(1));
});

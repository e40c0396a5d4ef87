import { TaskTypeEnum } from '#/api/proto/tobrin/gamification/v1/mission';
import type { ScanRecord } from '#/api/records/scan';
import type { ReceiptPayloads } from '#/features/levels/levelsSlice';
import { getTotals } from './receiptTotals';

const ME = 7;

const pack = (addedPerson: string, more: Partial<ScanRecord> = {}) =>
  ({
    addedPerson,
    recycle_bag_type: 'PRIVATE',
    overLimit: false,
    co2: 10,
    recycleReward: [{ data: { points: 10, country_code: ['SE'] } }],
    ...more,
  }) as ScanRecord;

const fromStream = (reward: object) =>
  [
    { reward: { xp: 0, points: 0, connectedPoints: 0, cash: 0, cashFloat: 0, tickets: 0, ...reward } },
  ] as ReceiptPayloads;

const lottery = (tickets: number, extra: { bricks?: string[]; brands?: string[] } = {}) =>
  ({ actionsData: [{ task: { type: TaskTypeEnum.RECYCLE_ONE_ITEM, extra }, reward: { tickets } }] }) as never;

const none = { userId: ME, market: 'SE', treasures: null, challenges: null, lotteries: [] };

test('a shared bag tells what the user got, and what the group did', () => {
  const shared = (addedPerson: string) => pack(addedPerson, { recycle_bag_type: 'HOUSEHOLD' });
  const totals = getTotals({
    ...none,
    scans: ['7', '7', '7', '8', '8'].map(shared),
    treasures: fromStream({ points: 50 }),
    lotteries: [lottery(2)],
  });
  expect(totals).toMatchObject({
    personal: { points: 80, co2: 30, tickets: 10 },
    group: { points: 50, co2: 50 },
    cardText: 'We just recycled 5 packages and saved ~50g CO₂ with Tobrin.',
  });
  expect(getTotals({ ...none, scans: [shared('8')] })).toMatchObject({
    personal: { points: 0 },
    cardText: 'We just sorted 1 package and saved ~10g CO₂ with Tobrin.',
  });
});

test('the sums are those that the service has sent, to the last fraction', () => {
  const scans = [
    pack('7', { recycleReward: [{ data: { points: 1, connected_points: 2, xp: 5, cash: 0.5 } }] }),
    pack('7', { recycleReward: undefined }),
    pack('7', { recycleReward: [{ data: { points: 99, country_code: ['NO'] } }] }),
  ];
  const { personal } = getTotals({
    ...none,
    scans,
    treasures: fromStream({ cash: 1, cashFloat: 1.25, xp: 20 }),
    challenges: fromStream({ connectedPoints: 4, tickets: 1 }),
  })!;
  expect(personal).toEqual({ points: 7, xp: 25, cash: 1.75, co2: 30, tickets: 1 });
});

test.each([
  ['every package without a rule', {}, 3],
  ['those of its categories', { bricks: ['10000'], brands: ['5'] }, 1],
  ['those of its brands', { bricks: [], brands: ['5'] }, 2],
])('a lottery counts %s, and none beyond the limit', (_, extra, counted) => {
  const scans = [
    pack('7', { gpcCategory: { brick: '10000' } }),
    pack('7', { brand_id: 5 as never }),
    pack('7', { brand_id: '5' }),
    pack('7', { brand_id: '5', gpcCategory: { brick: '10000' }, overLimit: true }),
    pack('8', { brand_id: '5' }),
  ];
  const lotteries = [lottery(2, extra), lottery(1, extra), { actionsData: [] }];
  expect(getTotals({ ...none, scans, lotteries })?.personal.tickets).toBe(3 * counted);
});

test('without packages there is nothing to tell', () => {
  expect(getTotals({ ...none, scans: undefined })).toBeUndefined();
});

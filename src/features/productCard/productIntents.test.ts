import type { Voucher } from '#/api/records/voucher';
import { birthdayChange, shownAgeLimit } from './ageRestriction';
import { findIntent, useTrophiesList as toTrophies } from './productIntents';

const voucher = (id: string, title: string, active = true) => ({ id, title, active }) as Voucher;
const challenge = (id: string, more: object = {}) => ({
  id,
  showInList: true,
  trophyType: 'package_challenge',
  goal: 4,
  extraInfo: { result: 1 },
  ...more,
});

const offers = {
  cashbacks: [voucher('1', 'Old', false), voucher('1', 'First'), voucher('1', 'Second'), voucher('2', 'No more')],
  coupons: [voucher('1', 'Coupon')],
  nextPossibleRedeems: { '1': { redeemsLeft: 2 }, '2': { redeemsLeft: 2, soldOut: true } },
  trophies: toTrophies([
    challenge('1'),
    challenge('reached', { extraInfo: { result: 4 } }),
    challenge('hidden', { showInList: false }),
    challenge('reviewed', { trophyType: 'image_recycling', challengeStatus: 'UNDER_REVIEW' }),
    undefined,
  ]),
  lotteries: [{ id: '1', name: 'Bicycle' }],
  isUnderAgeRestriction: false,
};

test.each([
  ['CASHBACK', { voucher: { title: 'First' } }],
  ['COUPON', { voucher: { title: 'Coupon' } }],
  ['CHALLENGE', { trophy: { challengeData: { id: '1' }, data: { progress: 0.25, locked: false } } }],
  ['LOTTERY', { lottery: { name: 'Bicycle' } }],
  ['OWNER_CATEGORY', {}],
])('%s suggests what the user can have', (type, intent) => {
  for (const item_id of ['1', 1 as unknown as string]) {
    expect(findIntent({ type, item_id }, offers)).toMatchObject({ type, ...intent });
  }
  expect(findIntent({ type, item_id: '1' }, { ...offers, isUnderAgeRestriction: true })).toBeNull();
});

test.each([
  ['a cashback that is sold out', 'CASHBACK', '2'],
  ['a challenge that is reached', 'CHALLENGE', 'reached'],
  ['a challenge that is hidden', 'CHALLENGE', 'hidden'],
  ['a challenge under review', 'CHALLENGE', 'reviewed'],
  ['something unknown', 'COUPON', 'unknown'],
  ['a kind that is still to come', 'SURPRISE', '1'],
])('%s is not suggested', (_what, type, item_id) => {
  expect(findIntent({ type, item_id }, offers)).toBeNull();
});

test('without any challenge, or before the redeems are known, there is no suggestion of them', () => {
  expect(findIntent({ type: 'CHALLENGE', item_id: '1' }, { ...offers, trophies: toTrophies([]) })).toBeNull();
  expect(findIntent({ type: 'CASHBACK', item_id: '1' }, { ...offers, nextPossibleRedeems: {} })).toBeNull();
  expect(findIntent(undefined, offers)).toBeNull();
});

test('a restricted product names its age, and hands its token to the profile', () => {
  expect([20, 0, null].map((age_restriction) => shownAgeLimit({ gpcCategory: { age_restriction } }))).toEqual([
    '20',
    '18',
    '18',
  ]);
  const value = { cash: 0, points: 0, co2: 0, xp: 0 };
  expect(birthdayChange('05-17-1990', { value })).toEqual({ date_of_birth: '05-17-1990' });
  expect(birthdayChange('05-17-1990', { value: { ...value, age_restriction_value_token: 'T' } })).toEqual({
    date_of_birth: '05-17-1990',
    age_restriction_value_token: 'T',
  });
});

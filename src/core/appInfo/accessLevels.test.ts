import type { RootState } from '#/app/reducers';
import { reduceFrom, stateAfter } from '#test/stateAfter';
import { AppConfig } from '../config/AppConfig';
import { noteServiceTime } from '../time/serviceClock';
import type { AccessLevel, AccessLevels } from './AppInfoRecord';
import * as select from './accessLevels';
import { AppInfoActions } from './appInfoSlice';
import { checkAccess } from './checkAccess';

const level = (type: string, rest?: Partial<AccessLevel>): AccessLevel => ({ id: type, type, ...rest });

const inMarket = (accessLevels: AccessLevels, userId?: number) => {
  const state = stateAfter(AppInfoActions.setParams({ accessLevels }));
  return { ...state, user: { ...state.user, id: userId } } as RootState;
};

const ends = level('user_id_ends_with', { extra: { user_id: '3,7' } });
const from1000 = level('user_id_gte', { extra: { user_id: '1000' } });
const upTo1000 = level('user_id_lte', { extra: { user_id: '1000' } });
const listed = level('user_id_exact_list', { extra: { user_id: '5,8' } });

test.each<[AccessLevel, number | undefined, boolean]>([
  [level('access', { endDate: '2020-01-01' }), 1, true],
  [level('of a later server'), 1, true],
  [ends, 123, true],
  [ends, 57, true],
  [ends, 45, false],
  [ends, undefined, true],
  [from1000, 1000, true],
  [from1000, 999, false],
  [upTo1000, 1000, true],
  [upTo1000, 1001, false],
  [listed, 8, true],
  [listed, 88, false],
  [level('user_id_gte'), 1, false],
  [level('user_id_gte', { extra: { user_id: '' } }), 1, false],
  [level('user_id_gte', { extra: { user_id: null as never } }), 1, false],
  [level('app_version_gte', { extra: { app_version: AppConfig.version } }), 1, true],
  [level('app_version_gte', { extra: { app_version: '999.0.0' } }), 1, false],
  [level('app_version_lte', { extra: { app_version: '999.0.0' } }), 1, true],
  [level('app_version_lte'), 1, false],
])('level %j for user %s: %s', (RECYCLE_NOW_AB_USER_GTE, userId, expected) => {
  expect(select.selectRecycleNowUserGte()(inMarket({ RECYCLE_NOW_AB_USER_GTE }, userId))).toBe(expected);
});

test('a feature whose level is missing is off', () => {
  expect(select.selectIsShowCash()(inMarket({}))).toBe(false);
});

test('an age counts only where one is given', () => {
  const adult = level('age_gte', { extra: { age: 18 } });
  expect([17, 18, 0, null].map((age) => checkAccess(adult, null, age))).toEqual([false, true, true, true]);
});

test.each([
  ['2024-05-10T00:00:00', { startDate: '2024-05-10', endDate: '2024-05-10' }, true],
  ['2024-05-10T23:59:59', { startDate: '2024-05-10', endDate: '2024-05-10' }, true],
  ['2024-05-11T00:00:00', { startDate: '2024-05-10', endDate: '2024-05-10' }, false],
  ['2024-05-09T23:59:59', { startDate: '2024-05-10' }, false],
  ['2024-06-01T00:00:00', { startDate: '2024-05-10' }, true],
  ['2024-06-01T00:00:00', { startDate: '2024-05-10', endDate: null }, false],
  ['2024-06-01T00:00:00', { startDate: null, endDate: '' }, true],
])('at %s a campaign of %j is on: %s', (now, window, expected) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect(select.selectShowReferral()(inMarket({ SHOW_REFERRAL: level('campaign_referral', window) }))).toBe(expected);
  jest.useRealTimers();
});

test('a campaign that a screen already shows ends with its last day', () => {
  const selectShowReferral = select.selectShowReferral();
  const campaign = inMarket({ SHOW_REFERRAL: level('campaign_referral', { endDate: '2024-05-10' }) });
  jest.useFakeTimers({ now: new Date('2024-05-10T23:59:59') });
  expect(selectShowReferral(campaign)).toBe(true);
  jest.setSystemTime(new Date('2024-05-11T00:00:00'));
  expect(selectShowReferral(campaign)).toBe(false);
  jest.useRealTimers();
});

test.each([
  ['late', '2024-05-13T12:00', { startDate: '2024-05-01', endDate: '2024-05-11' }, false],
  ['early', '2024-05-07T12:00', { endDate: '2024-05-08' }, true],
])('on a phone whose clock is days %s a campaign goes by the service’s day', (_clock, now, window, expected) => {
  jest.useFakeTimers({ now: new Date('2024-05-10T12:00') });
  noteServiceTime(new Date(now).toISOString(), Date.now());
  expect(select.selectShowReferral()(inMarket({ SHOW_REFERRAL: level('campaign_referral', window) }))).toBe(expected);
  jest.useRealTimers();
});

test('a selector that a screen already holds follows a change of market at once', () => {
  const selectIsShowCash = select.selectIsShowCash();
  const sweden = inMarket({ SHOW_CASH: level('access') });
  expect(selectIsShowCash(sweden)).toBe(true);
  expect(selectIsShowCash(reduceFrom(sweden, AppInfoActions.setParams({ accessLevels: {} })))).toBe(false);
});

test.each<[AccessLevels, boolean]>([
  [{}, false],
  [{ SHOW_BARCODELESS_MODE: level('access') }, true],
  [{ BARCODELESS_USER_ACCESS: ends }, false],
  [{ SHOW_BARCODELESS_MODE: level('access'), BARCODELESS_USER_ACCESS: ends }, false],
  [{ SHOW_BARCODELESS_MODE: level('access'), BARCODELESS_USER_ACCESS: listed }, true],
])('photo mode with the levels %j: %s', (levels, expected) => {
  expect(select.selectIsShowBarcodeless()(inMarket(levels, 8))).toBe(expected);
});

test('money vouchers give way to the money challenge', () => {
  const challenge = {
    SHOW_MONEY_VOUCHERS: level('access'),
    MONEY_CHALLENGE_USER_END_WITH: ends,
    MONEY_CHALLENGE_USER_GTE: from1000,
    MONEY_CHALLENGE_USER_LTE: level('access'),
  };
  const isShown = (userId: number) => select.selectIsShowMoneyVoucher()(inMarket(challenge, userId));
  expect([1003, 1004, 3].map(isShown)).toEqual([false, true, true]);
});

test('the last level that orders the tabs wins, also with an empty order', () => {
  const order = (...ids: string[]) => level('reward_page_tab_order', { extra: { reward_page_tab_order: ids } });
  const tabs = (levels: AccessLevels) => select.selectRewardPageOrder()(inMarket(levels));
  expect(tabs({ A: order('money'), B: order('donate', 'money'), C: level('access') })).toEqual(['donate', 'money']);
  expect(tabs({ A: order('money'), B: order() })).toEqual([]);
});

test('a beta badge asks for the mark alone', () => {
  const SHOW_HOUSEHOLD = level('campaign_referral', { startDate: '2020-01-01', endDate: null, show_beta_flag: true });
  expect(select.selectIsShowBetaHousehold()(inMarket({ SHOW_HOUSEHOLD }))).toBe(true);
});

import type { RootState } from '#/app/reducers';
import { reduceFrom, stateAfter } from '#test/stateAfter';
import { AppInfoActions } from '../appInfo/appInfoSlice';
import { AppSettingsActions } from '../appSettings/appSettingsSlice';
import { noteServiceTime } from '../time/serviceClock';
import { ageInYears } from './ageInYears';
import { selectPhone, selectPhoneCountryCode } from './phoneSelectors';
import * as select from './userSelectors';
import { getInitialState, type UserState } from './UserState';

const start = stateAfter();
const withUser = (user: Partial<UserState>, state: RootState = start): RootState => ({
  ...state,
  user: getInitialState(user),
});

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 20, 9) }));
afterEach(() => jest.useRealTimers());

test.each([
  [{ first_name: 'Anna', last_name: 'Berg' }, 'Anna Berg'],
  [{ first_name: 'Anna' }, 'Anna '],
  [{ first_name: '', last_name: 'Berg' }, ' Berg'],
  [{ first_name: '', last_name: 'Flitt' }, 'Flitt #42'],
  [{}, 'Flitt #42'],
])('the name of %j is "%s"', (names, name) => {
  expect(select.selectName()(withUser({ id: 42, ...names }))).toBe(name);
});

test.each([
  ['+46701234567', '701234567', 'SE'],
  ['+4791234567', '91234567', 'NO'],
  ['', '', 'SE'],
  ['none', 'none', 'SE'],
])('the phone "%s" has the number "%s" in %s', (phone, number, country) => {
  const state = withUser({ phone });
  expect(selectPhone()(state)).toBe(number);
  expect(selectPhoneCountryCode()(state)).toBe(country);
});

test.each([
  ['05-20-2006', 18],
  ['05-21-2006', 17],
  [new Date(2006, 4, 20), 18],
  [null, null],
  ['2024-05-20T07:00:00.000Z', null],
])('someone born on %s is %s years old', (born, age) => {
  expect(ageInYears(born)).toBe(age);
});

describe('age limits', () => {
  const open = { isUnderAgeRestriction: false, showBirthdayPicker: false, showRestrictedCard: false };
  const asks = { isUnderAgeRestriction: true, showBirthdayPicker: true, showRestrictedCard: false };
  const hides = { isUnderAgeRestriction: true, showBirthdayPicker: false, showRestrictedCard: true };

  test.each([
    [undefined, null, open],
    [18, null, asks],
    [0, null, asks],
    [0, '05-20-2024', open],
    [18, '05-21-2006', hides],
    [18, '05-20-2006', open],
  ])('a limit of %s and the birth date %s', (age_restriction, dateOfBirth, view) => {
    const state = withUser({ dateOfBirth });
    const product = { gpcCategory: { age_restriction } };
    expect(select.selectCheckUserRestrictedView()(state, { scan: product })).toEqual(view);
    expect(select.selectCheckUserRestrictedHistory()(state, { data: product })).toBe(view.isUnderAgeRestriction);
  });
});

test('the currency is shown as the user knows it', () => {
  const swedish = stateAfter(AppSettingsActions.setCountry('SE'), AppSettingsActions.setLocale('sv'));
  expect(select.selectCurrencySymbol()(swedish)).toBe('kr');
  expect(select.selectCurrencySymbol()(reduceFrom(swedish, AppSettingsActions.setLocale('en')))).toBe('SEK');
  expect(select.selectCurrencySymbol()(withUser({ currency: 'EUR' }, swedish))).toBe('€');
  expect(select.currencySymbolISO()(swedish)).toBe('SEK');
});

test('rates follow the user’s currency; an unknown one has none', () => {
  const appInfo = { params: {}, exchangeRates: { SEK: 10 }, pointsRates: { SEK: 100 } };
  const loaded = stateAfter(AppInfoActions.setAppInfo(appInfo, null));
  expect(select.selectUserExchangeRate()(withUser({ currency: 'SEK' }, loaded))).toBe(10);
  expect(select.selectUserPointsRate()(withUser({ currency: 'SEK' }, loaded))).toBe(100);
  expect(select.selectUserExchangeRate()(withUser({ currency: 'NOK' }, loaded))).toBeUndefined();
});

test('an account may redeem once it has the age in whole weeks', () => {
  const info = { params: { REDEEM_TRANSFER_LIMIT_WEEKS: '2' } };
  const loaded = stateAfter(AppInfoActions.setAppInfo(info, null));
  const canRedeem = (created: string) => select.selectIsPossibleRedeem()(withUser({ created }, loaded));
  expect(canRedeem(new Date(2024, 4, 6, 9).toISOString())).toBe(true);
  expect(canRedeem(new Date(2024, 4, 6, 10).toISOString())).toBe(false);
  expect(canRedeem('0000-00-00 00:00:00')).toBe(true);
});

test.each([
  ['late', 23, 16, true],
  ['early', 17, 13, false],
])('a phone whose clock is days %s takes an account for no other age', (_clock, today, created, canRedeem) => {
  noteServiceTime(new Date(2024, 4, today, 9).toISOString(), Date.now());
  const loaded = stateAfter(AppInfoActions.setAppInfo({ params: { REDEEM_TRANSFER_LIMIT_WEEKS: '1' } }, null));
  const user = { created: new Date(2024, 4, created, 9).toISOString() };
  expect(select.selectIsPossibleRedeem()(withUser(user, loaded))).toBe(canRedeem);
});

test('the picture is the user’s own, else the bird', () => {
  const picture = (img: UserState['img']) => select.selectProfileImage()(withUser({ img }));
  expect(picture({ source: 'https://a/b.jpg' })).toEqual({ uri: 'https://a/b.jpg' });
  expect(picture({ source: '', url: 'https://a/c.jpg' })).toEqual({ uri: 'https://a/c.jpg' });
  expect(picture({})).toBeTruthy();
});

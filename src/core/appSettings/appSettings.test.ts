import type { UnknownAction } from '@reduxjs/toolkit';
import { reduceFrom, stateAfter } from '#test/stateAfter';
import { AppInfoActions } from '../appInfo/appInfoSlice';
import { ISActions } from '../infiniteScroll/infiniteScrollSlice';
import { UserActions } from '../user/userSlice';
import * as select from './appSettingsSelectors';
import { AppSettingsActions } from './appSettingsSlice';
import type { AppSettingsState } from './initialAppSettings';
import { selectLanguages } from './selectLanguages';

const NOW = '2024-05-20T12:00:00.000Z';
const TWO_WEEKS_EARLIER = '2024-05-06T12:00:00.000Z';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
});
afterEach(() => {
  jest.useRealTimers();
});

test.each([
  ['nb', 'NO', { locale: 'no', selectedCountry: 'NO' }],
  ['fr', 'FR', { locale: 'en', selectedCountry: 'FR' }],
  ['en', 'GB', { locale: 'en', selectedCountry: 'UK' }],
  ['sv', 'JP', { locale: 'sv', selectedCountry: 'SE' }],
])('a new phone set to %s in %s', (languageCode, country, expected) => {
  jest.isolateModules(() => {
    jest.doMock('#/platform/localization', () => ({
      localization: { preferredLocales: () => [{ languageCode, languageTag: languageCode }], country: () => country },
    }));
    const { initialAppSettings } = jest.requireActual<{ initialAppSettings: AppSettingsState }>('./initialAppSettings');
    expect(initialAppSettings).toMatchObject(expected);
  });
});

test.each([
  ['SE', {}, 'SE', 'SE'],
  ['UK', { countryCode: 'KE' }, 'UK', 'UK'],
  ['GLOBAL', {}, 'GLOBAL', 'GLOBAL'],
  ['GLOBAL', { countryCode: 'KE' }, 'GLOBAL', 'KE'],
  ['US', {}, 'SE', 'SE'],
])('market %s with %j has the code %s and the app country %s', (market, secondary, countryCode, appCountry) => {
  const state = stateAfter(AppSettingsActions.setCountry(market), AppSettingsActions.setSecondaryCountry(secondary));
  expect(select.selectCountryCode()(state)).toBe(countryCode);
  expect(select.selectAppCountry()(state)).toBe(appCountry);
  expect(select.isFirstRun()(state)).toBe(false);
});

test('the market offers its languages by name, and marks the one in use', () => {
  const state = stateAfter(
    AppInfoActions.setParams({ allowedLanguages: ['sv', 'en'] }),
    AppSettingsActions.setLocale('sv'),
  );
  expect(selectLanguages()(state)).toEqual([
    expect.objectContaining({ value: 'sv', label: 'Svenska', selected: true }),
    expect.objectContaining({ value: 'en', label: 'English', selected: false }),
  ]);
});

test('the last two openings are remembered until the red dot is seen', () => {
  const [a, b] = ['2024-05-01T00:00:00.000Z', '2024-05-02T00:00:00.000Z'];
  const opened = stateAfter(AppSettingsActions.setLastOpenTime(a), AppSettingsActions.setLastOpenTime(new Date(b)));
  expect(opened.appSettings).toMatchObject({ lastOpenTime: b, prevLastOpenTime: a });
  const seen = reduceFrom(opened, AppSettingsActions.hideRedDot());
  expect(seen.appSettings).toMatchObject({ lastOpenTime: NOW, prevLastOpenTime: NOW });
});

test('signing out keeps the phone’s own settings', () => {
  const state = stateAfter(
    AppSettingsActions.setLocale('sv'),
    AppSettingsActions.setSavedUserEmail('ann@example.com'),
    AppSettingsActions.setVerifyNumberAlreadySeen(true),
    AppSettingsActions.setIsOverlimitInfoModal(true),
    AppSettingsActions.setLastSavedUserObject({ email: 'ann@example.com' }),
  );
  expect(reduceFrom(state, UserActions.logout()).appSettings).toEqual({
    ...state.appSettings,
    verifyNumberAlreadySeen: false,
    isOverlimitInfoModal: false,
    lastSavedUserObject: {},
    lastOpenTime: TWO_WEEKS_EARLIER,
    prevLastOpenTime: TWO_WEEKS_EARLIER,
  });
});

test('loading the news, and no other list, is a news check', () => {
  const checked = (action: UnknownAction) => select.selectLastNewNewsCheckDate()(stateAfter(action));
  expect(checked(ISActions.getIsDataSuccess('history', []))).toBeNull();
  expect(checked(ISActions.getIsDataSuccess('news', []))).toBe(NOW);
  expect(checked(ISActions.refreshIsSuccess('news', []))).toBe(NOW);
});

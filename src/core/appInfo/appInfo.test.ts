import { deviceFacts } from '#/platform/deviceFacts';
import { reduceFrom, stateAfter } from '#test/stateAfter';
import type { AppInfoRecord, CountryListEntry, MarketParams } from './AppInfoRecord';
import * as select from './appInfoSelectors';
import { AppInfoActions } from './appInfoSlice';

const sweden: AppInfoRecord = {
  params: {},
  version: { android: '5.2.0', ios: '5.1.0', soft_android: '5.3.0' },
  exchangeRates: { SEK: 10 },
  pointsRates: { SEK: 100 },
  paramsByCountry: { SE: { defaultPhoneCode: 'SE' }, NO: { defaultPhoneCode: 'NO' } },
};

test('an unchanged answer keeps the record, a changed one replaces it but for the rates', () => {
  const loaded = stateAfter(AppInfoActions.setAppInfo(sweden, 'e1'), AppInfoActions.getApplicationInfo());
  expect(select.selectAppInfoInProgress()(loaded)).toBe(true);

  const answer = { data: { params: {}, exchangeRates: { SEK: 11 } }, etag: 'e2' };
  const unchanged = reduceFrom(loaded, AppInfoActions.getApplicationInfoSuccess({ ...answer, isChanged: false }));
  expect(unchanged.appInfo).toMatchObject({ appInfo: sweden, etag: 'e1', appInfoInProgress: false });

  const changed = reduceFrom(loaded, AppInfoActions.getApplicationInfoSuccess({ ...answer, isChanged: true }));
  expect(changed.appInfo).toMatchObject({ appInfo: answer.data, etag: 'e2', exchangeRates: { SEK: 10 } });
});

test('before the first answer everything has a usable value', () => {
  const state = stateAfter();
  expect(select.selectDefaultLanguage()(state)).toBe('en');
  expect(select.selectAllowedLanguages()(state)).toEqual([]);
  expect(select.selectTermsOfUseLink()(state)).toBe('');
  expect(select.selectTermsOfUseLastUpdate()(state)).toBeNull();
  expect(select.selectDefaultPhoneCode()(state)).toBeUndefined();
  expect(select.selectVoucherTimeout()(state)).toBe(15 * 60000);
});

test('numbers that the server writes as text are numbers', () => {
  const params: MarketParams = { VOUCHER_TIMEOUT: '5', STATION_DISTANCE_FOR_SCAN: '300' };
  const state = stateAfter(AppInfoActions.setParams(params));
  expect(select.selectVoucherTimeout()(state)).toBe(300000);
  expect(select.selectStationDistanceForScan()(state)).toBe(300);
});

test('a market that names no fee and no limit has none', () => {
  expect(select.selectAppInfoParamsServiceFee()(stateAfter())).toBeUndefined();
  const state = stateAfter(AppInfoActions.setAppInfo({ params: {}, paramsByCountry: { SE: {} } }, null));
  expect(select.selectAppInfoParamsServiceFee()(state)).toBe(0);
  expect(select.selectRedeemTransferLimitWeeks()(state)).toBe(0);
});

test('countries with a market lead the list in their order, then all follow as sent', () => {
  const country = (countryCode: string, rest: Partial<CountryListEntry>) =>
    ({ countryCode, active: true, ...rest }) as CountryListEntry;
  const a = country('A', { order: 2 });
  const b = country('B', { order: 1 });
  const c = country('C', { order: 0, is_global: true });
  const hidden = country('D', { order: 0, active: false });
  const list = (data?: CountryListEntry[]) =>
    select.selectSortedAppGlobalCountryList()(stateAfter(AppInfoActions.getAppCountriesSuccess({ data })));

  expect(list([a, b, c, hidden])).toEqual([b, a, { isSeparator: true }, a, b, c]);
  expect(list(undefined)).toEqual([{ isSeparator: true }]);
});

test('versions are those of the platform, and a declined update is remembered for it alone', () => {
  const os = jest.replaceProperty(deviceFacts, 'os', 'android');
  const held = () =>
    stateAfter(
      AppInfoActions.setAppInfo(sweden, null),
      AppInfoActions.setSoftVersion({ ios: '5.0.0' }),
      AppInfoActions.setSoftVersion({ android: '5.3.0' }),
    );
  expect(select.selectLatestAppVersion()(held())).toBe('5.2.0');
  expect(select.selectPrevSoftAppVersion()(held())).toBe('5.3.0');
  os.replaceValue('ios');
  expect(select.selectPrevSoftAppVersion()(held())).toBe('5.0.0');
  os.restore();
});

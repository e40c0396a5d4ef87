import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppActions } from '#/core/app/appSlice';
import type { CountryListEntry } from '#/core/appInfo/AppInfoRecord';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { DeviceActions } from '#/core/device/deviceSlice';
import { CountryButton } from '#/features/onboarding/components/CountryButton';
import { localization } from '#/platform/localization';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { Window } from '#test/sheetStage';
import { ChangeCountryBS } from './ChangeCountryBS';
import { fittingLanguage } from './fittingLanguage';

jest.useFakeTimers();

const mockGeo = { here: {}, ip: {} };
jest.mock('#/services/geolocation/getUserLocation', () => ({
  getUserLocation: async () => ({ coords: { latitude: 52.5, longitude: 13.4 } }),
}));
jest.mock('#/services/geolocation/userGeoInfo', () => ({
  getUserGeoInfoByCoords: async () => mockGeo.here,
  getUserGeoInfoByIP: async () => mockGeo.ip,
}));

const countries = [
  { countryCode: 'US', name: 'United States', active: true, is_global: true },
  { countryCode: 'CA', name: 'Canada', active: true, is_global: true },
] as CountryListEntry[];

const question = () => screen.queryByText('Change country?');

async function start(
  appCountry: string,
  country_code: string,
  country: string,
  here: object = { country_code, country },
) {
  Object.assign(mockGeo, { here, ip: { country_code } });
  const store = makeStore();
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  store.dispatch(AppSettingsActions.setCountry(appCountry));
  store.dispatch(AppInfoActions.getAppCountriesSuccess({ data: countries }));
  store.dispatch(DeviceActions.setPermission('location', 'granted'));
  const { Navigator, Screen } = createStackNavigator();
  renderIn(
    store,
    <Window>
      <SheetHost>
        <NavigationContainer>
          <Navigator>
            <Screen name="ScannerInit" component={ChangeCountryBS} />
          </Navigator>
        </NavigationContainer>
      </SheetHost>
    </Window>,
  );
  await act(() => jest.advanceTimersByTimeAsync(100));
  return store;
}

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation()); // the sheet component misses its native scroll view

test.each([
  ['a market of its own', 'SE', 'DE', 'Germany', true],
  ['the same country', 'SE', 'SE', 'Sweden', false],
  ['the same country by its other code', 'UK', 'GB', 'United Kingdom (the)', false],
  ['no market, which the global one serves', 'SE', 'US', 'United States of America (the)', true],
  ['no market', 'SE', 'CA', 'Canada', false],
])('a phone in a country with %s', async (_kind, appCountry, code, name, isAsked) => {
  await start(appCountry, code, name);
  expect(Boolean(question())).toBe(isAsked);
});

test('a phone that only its own geocoder can place asks whether to change the country', async () => {
  await start('FI', 'IT', 'Italy', { countryCode: 'IT', country: 'Italia', source: 'rng' });
  expect(question()).toBeTruthy();
});

test('who has travelled while the app was away is asked whether to change the country when they come back', async () => {
  const store = await start('SE', 'SE', 'Sweden');
  mockGeo.here = { country_code: 'ES', country: 'Spain' };
  act(() => void store.dispatch(AppSettingsActions.setLastOpenTime(Date.now())));
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(question()).toBeTruthy();
});

test('moving the app changes country and language, and the question is settled for today', async () => {
  const store = await start('SE', 'NL', 'Netherlands (the)');
  expect(screen.getByText(/Netherlands\./)).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Yes, change country' }));
  const { appSettings, appNotification } = store.getState();
  expect(appSettings).toMatchObject({ selectedCountry: 'NL', countryMismatchShown: { wasVisible: true } });
  expect(appNotification.notifications).toMatchObject([{ message: 'Country set to Netherlands.', toaster: true }]);
});

test('who moves while the list of countries is missing finds the app in the new one', async () => {
  const store = await start('SE', 'NL', 'Netherlands (the)');
  act(() => {
    store.dispatch(AppInfoActions.getAppCountriesSuccess({ data: undefined }));
    store.dispatch(AppSettingsActions.setSecondaryCountry({ countryCode: 'SE', name: 'Sweden' }));
  });
  fireEvent.press(screen.getByRole('button', { name: 'Yes, change country' }));
  renderIn(store, <CountryButton onPress={jest.fn()} />);
  expect(screen.getByRole('button', { name: /^Netherlands/ })).toBeTruthy();
});

test('who comes home to a country of the global market gets back to it', async () => {
  const store = await start('SE', 'US', 'United States of America (the)');
  fireEvent.press(screen.getByRole('button', { name: 'Yes, change country' }));
  expect(selectAppCountry()(store.getState())).toBe('US');
  expect(store.getState().appSettings.selectedCountry).toBe('GLOBAL');
});

test('who has chosen English on a Swedish phone still reads it after a stay in another market', async () => {
  jest.spyOn(localization, 'preferredLocales').mockReturnValue([{ languageCode: 'sv', languageTag: 'sv' }]);
  const store = await start('SE', 'GB', 'United Kingdom (the)');
  const paramsByCountry = { SE: { allowedLanguages: ['sv', 'en'] }, UK: { allowedLanguages: ['en_GB'] } };
  async function move() {
    await act(() => jest.advanceTimersByTimeAsync(100));
    fireEvent.press(screen.getByRole('button', { name: 'Yes, change country' }));
    return store.getState().appSettings.locale;
  }
  act(() => {
    store.dispatch(AppInfoActions.setAppInfo({ params: {}, paramsByCountry } as never, null));
    store.dispatch(AppSettingsActions.setLocale('en'));
  });
  expect(await move()).toBe('en_GB');
  mockGeo.here = { country_code: 'SE', country: 'Sweden' };
  act(() => void store.dispatch(AppSettingsActions.setCountryMismatchShown({ date: null, wasVisible: null })));
  expect(await move()).toBe('en');
});

test.each([
  ['en', 'en', ['de', 'en'], 'en'],
  ['en_global', 'en', ['de', 'en'], 'en'],
  ['en_GB', 'sv', ['de', 'en'], 'en'],
  ['en', 'en', ['fr', 'en_global'], 'en_global'],
  ['sv', 'tr', ['de', 'en', 'tr'], 'tr'],
  ['en_GB', 'tr', ['de', 'en', 'tr'], 'tr'], // the only language of where they were
  ['sv', 'en', ['de', 'fr'], 'de'],
  ['sv', 'en', undefined, 'sv'],
])('who reads %s on a phone in %s gets of %s: %s', (current, languageCode, allowedLanguages, expected) => {
  jest.spyOn(localization, 'preferredLocales').mockReturnValue([{ languageCode, languageTag: languageCode }]);
  expect(fittingLanguage('DE', [current, null], { DE: { allowedLanguages, defaultLanguage: 'de' } as never })).toBe(
    expected,
  );
});

import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppActions } from '#/core/app/appSlice';
import type { CountryListEntry } from '#/core/appInfo/AppInfoRecord';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { localization } from '#/platform/localization';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { registrationSteps } from '../registrationSteps';
import { NewChooseLanguage } from './NewChooseLanguage';

const { setLocale, setSecondaryCountry, setCountry, setTobrinOnboardingSeen } = AppSettingsActions;

const entry = (countryCode: string, name: string, defaultLanguage = ''): CountryListEntry => ({
  countryCode,
  name,
  defaultLanguage,
  flag: '',
  active: true,
  order: 1,
});
const sweden = entry('SE', 'Sweden', 'sv');
const norway = entry('NO', 'Norway', 'no');
const japan = entry('JP', 'Japan');

const phone = (language: string, country: string) => {
  jest.spyOn(localization, 'preferredLocales').mockReturnValue([{ languageCode: language, languageTag: language }]);
  jest.spyOn(localization, 'country').mockReturnValue(country);
};

/** Opens the chooser on a phone that may have stored a country before. */
function open(props: Parameters<typeof NewChooseLanguage>[0], stored?: CountryListEntry, language = 'en') {
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  const languages = { SE: ['sv', 'en'], NO: ['no', 'en'], GLOBAL: ['en_global', 'es'] };
  const paramsByCountry = Object.fromEntries(
    Object.entries(languages).map(([code, allowedLanguages]) => [code, { allowedLanguages }]),
  );
  store.dispatch(AppInfoActions.setAppInfo({ params: {}, paramsByCountry }, null));
  store.dispatch(AppInfoActions.getAppCountriesSuccess({ data: [sweden, norway, japan] }));
  store.dispatch(setCountry(stored === japan ? 'GLOBAL' : 'SE'));
  if (stored) {
    store.dispatch(setSecondaryCountry(stored));
    store.dispatch(setLocale(language));
    store.dispatch(setTobrinOnboardingSeen(true));
  }
  actions.length = 0;
  renderIn(store, <NewChooseLanguage {...props} />);
  return actions;
}

const goOn = () => fireEvent.press(screen.getByText('Continue'));

afterEach(() => jest.restoreAllMocks());

test.each([
  ['nb', 'NO', norway, 'no'],
  ['fr', 'NO', norway, 'no'],
  ['en', 'FR', sweden, 'en'],
  ['es', 'JP', japan, 'es'],
  ['sv', 'JP', japan, 'en_global'],
])('a phone in "%s" from %s starts with %j', (language, region, country, chosen) => {
  phone(language, region);
  const setRegistrationStep = jest.fn();
  const actions = open({ setRegistrationStep });
  goOn();
  const market = country === japan ? 'GLOBAL' : country.countryCode;
  // The market's workflow reads the country, which therefore comes first.
  expect(actions).toEqual([
    setLocale(chosen),
    setSecondaryCountry(country),
    setCountry(market),
    setTobrinOnboardingSeen(true),
  ]);
  expect(setRegistrationStep).toHaveBeenCalledWith(registrationSteps.loginOrCreateAccount);
});

test('the sheet begins with the language that was chosen before, not with the phone’s', () => {
  phone('en', 'SE');
  const actions = open({ close: jest.fn() }, sweden, 'sv');
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Svenska');
  goOn();
  expect(actions).toEqual([]);
});

test('in the sheet, nothing is saved when nothing was changed', () => {
  phone('en', 'SE');
  const close = jest.fn();
  const actions = open({ close }, sweden);
  fireEvent.press(screen.getByText('Svenska'));
  fireEvent.press(screen.getByText('English'));
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('English');
  actions.length = 0;
  goOn();
  expect(close).toHaveBeenCalled();
  expect(actions).toEqual([]);
});

test('who has no country yet waits for the list, which is asked for again: at first, by hand, and with the network', () => {
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  const { getAppCountries, getAppCountriesError, getAppCountriesSuccess } = AppInfoActions;
  store.dispatch(getAppCountries());
  store.dispatch(getAppCountriesError('down'));
  actions.length = 0;
  renderIn(store, <NewChooseLanguage />);
  expect(actions).toEqual([getAppCountries()]);
  expect(screen.getByLabelText('Loading...')).toBeTruthy();
  act(() => void store.dispatch(getAppCountriesError('down')));
  expect(screen.queryByText('Continue')).toBeNull();
  fireEvent.press(screen.getByText('Try again'));
  expect(actions.at(-1)).toEqual(getAppCountries());
  act(() => void store.dispatch(getAppCountriesError('down')));
  act(() => void store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' })));
  expect(actions.at(-1)).toEqual(getAppCountries());
  act(() => void store.dispatch(getAppCountriesSuccess({ data: [sweden] })));
  expect(screen.getByText('Continue')).toBeTruthy();
});

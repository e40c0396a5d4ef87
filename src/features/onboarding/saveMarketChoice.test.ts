import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { saveMarketChoice, type MarketChoice } from './saveMarketChoice';

const { setCountry, setLocale, setSecondaryCountry } = AppSettingsActions;
const stored = { market: 'GLOBAL', language: 'es', country: { countryCode: 'AR' } };
const mexico = { countryCode: 'MX' };
const notice = AppNotificationActions.addNotification({
  message: 'Set',
  variant: 'success',
  icon: 'check',
  toaster: true,
});

test.each<[string, Partial<MarketChoice>, unknown[]]>([
  ['a language', { language: 'de' }, [setLocale('de'), notice]],
  ['a country, which the market then reads', { country: mexico }, [setSecondaryCountry(mexico), setCountry('GLOBAL')]],
  ['a market', { market: 'ES' }, [setCountry('ES'), setLocale('en'), setLocale('sv'), setLocale('es')]],
])('saves %s', async (_case, change, actions) => {
  const dispatch = jest.fn();
  await saveMarketChoice(dispatch, { stored, chosen: { ...stored, ...change }, notice: 'Set' });
  expect(dispatch.mock.calls.flat()).toEqual(actions);
});

import { balanceMinimums } from '#/core/limits';
import { normalizeAppInfo } from './appInfo';

const level = { system_id: 'SHOW_CASH', name: 'Cash', type: 'access', start_date: null, end_date: '2024-06-01' };

const answer = {
  success: true,
  serverDateTime: 'now',
  result: {
    privacy_policy: { link: '/privacy' },
    term_of_user: { link: '/terms' },
    exchange_rate: [
      { currency: 'SEK', rate: 9 },
      { currency: 'EUR', rate: 1 },
      { currency: 'SEK', rate: 10 },
    ],
    points_rate: [{ currency: 'SEK', rate: 100 }],
    params: {
      SE: {
        languages: ['sv', 'en'],
        phoneCodes: ['SE'],
        defaultLanguage: 'sv',
        accessAndCampaign: [
          { ...level, name: 'Old' },
          { ...level, show_beta_flag: true },
        ],
        app_version: { android: '5.2.0' },
        BALANCE_TRANSFER_COINS_MIN: 0,
        BALANCE_REDEEM_CASH_MIN: 50,
        REDEEMS_FEE: 5,
      },
      NO: { languages: ['no'] },
    },
    news: 'passes',
  },
};

const accessLevels = {
  SHOW_CASH: {
    id: 'SHOW_CASH',
    name: 'Cash',
    type: 'access',
    startDate: null,
    endDate: '2024-06-01',
    show_beta_flag: true,
  },
};

const sweden = {
  allowedLanguages: ['sv', 'en'],
  allowedPhoneCountryCodes: ['SE'],
  defaultLanguage: 'sv',
  accessLevels,
  app_version: { android: '5.2.0' },
  BALANCE_TRANSFER_COINS_MIN: 0,
  BALANCE_REDEEM_CASH_MIN: 50,
  REDEEMS_FEE: 5,
};

const shared = {
  privacyPolicy: { link: '/privacy' },
  termsOfUse: { link: '/terms' },
  exchangeRates: { SEK: 10, EUR: 1 },
  pointsRates: { SEK: 100 },
  paramsByCountry: { SE: sweden, NO: { allowedLanguages: ['no'], accessLevels: {} } },
  news: 'passes',
};

test('the market in force gives the parameters, the version and the smallest amounts', () => {
  expect(normalizeAppInfo(answer, 'SE')).toEqual({
    result: {
      ...shared,
      params: sweden,
      accessLevels,
      allowedLanguages: ['sv', 'en'],
      allowedPhoneCountryCodes: ['SE'],
      defaultLanguage: 'sv',
      version: { android: '5.2.0' },
    },
  });
  expect(balanceMinimums).toMatchObject({ BALANCE_TRANSFER_COINS_MIN: 0, BALANCE_REDEEM_CASH_MIN: 50 });
});

test('a market that the service does not know has empty parameters', () => {
  expect(normalizeAppInfo(answer, 'FI')).toEqual({
    result: { ...shared, params: { accessLevels: {} }, accessLevels: {} },
  });
});

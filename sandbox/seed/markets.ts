import { helpArticles } from './helpArticles';

export type AccessLevel = {
  system_id: string;
  name: string;
  type: string;
  start_date?: string;
  end_date?: string;
  extra?: Record<string, unknown>;
  show_beta_flag?: boolean;
};

/** The parameters of one market. A test may change any of them, or add one that is missing here. */
export type Market = {
  languages: string[];
  defaultLanguage: string;
  phoneCodes: string[];
  defaultPhoneCode: string;
  accessAndCampaign: AccessLevel[];
  disable_server: boolean;
  [parameter: string]: unknown;
};

const access = (...systemIds: string[]): AccessLevel[] =>
  systemIds.map((system_id) => ({ system_id, name: system_id.toLowerCase().replaceAll('_', ' '), type: 'access' }));

const storeOrder: AccessLevel = {
  system_id: 'REWARD_PAGE_TAB_ORDER',
  name: 'order of the rewards store',
  type: 'reward_page_tab_order',
  extra: {
    reward_page_tab_order: ['explore', 'coupons', 'money', 'partners', 'donate', 'transfer', 'cashback', 'challenges'],
  },
};

const commonAccess = access(
  'SHOW_POINTS',
  'SHOW_VOUCHERS',
  'SHOW_PARTNERS',
  'SHOW_CHALLENGES',
  'SHOW_MISSIONS',
  'SHOW_CONTENT_CARD_REWARDS',
  'SHOW_CONTENT_CARD_SCANNER',
  'SHOW_CONTENT_CARD_DASHBOARD',
  'SHOW_CONTENT_CARD_ONBOARDING',
  'SHOW_PENDING_POINTS',
  'SHOW_RATE_MODAL',
  'SHOW_STREAKS',
  'SHOW_LOTTERY',
  'SHOW_BARCODELESS_MODE',
  'SHOW_SHOPPING_LIST',
  'SHOW_SHOPPING_LIST_IN_PRODUCT_CARD',
  'SHOW_HOUSEHOLD',
  'SHOW_IMPACT',
  'SHOW_IMPACT_WIDGETS',
  'SHOW_CREATE_STATION',
  'SHOW_CREATE_STATION_ON_MAP',
  'ML_STATION_REVIEW_AUTOMATIC',
);

/** By market; the euro where none stands here. */
export const currencies: Record<string, string> = {
  SE: 'SEK',
  NO: 'NOK',
  DK: 'DKK',
  UK: 'GBP',
  AE: 'USD',
  GLOBAL: 'USD',
};

export const referralCampaign = { limit: 10, reward: 20 };

const referral: AccessLevel = {
  system_id: 'SHOW_REFERRAL',
  name: 'invite friends',
  type: 'campaign_referral',
  extra: referralCampaign,
};

const withMoney = [
  ...commonAccess,
  ...access(
    'SHOW_CASH',
    'SHOW_CASHBACK',
    'SHOW_DONATION',
    'SHOW_DONATION_CAMPAIGN',
    'SHOW_MONEY_VOUCHERS',
    'SHOW_REDEEM_MONEY',
    'SHOW_MANUAL_REDEEM_MONEY_STORE',
    'SHOW_BANK_ACCOUNT_MANUALLY_ADD',
    'SHOW_TRUSTLY_REDEEM_MONEY',
    'SHOW_PAYPAL_REDEEM_MONEY',
    'SHOW_TRANSFER_COINS',
    'SHOW_TRANSFER_MONEY',
  ),
  referral,
];

/** Where the app's own form takes no account number, typed details go to Trustly. */
const withMoneyByTrustly = [
  ...withMoney.filter(({ system_id }) => system_id !== 'SHOW_BANK_ACCOUNT_MANUALLY_ADD'),
  ...access('SHOW_BANK_ACCOUNT_MANUALLY_ADD_TRUSTLY'),
];

const globalAccess = [...commonAccess, ...access('IS_GLOBAL_MARKET')];

const market = (languages: string[], phoneCodes: string[], accessAndCampaign: AccessLevel[]): Market => ({
  languages,
  defaultLanguage: languages[0]!,
  phoneCodes,
  defaultPhoneCode: phoneCodes[0]!,
  accessAndCampaign: [...accessAndCampaign, storeOrder].map((level) => ({ ...level })),
  disable_server: false,
  app_version: { android: '3.0.0', ios: '3.0.0', soft_android: '3.0.0', soft_ios: '3.0.0' },
  intercom_articles: helpArticles,
  BALANCE_TRANSFER_COINS_MIN: 1,
  BALANCE_TRANSFER_CASH_MIN: 20,
  BALANCE_REDEEM_CASH_MIN: 20,
  BALANCE_DONATION_CASH_MIN: 1,
  REDEEMS_FEE: 5,
  REDEEM_TRANSFER_LIMIT_WEEKS: 1,
  MONEY_VOUCHER_LIMIT_PER_MONTH: 10,
  VOUCHER_TIMEOUT: 15,
  AMOUNT_SCANS: 1284500,
  STATION_DISTANCE_FOR_SCAN: 100,
  MAX_DISTANCE_FOR_CREATE_STATION: 50,
  ML_STATION_THRESHOLD_REJECT: 0.3,
  ML_STATION_THRESHOLD_APPROVE: 0.8,
});

export const markets: Record<string, Market> = {
  GLOBAL: market(
    ['en_global', 'es', 'pt', 'fr', 'ar', 'ru'],
    ['GLOBAL', 'US', 'CA', 'AU', 'IN', 'BR', 'AR', 'JP', 'MX', 'ZA'],
    globalAccess,
  ),
  SE: market(['sv', 'en', 'ar'], ['SE', 'NO', 'DK', 'FI'], [...withMoney, ...access('SHOW_FTI_BLOCK')]),
  NO: market(['no', 'en'], ['NO', 'SE', 'DK'], withMoney),
  FI: market(['fi', 'sv', 'en'], ['FI', 'SE'], withMoney),
  DK: market(
    ['da', 'en'],
    ['DK', 'SE', 'NO'],
    [...withMoney, ...access('SHOW_HOUSEHOLD_MODAL', 'AI_BASED_BIN_CREATION')],
  ),
  UK: market(['en_GB'], ['GB', 'IE'], withMoney),
  DE: market(['de', 'en', 'tr'], ['DE', 'AT', 'CH'], withMoneyByTrustly),
  PT: market(['pt', 'en'], ['PT'], commonAccess),
  ES: market(['es', 'en'], ['ES'], commonAccess),
  RO: market(['ro', 'en'], ['RO'], commonAccess),
  FR: market(['fr', 'en'], ['FR', 'BE'], commonAccess),
  IT: market(['it', 'en'], ['IT'], commonAccess),
  TR: market(['tr', 'en'], ['TR'], commonAccess),
  NL: market(['nl', 'en'], ['NL', 'BE'], commonAccess),
  PL: market(['pl', 'en'], ['PL'], commonAccess),
  BY: market(['ru', 'en'], ['BY'], commonAccess),
  AE: market(['ar', 'en'], ['AE'], commonAccess),
};

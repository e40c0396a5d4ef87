import type { AccessRule } from './accessRules';

/** A feature or campaign switch of a market, kept under its system id. */
export type AccessLevel = AccessRule & {
  id: string;
  name?: string;
  startDate?: string | null;
  endDate?: string | null;
  show_beta_flag?: boolean;
  extra?: {
    reward_page_tab_order?: string[];
    /** Invitations that earn a reward, and the reward for each in the server's base currency. */
    limit?: number;
    reward?: number;
  };
};

export type AccessLevels = Record<string, AccessLevel>;

export type PlatformVersions = Record<'android' | 'ios', string | null>;

/** The newest version for each platform, and the one that is offered as a soft update. */
export type LatestVersions = Partial<Record<'android' | 'ios' | 'soft_android' | 'soft_ios', string>>;

type ServerNumber = number | string | null;

/** What the server sets for one market. */
export type MarketParams = {
  accessLevels?: AccessLevels;
  allowedLanguages?: string[];
  allowedPhoneCountryCodes?: string[];
  defaultLanguage?: string;
  defaultPhoneCode?: string;
  app_version?: LatestVersions;
  /** The service is switched off for the market. */
  disable_server?: boolean;
  /** The help articles of the customer chat. */
  intercom_articles?: { article_key: string; article_id: string }[];
  AMOUNT_SCANS?: ServerNumber;
  BALANCE_DONATION_CASH_MIN?: ServerNumber;
  BALANCE_REDEEM_CASH_MIN?: ServerNumber;
  BALANCE_TRANSFER_CASH_MIN?: ServerNumber;
  BALANCE_TRANSFER_COINS_MIN?: ServerNumber;
  MAX_DISTANCE_FOR_CREATE_STATION?: ServerNumber;
  ML_ENDPOINT?: string;
  ML_ENDPOINT_TOKEN?: string;
  ML_STATION_THRESHOLD_APPROVE?: ServerNumber;
  ML_STATION_THRESHOLD_REJECT?: ServerNumber;
  MONEY_VOUCHER_LIMIT_PER_MONTH?: ServerNumber;
  REDEEMS_FEE?: ServerNumber;
  REDEEM_TRANSFER_LIMIT_WEEKS?: ServerNumber;
  SCAN_POINTS_LIMIT?: ServerNumber;
  STATION_DISTANCE_FOR_SCAN?: ServerNumber;
  VOUCHER_TIMEOUT?: ServerNumber;
};

/** Rates by currency code. */
export type Rates = Record<string, number>;

export type LegalText = { link?: string; data_updated?: string; html?: string };

/** What the server says about the app, with the parameters of the market in force on top. */
export type AppInfoRecord = Pick<
  MarketParams,
  'accessLevels' | 'allowedLanguages' | 'allowedPhoneCountryCodes' | 'defaultLanguage'
> & {
  params: MarketParams;
  paramsByCountry?: Record<string, MarketParams>;
  exchangeRates?: Rates;
  pointsRates?: Rates;
  privacyPolicy?: LegalText;
  termsOfUse?: LegalText;
  version?: LatestVersions;
};

/** A country that the market pickers offer, as the server sends it. */
export type CountryListEntry = {
  countryCode: string;
  name: string;
  flag: string;
  active: boolean;
  is_global?: boolean;
  order: number;
  defaultLanguage: string;
};

import { flags, type FlagDrawing } from '#/assets/flags/flags';
import messages, { type TextDescriptor } from '#/i18n/messages';
import { AppConfig, isAndroid7 } from './AppConfig';
import { settings } from './settings';

type Market = {
  country: TextDescriptor;
  countryCode: string;
  defaultLanguage: string;
  /** Shown where the market is written as text. */
  countryFlag: string;
  img?: FlagDrawing;
};

type Service = {
  endpoint: string;
  endpointAndroid: string;
  client_id: string;
  client_secret: string;
  /** A word behind the market's name in the country sheet. */
  countryPostfix: string;
};

export type MarketEntry = Readonly<Market & Service>;

const { countries } = messages.app.commons;
const { language } = messages.app.form.field;

const isStaging = AppConfig.APP_CHANNEL === 'Staging';

const MARKETS: readonly Market[] = [
  {
    countryCode: 'GLOBAL',
    country: countries.GLOBAL,
    defaultLanguage: 'en_global',
    countryFlag: 'GB',
    img: flags.GLOBAL,
  },
  { countryCode: 'SE', country: countries.SE, defaultLanguage: 'sv', countryFlag: '🇸🇪', img: flags.SE },
  { countryCode: 'NO', country: countries.NO, defaultLanguage: 'no', countryFlag: '🇳🇴', img: flags.NO },
  { countryCode: 'FI', country: countries.FI, defaultLanguage: 'fi', countryFlag: '🇫🇮', img: flags.FI },
  { countryCode: 'DK', country: countries.DK, defaultLanguage: 'da', countryFlag: '🇩🇰', img: flags.DK },
  { countryCode: 'UK', country: countries.UK, defaultLanguage: 'en_GB', countryFlag: '🇬🇧', img: flags.UK },
  { countryCode: 'DE', country: countries.DE, defaultLanguage: 'de', countryFlag: '🇩🇪', img: flags.DE },
  { countryCode: 'PT', country: language.portugal, defaultLanguage: 'pt', countryFlag: '🇵🇹', img: flags.PT },
  { countryCode: 'ES', country: language.spain, defaultLanguage: 'es', countryFlag: '🇪🇸', img: flags.ES },
  { countryCode: 'RO', country: language.romania, defaultLanguage: 'ro', countryFlag: '🇷🇴', img: flags.RO },
  { countryCode: 'FR', country: language.french, defaultLanguage: 'fr', countryFlag: '🇫🇷', img: flags.FR },
  { countryCode: 'IT', country: language.italian, defaultLanguage: 'it', countryFlag: '🇮🇹', img: flags.IT },
  { countryCode: 'TR', country: language.turkish, defaultLanguage: 'tr', countryFlag: '🇹🇷', img: flags.TR },
  { countryCode: 'NL', country: language.dutch, defaultLanguage: 'nl', countryFlag: '🇳🇱', img: flags.NL },
  { countryCode: 'PL', country: language.polish, defaultLanguage: 'pl', countryFlag: '🇵🇱', img: flags.PL },
  {
    countryCode: 'BY',
    country: language.russian,
    defaultLanguage: 'ru',
    countryFlag: '🇧🇾',
    img: isStaging ? flags.RU : undefined,
  },
  { countryCode: 'AE', country: language.arabic_global, defaultLanguage: 'ar', countryFlag: '🇸🇦', img: flags.AE },
];

const production: Service = {
  endpoint: AppConfig.API_URL_SE,
  endpointAndroid: AppConfig.API_URL_FIX_ANDROID7_SE,
  client_id: AppConfig.CLIENT_ID,
  client_secret: AppConfig.CLIENT_SECRET,
  countryPostfix: '',
};

const staging: Service = {
  endpoint: `${settings.stagingHost}/api`,
  endpointAndroid: `${settings.stagingHostAndroid7}/api`,
  client_id: 'testdomain',
  client_secret: AppConfig.CLIENT_SECRET,
  countryPostfix: '',
};

/** The markets of this build, in the order of the country picker. */
export const DOMAINS: MarketEntry[] = [];

/** Adds every market as the staging service offers it. */
export function addDevEnv(): void {
  DOMAINS.push(...MARKETS.map((market) => ({ ...staging, ...market })));
}

if (isStaging) {
  addDevEnv();
  const sweden = MARKETS.find(({ countryCode }) => countryCode === 'SE');
  if (AppConfig.ADD_LOCAL_SERVER_TO_LIST && sweden) {
    DOMAINS.push({
      ...staging,
      ...sweden,
      countryCode: 'sweden.local',
      countryPostfix: 'LOCAL',
      endpoint: AppConfig.API_URL_LOCAL,
      endpointAndroid: AppConfig.API_URL_LOCAL,
    });
  }
} else {
  DOMAINS.push(...MARKETS.map((market) => ({ ...production, ...market })));
}

/** The REST address of a market on this phone. */
export const getEndpointUrlByPlatformAndCountry = ({ endpoint, endpointAndroid }: MarketEntry) =>
  isAndroid7 ? endpointAndroid : endpoint;

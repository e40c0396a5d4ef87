import { flags, type FlagDrawing } from '#/assets/flags/flags';
import messages, { type TextDescriptor } from '#/i18n/messages';
import { keyMirror } from '../data/keyMirror';

const { language, country, currency } = messages.app.form.field;

export type LanguageEntry = {
  value: string;
  label: TextDescriptor;
  icon: FlagDrawing;
  /** Shown before the label in some pickers. */
  flag: string;
  isBeta?: boolean;
};

/** The language choices in picker order. */
export const LANGUAGES: readonly LanguageEntry[] = [
  { value: 'sv', label: language.sweden, flag: '🇸🇪', icon: flags.SE },
  { value: 'no', label: language.norwegian, flag: '🇳🇴', icon: flags.NO },
  { value: 'fi', label: language.finnish, flag: '🇫🇮', icon: flags.FI },
  { value: 'da', label: language.danish, flag: '🇩🇰', icon: flags.DK },
  { value: 'en', label: language.english, flag: '🇬🇧', icon: flags.ENGLISH },
  { value: 'en_global', label: language.english_global, flag: 'Global', icon: flags.ENGLISH },
  { value: 'en_GB', label: language.english, flag: '🇬🇧', icon: flags.ENGLISH },
  { value: 'de', label: language.german_global, flag: '🇩🇪', icon: flags.DE },
  { value: 'pt', label: language.portugese, flag: '🇵🇹', icon: flags.PT },
  { value: 'es', label: language.spanish, flag: '🇪🇸', icon: flags.ES },
  { value: 'ro', label: language.romanian, flag: '🇷🇴', icon: flags.RO },
  { value: 'tr', label: language.turkish, flag: '🇹🇷', icon: flags.TR },
  { value: 'nl', label: language.dutch, flag: '🇳🇱', icon: flags.NL },
  { value: 'fr', label: language.french, flag: '🇫🇷', icon: flags.FR },
  { value: 'it', label: language.italian, flag: '🇮🇹', icon: flags.IT },
  { value: 'pl', label: language.polish, flag: '🇵🇱', icon: flags.PL },
  { value: 'ru', label: language.russian, flag: '🇷🇺', icon: flags.RU },
  { value: 'ar', label: language.arabic_global, flag: '🇸🇦', icon: flags.AE },
];

/** The countries of a bank account. */
export const COUNTRIES = [
  { label: country.se, value: 'SE' },
  { label: country.no, value: 'NO' },
  { label: country.us, value: 'US' },
  { label: country.fi, value: 'FI' },
  { label: country.dk, value: 'DK' },
  { label: country.uk, value: 'UK' },
  { label: country.es, value: 'ES' },
  { label: country.fr, value: 'FR' },
  { label: country.it, value: 'IT' },
  { label: country.de, value: 'DE' },
  { label: country.global, value: 'GLOBAL' },
] as const;

type CodeMap<Value> = { readonly [code: string]: Value | undefined };

const APP_COUNTRIES = [
  ...['SE', 'NO', 'FI', 'DK', 'UK', 'GLOBAL', 'DE', 'PT', 'ES'],
  ...['RO', 'FR', 'NL', 'IT', 'TR', 'PL', 'RU', 'BY', 'AE'],
];

/** The countries whose market has a test service of its own, such as "no.dev". */
const TESTED_COUNTRIES = ['GLOBAL', 'NO', 'FI', 'DK', 'UK', 'DE', 'PT', 'ES', 'RO', 'RU', 'PL', 'BY', 'AE'];

/** From a market's code to the app country; the United Kingdom is "UK" here, never "GB". */
export const COUNTRY_MAP: CodeMap<string> = {
  ...keyMirror(...APP_COUNTRIES),
  ...Object.fromEntries(TESTED_COUNTRIES.map((country) => [`${country.toLowerCase()}.dev`, country])),
  'sweden.dev': 'SE',
  'sweden.local': 'SE',
  'eu.dev': 'SE',
};

export const CURRENCIES = [
  { label: currency.sek, value: 'SEK' },
  { label: currency.usd, value: 'USD' },
  { label: currency.nok, value: 'NOK' },
  { label: currency.eur, value: 'EUR' },
  { label: currency.dkk, value: 'DKK' },
  { label: currency.gbp, value: 'GBP' },
] as const;

export type CurrencyFormat = {
  /** Written with the amount. */
  mark: string;
  before: boolean;
  space: boolean;
};

/** How an amount is written, by ISO code or short symbol. */
export const CURRENCY_MAP: CodeMap<CurrencyFormat> = {
  SEK: { mark: 'SEK', before: false, space: true },
  NOK: { mark: 'NOK', before: false, space: true },
  DKK: { mark: 'DKK', before: false, space: true },
  kr: { mark: 'kr', before: false, space: false },
  USD: { mark: '$', before: true, space: true },
  EUR: { mark: '€', before: true, space: true },
  GBP: { mark: '£', before: true, space: false },
  $: { mark: '$', before: true, space: false },
  '€': { mark: '€', before: true, space: false },
  '£': { mark: '£', before: true, space: false },
};

/** Languages of a phone that the app starts in. The others are reached through a market or the picker. */
export const SUPPORTED_APP_LANGUAGES: readonly string[] = [
  'en',
  'en_global',
  'en_gb',
  'en_GB',
  'ar',
  'sv',
  'no',
  'fi',
  'da',
  'pt',
  'es',
  'ro',
  'de',
  'ru',
  'pl',
];

/** Regions of a phone that become its first country. */
export const SUPPORTED_APP_REGIONS: readonly string[] = ['US', ...APP_COUNTRIES];

/** From the app's language to the date library's locale. */
export const MOMENT_MAP_LANGUAGES: CodeMap<string> = {
  en: 'en',
  en_gb: 'en',
  en_GB: 'en',
  ar: 'ar',
  sv: 'sv',
  no: 'nn',
  fi: 'fi',
  da: 'da',
  en_global: 'en',
  de: 'de',
  pt: 'pt',
  es: 'es',
  ro: 'ro',
  ru: 'ru',
  pl: 'pl',
  fr: 'fr',
  it: 'it',
  nl: 'nl',
  tr: 'tr',
};

/** Hours from UTC by app country, the same all year. */
export const OFFSET_BY_COUNTRY: CodeMap<number> = {
  SE: 2,
  FI: 2,
  BY: 3,
  UTC: 0,
  GLOBAL: 0,
  US: -4,
  NO: 1,
  DK: 2,
  DE: 2,
  PT: 1,
  ES: 1,
  RO: 2,
  FR: 1,
  NL: 1,
  IT: 1,
  TR: 3,
  PL: 1,
  RU: 3,
  ZH: 8,
};

const region = (latitude: number, longitude: number) => ({
  latitude,
  longitude,
  latitudeDelta: 0.012,
  longitudeDelta: 0.012,
});
export type MapRegion = ReturnType<typeof region>;

const losAngeles = region(34.052235, -118.243683);

/** Where the station map starts while the user's position is unknown, by app country. */
export const DEFAULT_POSITION: CodeMap<MapRegion> & { SE: MapRegion } = {
  GLOBAL: losAngeles,
  US: losAngeles,
  SE: region(59.334591, 18.06324),
  NO: region(59.911491, 10.757933),
  FI: region(60.192059, 24.945831),
  DK: region(55.676098, 12.568337),
  UK: region(53.483959, -2.244644),
  AE: region(23.424076, 53.847818),
};

const { monday, tuesday, wednesday, thursday, friday, saturday, sunday } = messages.app.common;

/** The weekdays as the server names them. */
export const DAYS: CodeMap<TextDescriptor> = {
  Monday: monday.Full,
  Tuesday: tuesday.Full,
  Wednesday: wednesday.Full,
  Thursday: thursday.Full,
  Friday: friday.Full,
  Saturday: saturday.Full,
  Sunday: sunday.Full,
};

export type Country = {
  countryCode: string;
  name: string;
  flag: string;
  active: boolean;
  is_global: boolean;
  order: number;
  defaultLanguage: string;
};

const flagOf = (region: string) =>
  String.fromCodePoint(...[...region].map((letter) => 0x1f1e6 + letter.charCodeAt(0) - 'A'.charCodeAt(0)));

const MARKETS: [code: string, name: string, defaultLanguage: string][] = [
  ['SE', 'Sweden', 'sv'],
  ['NO', 'Norway', 'no'],
  ['FI', 'Finland', 'fi'],
  ['DK', 'Denmark', 'da'],
  ['UK', 'United Kingdom', 'en_GB'],
  ['DE', 'Germany', 'de'],
  ['PT', 'Portugal', 'pt'],
  ['ES', 'Spain', 'es'],
  ['RO', 'Romania', 'ro'],
  ['FR', 'France', 'fr'],
  ['IT', 'Italy', 'it'],
  ['TR', 'Türkiye', 'tr'],
  ['NL', 'Netherlands', 'nl'],
  ['PL', 'Poland', 'pl'],
  ['BY', 'Belarus', 'ru'],
  ['AE', 'United Arab Emirates', 'ar'],
];

const OF_THE_GLOBAL_MARKET: [code: string, name: string, defaultLanguage: string][] = [
  ['AR', 'Argentina', 'es'],
  ['AU', 'Australia', 'en_global'],
  ['BR', 'Brazil', 'pt'],
  ['CA', 'Canada', 'en_global'],
  ['IN', 'India', 'en_global'],
  ['JP', 'Japan', 'en_global'],
  ['MX', 'Mexico', 'es'],
  ['US', 'United States', 'en_global'],
  ['ZA', 'South Africa', 'en_global'],
];

/** What the country pickers offer, by name: the markets, and countries that the global market serves. */
export const countries: Country[] = [...MARKETS, ...OF_THE_GLOBAL_MARKET]
  .sort(([, one], [, other]) => one.localeCompare(other, 'en'))
  .map(([countryCode, name, defaultLanguage], index) => ({
    countryCode,
    name,
    flag: flagOf(countryCode === 'UK' ? 'GB' : countryCode),
    active: true,
    is_global: !MARKETS.some(([code]) => code === countryCode),
    order: index + 1,
    defaultLanguage,
  }));

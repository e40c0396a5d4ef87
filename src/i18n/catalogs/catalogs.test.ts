import { LANGUAGES } from '#/core/config/locales';
import { APP_LINK_HOST, SUPPORT_EMAIL, WEB_SITE } from '../addresses';
import type { TextCatalog, TextId } from '../descriptorTree';
import { loadLocaleData } from '../loadLocaleData';
import en from './en';

/** Whoever builds the app has addresses of their own. Here one holds another, and both brands share a mailbox. */
jest.mock('../addresses', () => ({
  SUPPORT_EMAIL: 'help@own.example',
  WEB_SITE: 'own.example/home',
  APP_LINK_HOST: 'own.example',
  NORWEGIAN_SITE: 'no.own.example/home',
  UK_BRAND: {
    name: 'Mazurel',
    supportEmail: 'help@own.example',
    webSite: 'uk.example',
    appLinkHost: 'go.uk.example',
  },
}));

const ids = Object.keys(en) as TextId[];
const translated = LANGUAGES.map(({ value }) => value).filter((code) => !code.startsWith('en'));

/** A number, a link or the user's own words follow these on the same line. */
const CONTINUED: TextId[] = [
  'app.donations.suggestOrgPlaceholder',
  'app.overlay.card.treasure.before',
  'app.phoneVerification.sentCodeTo',
  'app.phoneVerification.youEntered',
  'app.scanner.barcodeless.infoSheet.brandsHeading',
  'app.stations.stationDetails.openStreetmapCopyright.text1',
];

const OWN_LETTERS: Record<string, RegExp> = { ar: /\p{Script=Arabic}/u, ru: /\p{Script=Cyrillic}/u };

/** Names that no language translates, and that have more than one word. */
const NAMES = /Google Play|App store|GB Glace|Open ?Street ?Map|Apple ID|PayPal ID|\S+@\S+|(https:|own\.)\S+|{\w+}/gi;

const placeholders = (text: string) => [...new Set(text.match(/{[^}]*}/g))].sort();
const flag = (text: string) => text.match(/^\p{Regional_Indicator}{2} /u)?.[0];
const words = (text: string): string[] => text.replace(NAMES, ' ').match(/\p{L}+/gu) ?? [];

/** Whether three words in a row are those of the English text. */
function keepsEnglish(text: string, english: string) {
  const line = ` ${words(text).join(' ')} `;
  return words(english).some((_, at, all) => at >= 2 && line.includes(` ${all.slice(at - 2, at + 1).join(' ')} `));
}

describe.each(translated)('the catalog %s', (code) => {
  let catalog: TextCatalog;
  beforeAll(async () => {
    catalog = (await loadLocaleData(code))!;
  });

  /** The texts that break a rule. */
  const those = (isBroken: (text: string, english: string, id: TextId) => boolean) =>
    ids.filter((id) => isBroken(catalog[id], en[id], id)).map((id) => `${id}: ${catalog[id]}`);

  test('has the English ids in their order, each with a text', () => {
    expect(ids.filter((id) => !catalog[id])).toEqual([]);
    expect(Object.keys(catalog)).toEqual(ids);
  });

  test('shows every value that the English text shows', () => {
    expect(those((text, english) => placeholders(text).join() !== placeholders(english).join())).toEqual([]);
    expect(those((text) => /[{}]|''/.test(text.replace(/{\w+}/g, '')))).toEqual([]);
  });

  test('keeps addresses, flags and names', () => {
    expect(those((text, english) => english === SUPPORT_EMAIL && text !== english)).toEqual([]);
    for (const address of [`https://${APP_LINK_HOST}/launch`, WEB_SITE]) {
      expect(
        those((text, english) => /^\S+$|https:/.test(english) && english.endsWith(address) && !text.endsWith(address)),
      ).toEqual([]);
    }
    expect(those((text, english) => flag(text) !== flag(english))).toEqual([]);
    expect(those((text, english) => english.includes('Tobrin') && !/Tobrin|توبرين/.test(text))).toEqual([]);
    expect(catalog['app.user.register.default.lastName']).toBe('Flitt');
    expect(catalog['app.settings.placeholder.lastName']).toContain('Daroderor');
  });

  test('ends with a blank just where something follows', () => {
    expect(those((text, _, id) => text.endsWith(' ') !== CONTINUED.includes(id))).toEqual([]);
  });

  test('has one kind of apostrophe', () => {
    expect(["'", '’'].map((kind) => those((text) => text.includes(kind)))).toContainEqual([]);
  });

  test('leaves no sentence in English', () => {
    expect(those(keepsEnglish)).toEqual([]);
    expect(those((text) => words(text).length > 2 && OWN_LETTERS[code]?.test(text) === false)).toEqual([]);
  });
});

test('the UK has the English texts under its own brand', async () => {
  const catalog = (await loadLocaleData('en_GB'))!;
  expect(Object.values(catalog).filter((text) => /tobrin/i.test(text))).toEqual([]);
  const isBranded = (id: TextId) => /Tobrin|(?<!@)own\.example/.test(en[id]);
  expect(ids.filter((id) => catalog[id] !== en[id])).toEqual(ids.filter(isBranded));
  expect(catalog['app.trophies.share.note']).toContain('https://go.uk.example/launch');
  expect(catalog['app.scannerReceiptShare.card.link']).toBe('uk.example');
});

test.each(['en_gb', 'xx', 'constructor'])('there is no catalog for %s', async (code) => {
  expect(await loadLocaleData(code)).toBeUndefined();
});

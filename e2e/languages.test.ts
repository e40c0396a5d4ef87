import type { Page } from '@playwright/test';
import ar from '#/i18n/catalogs/ar';
import en from '#/i18n/catalogs/en';
import fi from '#/i18n/catalogs/fi';
import fr from '#/i18n/catalogs/fr';
import ru from '#/i18n/catalogs/ru';
import tr from '#/i18n/catalogs/tr';
import type { TextCatalog, TextId } from '#/i18n/descriptorTree';
import { demoUser } from '#sandbox/seed/users';
import { button, heading, press, tab, textBox } from './support/controls';
import { openSettings } from './support/openSettings';
import { readSnapshot } from './support/readSnapshot';
import { switchMarket } from './support/switchMarket';
import { signIn } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

type Name = 'arabic_global' | 'finnish' | 'french' | 'russian' | 'turkish';

/** In the settings, whose texts are `now`. */
async function choose(page: Page, now: TextCatalog, name: Name) {
  const title = now['app.form.field.language.title'];
  await press(page, title, new RegExp(`^${title}.`));
  await page.getByRole('dialog').getByText(now[`app.form.field.language.${name}`]).click();
  await press(page, now['app.countryLanguage.categories.buttons.save'], now['app.commons.navigation.yes']);
}

const birthday = (page: Page, now: TextCatalog) => button(page, new RegExp(`^${now['app.form.field.dateOfBirth']}`));

async function expectBirthday(page: Page, now: TextCatalog, month: string) {
  await press(page, now['app.settings.info.title']);
  await expect(birthday(page, now)).toContainText(month);
}

/** Also what lies below the screen in front. */
const everythingDrawn = (page: Page) =>
  page.evaluate(() => {
    const named = [...document.querySelectorAll('[aria-label]')].map(({ ariaLabel }) => ariaLabel);
    const walker = document.createTreeWalker(document.getElementById('root')!, NodeFilter.SHOW_TEXT);
    while (walker.nextNode()) named.push(walker.currentNode.textContent);
    return named.map((text) => text ?? '');
  });

const ENGLISH_MONTH = /January|February|March|April|May|June|July|August|September|October|November|December/;
const ENGLISH_TEXTS = Object.entries(en).flatMap(([id, text]): string[] => (text === ru[id as TextId] ? [] : [text]));
const isEnglish = (text: string) => ENGLISH_TEXTS.includes(text) || ENGLISH_MONTH.test(text);

/** Each with something of the service's that shows once it has loaded. */
const TABS = [
  ['app.bottomTabbar.journey.text', 'Tin hero'],
  ['app.bottomTabbar.rewards.text', 'A cinnamon bun'],
  ['app.profile.header.title', 'Demo Recycler'],
] as const;

test.beforeEach(({ sandbox }) => {
  sandbox.state.markets.UK!.languages.push('ar', 'fi', 'fr', 'ru', 'tr');
});

test('a language takes every screen at once, is the only one fetched, and stays', async ({ page, sandbox }) => {
  test.slow();
  const fetched = new Set<string>();
  page.on('request', (request) => fetched.add(/\/([a-z]{2})-\w+\.js/.exec(request.url())?.[1] ?? 'en'));
  sandbox.steer.fillBag(demoUser);
  await signIn(page);
  /** Goes through the tabs, and gives what is English on them. */
  async function readTabs(now: TextCatalog) {
    const drawn: string[] = [];
    for (const [name, sign] of TABS) {
      await tab(page, now[name]).last().click();
      await page.getByText(sign).filter({ visible: true }).first().waitFor();
      drawn.push(...(await everythingDrawn(page)));
    }
    return drawn.filter(isEnglish);
  }
  expect(await readTabs(en)).toContain('Save money with coupons');
  await openSettings(page);

  await choose(page, en, 'russian');
  await expect(heading(page, ru['app.settings.header.title']).first()).toBeVisible();
  expect((await everythingDrawn(page)).filter(isEnglish)).toEqual([]);
  expect(await readTabs(ru)).toEqual([]);
  await openSettings(page);
  await expectBirthday(page, ru, '17 мая 1990');
  expect([...fetched]).toEqual(['en', 'ru']);

  await choose(page, ru, 'french');
  await expect(birthday(page, fr)).toContainText('17 mai 1990');
  expect((await everythingDrawn(page)).filter((text) => /[а-я]/.test(text))).toEqual([]);

  await expect.poll(async () => (await readSnapshot(page)).appSettings.locale).toBe('fr');
  fetched.clear();
  await page.reload();
  await openSettings(page);
  await expectBirthday(page, fr, 'mai');
  expect([...fetched]).toEqual(['en', 'fr']);
});

test('Turkish comes once its lost script has, with dots on its capitals', async ({ page }) => {
  await signIn(page);
  await openSettings(page);
  await page.route('**/tr-*.js', (route) => route.abort());
  const lost = page.waitForEvent('requestfailed', (request) => request.url().includes('/tr-'));
  await choose(page, en, 'turkish');
  await lost;
  await expect(button(page, en['app.settings.info.title'])).toBeVisible();

  await page.unrouteAll();
  await expect(button(page, tr['app.settings.info.title'])).toBeVisible({ timeout: 40_000 });
  const capitals = tr['app.settings.categories.deviceSettings'].toLocaleUpperCase('tr');
  expect(capitals).toContain('İ');
  expect(await page.getByRole('heading').allInnerTexts()).toContain(capitals);
});

test('Finnish has its months in short dates', async ({ page }) => {
  await signIn(page);
  await openSettings(page);
  await choose(page, en, 'finnish');
  await tab(page, fi['app.profile.header.title']).last().click();
  await expect(page.getByText('. maalisk. 2025')).toBeVisible(); // which day it is depends on the time zone
});

test('Arabic keeps the layout, and the service gets Latin digits', async ({ page, sandbox }) => {
  const home = () => page.getByTestId('Home_tap').boundingBox();
  await signIn(page);
  await openSettings(page);
  const before = await home();
  await choose(page, en, 'arabic_global');
  await expectBirthday(page, ar, 'مايو');
  expect((await home())!.x).toBeCloseTo(before!.x, -1);
  await expect(page.getByText(ar['app.settings.info.title'], { exact: true })).toHaveCSS('direction', 'rtl');

  await textBox(page, ar['app.form.field.firstName']).fill('نور');
  await press(page, ar['app.settings.info.update']);
  await expect(page.getByRole('alertdialog').getByRole('paragraph')).toHaveCSS('direction', 'rtl');
  await press(page, ar['app.commons.navigation.yes']);
  await expect
    .poll(() => sandbox.state.users.find(({ id }) => id === demoUser.id))
    .toMatchObject({ first_name: 'نور', lang: 'ar', date_of_birth: demoUser.date_of_birth });
});

/** As browsers do it: soon after a text has changed, elements of theirs take its place. */
function translatePage() {
  function translate() {
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const texts: Text[] = [];
    while (walker.nextNode()) texts.push(walker.currentNode as Text);
    for (const text of texts) {
      if (text.parentElement!.closest('font, script, style')) continue;
      const translated = document.createElement('font');
      translated.appendChild(document.createElement('font')).textContent = text.data;
      text.replaceWith(translated);
    }
  }
  let due = 0;
  const changes = new MutationObserver(() => {
    due ||= window.setTimeout(() => {
      due = 0;
      translate();
    }, 30);
  });
  changes.observe(document, { childList: true, characterData: true, subtree: true });
}

test('a shared list opens and is called so on a page that the browser translates', async ({ page, sandbox }) => {
  sandbox.state.shoppingLists[0]!.members.push(demoUser.id);
  await page.addInitScript(translatePage);
  await signIn(page);
  await openLink(page, 'shopping-lists-view');
  await button(page, /Weekend/)
    .last()
    .click();
  await expect(page.getByText(/ - Shared$/)).toBeVisible();
});

test.describe('in a German browser', () => {
  test.use({ locale: 'de-DE' });

  test('the page has its language once it is read, when browsers offer to translate it', async ({ page, sandbox }) => {
    await page.addInitScript(() =>
      document.addEventListener('DOMContentLoaded', () => {
        const { dataset, lang } = document.documentElement;
        dataset.readAs = lang;
      }),
    );
    await page.goto('/app/');
    await expect(page.locator('html')).toHaveAttribute('data-read-as', 'de');
    for (const [locale, language] of [
      ['fr', 'fr'],
      ['en_GB', 'en'],
    ] as const) {
      const saved = switchMarket(sandbox, 'UK', locale);
      await page.addInitScript((saved) => (localStorage['app/persist:root'] = saved), saved);
      await page.reload();
      await expect(page.locator('html')).toHaveAttribute('data-read-as', language);
    }
  });
});

/*
 * Follows rewards from the moment they are earned until they are dismissed: toasts, completion
 * cards, the mission sheet, bubbles, treasure chests and marketing cards. Most rewards are
 * triggered by scan, which adds codes to the demo user's bag in the sandbox without touching the
 * page, so the tests check the streams before relying on what the page shows of it. The first
 * group runs in the app alone; the second uses the desktop page, where the app sits in a frame and
 * is reached through the helpers of sandboxPage.
 */
import { openChests } from '#sandbox/journey';
import { addToBag } from '#sandbox/recycling';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { expectAccessible } from './support/expectAccessible';
import { expectStreams } from './support/expectStreams';
import { readSnapshot } from './support/readSnapshot';
import { DESKTOP, sandboxPage } from './support/sandboxPage';
import { signIn } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

test.use({ locale: 'en-SE', keepsCelebrations: true });

/**
 * For expectations that follow a scan, a reload or a change of screen and may need longer than the
 * default wait.
 */
const SOON = { timeout: 20_000 };

const CRISPS = '9520001400155';
const PESTO = '9520001300615';
const TOMATOES = '9520001300233';

/** As from another phone of the user's. */
const scan = (sandbox: RunningSandbox, ...codes: string[]) =>
  addToBag(
    sandbox,
    demoUser,
    codes.map((code) => ({ code })),
  );

test('a toast leads to its challenge, and a card waits through a restart until it is closed', async ({
  page,
  sandbox,
}) => {
  const deck = page.getByRole('dialog', { name: /completed/ });
  // Reads the snapshot afresh on every call, which lets expect.poll watch it change. As a string
  // it can be searched without knowing its structure.
  const saved = async () => JSON.stringify((await readSnapshot(page)).overlayGamification);
  await signIn(page);
  await expectStreams(sandbox, 1);
  scan(sandbox, CRISPS);
  // Dispatches the event directly, without waiting for the toast to be still, uncovered or in
  // view, since a toast may move or vanish during those checks.
  await page.getByTestId('reward-toast').filter({ hasText: 'Snack spotter' }).dispatchEvent('click');
  await expect(page.getByRole('button', { name: 'Hide challenge' })).toBeVisible(SOON);

  scan(sandbox, CRISPS, CRISPS, PESTO, TOMATOES);
  await expect(deck).toContainText(/Snack spotter.*Mission 4.*to open the treasure chest/);
  await expectAccessible(page);
  await deck.getByRole('button', { name: 'Next' }).click();
  // The lookahead rejects the text if Snack spotter occurs anywhere in it: ["Snack
  // spotter","Mission 4"] fails and ["Mission 4"] passes. The poll also has to succeed before the
  // reload, or the page could restart from a snapshot that still holds the first card.
  await expect.poll(saved).toMatch(/^(?!.*Snack spotter).*Mission 4/);

  await page.reload();
  await expect(deck).toContainText('Mission 4', SOON);
  await expect(deck).not.toContainText('Snack spotter');
  await deck.getByTestId('celebration-button').click();
  // Closing the last card must clear it from the snapshot too, otherwise it would return at the
  // next start.
  await expect.poll(saved).not.toContain('Mission 4');
});

test('the scanner’s mission widget opens its sheet, which leads to the missions tab', async ({ page }) => {
  await signIn(page);
  await page
    .getByRole('button', { name: /Mission/ })
    .first()
    .click();
  const sheet = page.getByRole('dialog', { name: /^Mission \d/ });
  await expect(sheet).toContainText('Complete before');
  await expectAccessible(page);
  await sheet.getByRole('button', { name: 'Go to Missions' }).click();
  await expect(page.getByRole('tab', { name: 'Missions' })).toHaveAttribute('aria-selected', 'true', SOON);
});

test.describe('on the sandbox’s page', () => {
  test.use({ viewport: DESKTOP });

  test('a scan raises a bubble, and a drop-off opens the chest before the challenge’s card', async ({
    page,
    sandbox,
  }) => {
    // Triples the test's timeout, as its many waits of up to 20 seconds could exceed the usual
    // one.
    test.slow();
    const { app, button, sheet, show, openSignedIn } = sandboxPage(page, { keepsCelebrations: true });
    const chest = sheet('Treasure chest unlocked');
    const cards = app.getByRole('dialog', { name: /Level up|Challenge completed/ });
    // Scanned before signing in, so these three are in the bag when the app opens and raise
    // nothing that the bubble's check could mistake for its own.
    scan(sandbox, TOMATOES, TOMATOES, TOMATOES);
    await openSignedIn();
    await expectStreams(sandbox, 1);
    // It lives for a second, in which a busy machine may draw nothing, so the page itself looks out for it.
    const bubble = page.frame('sandbox-phone')!.evaluate(
      () =>
        new Promise<void>((see) => {
          // Searches the whole document at each change, so a bubble inside a larger inserted piece
          // is found as well. Further calls of see after the first have no effect.
          const watch = new MutationObserver(() => document.querySelector('[data-testid=reward-bubble]') && see());
          watch.observe(document, { childList: true, subtree: true });
        }),
    );
    // The observer was started without being awaited, so it is already watching when this scan
    // happens. Awaiting it earlier would block forever, as nothing would have raised the bubble
    // yet.
    await show('Green pesto, 190 g');
    await bubble;
    await sheet('Mission completed').getByRole('button', { name: 'Close' }).click();
    await button('Drop off').click();
    await sheet('Ready to Drop off').getByRole('button', { name: 'Continue' }).click();

    await expect(chest).toContainText('Mission 4', SOON);
    // The cards have been earned by now but must hold back while the chest is open; they are
    // expected only after it is closed.
    await expect(cards).toBeHidden();
    await expectAccessible(page);
    await chest.getByRole('button', { name: 'Close' }).click();
    // The pattern also fixes the order: the new level is named before the challenge.
    await expect(cards).toContainText(/You reached level 3.*Tin hero/);
    await cards.getByRole('button', { name: 'Next' }).click();
    await cards.getByRole('button', { name: 'Close' }).click();
    await expect(cards).toBeHidden();

    await test.step('the streak’s chest shows a day later, also when a link has led away from the receipt', async () => {
      await openLink(page.frame('sandbox-phone')!, 'rewards');
      await expect(app.getByRole('tab', { name: 'Rewards' })).toHaveAttribute('aria-selected', 'true');
      // The day passes before the scan, so that the scan counts for the new day, and the chests
      // are opened last. The chest locator is evaluated anew at each use, so it finds this second
      // chest too.
      sandbox.steer.passDay();
      scan(sandbox, TOMATOES);
      openChests(sandbox, demoUser.id);
      await expect(chest).toContainText(/5.*day/i, SOON);
    });
  });

  test('a marketing card leads to its target and can be dismissed', async ({ page }) => {
    const { app, button, sheet, openSignedIn } = sandboxPage(page, { keepsCelebrations: true });
    await openSignedIn();
    // A locator on page does not look into frames, so this button belongs to the sandbox's own
    // page, while the card it sends appears in the app.
    await page.getByRole('button', { name: 'Send the cards' }).click();
    await expect(button('Give a little')).toBeVisible(SOON);
    await expectAccessible(page);
    await button('Give a little').click();
    await expect(app.getByRole('heading', { name: 'Donate to charity' })).toBeInViewport();
    const card = button(/A mission is waiting/);
    // Goes up to the parent because the Remove button sits beside the card's button, not inside
    // it.
    await card.locator('..').getByRole('button', { name: 'Remove' }).click();
    await expect(card).toBeHidden();

    await page.getByRole('button', { name: 'Send a greeting' }).click();
    await sheet('Better together').getByRole('button', { name: 'Close' }).click();
    await expect(sheet('Better together')).toBeHidden();
  });
});

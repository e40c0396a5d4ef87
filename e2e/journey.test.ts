import { demoUser, veteranUser } from '#sandbox/seed/users';
import { button } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { expectStreams } from './support/expectStreams';
import { DESKTOP, sandboxPage } from './support/sandboxPage';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

test.use({ locale: 'en-SE' });

const SOON = { timeout: 20_000 };

test('from the scanner’s header over the road to streaks, missions and their history', async ({ page }) => {
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const expectTab = (name: string) => expect(tab(name)).toHaveAttribute('aria-selected', 'true', SOON);
  async function close() {
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).first().click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  const openLink = (path: string) =>
    page.evaluate(
      (link) => (standIns!.linkOpener!.simulateLink as (link: string) => void)(link),
      `gettobrin://${path}`,
    );
  await signIn(page, veteranUser);

  await test.step('the road opens where the user stands', async () => {
    await button(page, /XP to level 8/).click();
    await button(page, 'Go to Levels').click();
    await expectTab('Levels');
    await expect(button(page, 'Level 7')).toBeInViewport();
    await expect(button(page, 'Level 1')).not.toBeInViewport();
    await expect(button(page, 'Level 6')).toBeDisabled();
    await expectAccessible(page);
    await button(page, 'Level 7').click();
    await expect(page.getByText('CURRENT LEVEL')).toBeVisible();
    await close();
  });

  await test.step('a link chooses the tab, also the one that it chose before', async () => {
    await openLink('missions');
    await expectTab('Missions');
    await tab('Streaks').click();
    await expect(page.getByText(/Scan within \d+ hours to keep streak/)).toBeVisible();
    await expectAccessible(page);
    await button(page, /Treasure.* 45/i).click();
    await expect(page.getByText('A treasure every five days')).toBeVisible();
    await close();
    await openLink('missions');
    await expectTab('Missions');
  });

  await expect(page.getByText('0 / 6')).toBeVisible();
  await button(page, 'History').click();
  await button(page, /Mission 11/).click();
  await expect(button(page, /Treasure expires/)).toBeVisible();
  await expectAccessible(page);
  await close();
  await button(page, 'Previous').click();
  await expectTab('Missions');
});

test.describe('on the sandbox’s page', () => {
  test.use({ viewport: DESKTOP });

  test('the tabs follow the game, and the page lets time pass', async ({ page, sandbox }) => {
    test.slow();
    const { app, button, openSignedIn } = sandboxPage(page);
    const tab = (name: string) => app.getByRole('tab', { name, exact: true });
    async function restartBy(name: string) {
      await Promise.all([page.waitForEvent('framenavigated'), page.getByRole('button', { name }).click()]);
      await button('Missions').click();
      await button('Go to Missions').click();
    }
    await openSignedIn();
    await button(/XP to level 3/).click();
    await button('Go to Levels').click();
    await tab('Missions').click();
    await expect(app.getByText('2 / 5')).toBeVisible(SOON);

    await expectStreams(sandbox, 1);
    sandbox.steer.fillBag(demoUser);
    await button('Explore challenges').click();
    await button(/Plastic-free coast/).click();
    await expect(app.getByRole('dialog')).toContainText('This one begins with the coast clean-up weeks.');
    await expectAccessible(page);

    await restartBy('Let a day pass');
    await expect(app.getByText('Scan 2 plastic packages').last()).toBeVisible(SOON);
    await restartBy('Done elsewhere');
    await expect(app.getByText('Completed on other account or device.').last()).toBeVisible(SOON);
  });
});

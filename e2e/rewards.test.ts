import { updateStreams, type Update } from '#sandbox/grpc/updateStreams';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { expectAccessible } from './support/expectAccessible';
import { readSnapshot } from './support/readSnapshot';
import { DESKTOP, sandboxPage } from './support/sandboxPage';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

test.use({ locale: 'en-SE', keepsCelebrations: true });

const SOON = { timeout: 20_000 };

function challenge(name: string, challengeStatus: string): Update {
  const one = { id: name, name, itemsAmount: 1, goal: 5, reward: { points: 20 }, extraInfo: { challengeStatus } };
  return {
    type: 'challenges',
    action: 'UPDATE',
    payload: { case: 'challengesPayload', value: { challengePayload: [one] } },
  };
}

const chest = (missionCounter: number): Update => ({
  type: 'treasure',
  payload: {
    case: 'treasurePayload',
    value: { treasures: [{ treasureId: `${missionCounter}`, missionCounter, reward: { xp: 30, points: 15 } }] },
  },
});

const missionDone: Update = {
  type: 'mission',
  action: 'done',
  payload: { case: 'missionPayload', value: { reward: { xp: 25, expireDate: '2031-03-05T12:00:00Z' } } },
};

/** The journey says what is won, whatever the service's rules are. A drop-off then brings `withDropOff`. */
function takeOverNews(sandbox: RunningSandbox, ...withDropOff: Update[]) {
  const streams = updateStreams(sandbox);
  const { push } = streams;
  const chestReceipt = { case: 'recycleReceiptsPayload' as const, value: { recycleReceipts: [{ id: 'chest' }] } };
  streams.push = (user, ...updates) => {
    for (const update of updates.filter(({ type }) => type === 'recycleReceipts' || type === 'balance')) {
      if (update.action === 'TREASURES')
        push(user, ...withDropOff, { type: update.type, action: update.action, payload: chestReceipt });
      else push(user, update);
    }
  };
  return async (...updates: Update[]) => {
    await expect.poll(() => streams.countOf(demoUser), SOON).toBe(1);
    push(demoUser, ...updates);
  };
}

test('a card waits through a restart until it is closed, and a toast leads to its challenge', async ({
  page,
  sandbox,
}) => {
  const tell = takeOverNews(sandbox);
  const deck = page.getByRole('dialog', { name: /completed/ });
  const saved = async () => JSON.stringify((await readSnapshot(page)).overlayGamification);
  await signIn(page);
  await tell(missionDone, challenge('Can collector', 'SUCCESS'));
  await expect(deck).toContainText('Drop off your waste before March 5 to open the treasure chest.');
  await expectAccessible(page);
  await deck.getByRole('button', { name: 'Next' }).click();
  await expect.poll(saved).toMatch(/^(?!.*Mission).*Can collector/);

  await page.reload();
  await expect(deck).toContainText('Can collector', SOON);
  await deck.getByRole('button', { name: 'Close' }).click();
  await expect(deck).toBeHidden();
  await expect.poll(saved).not.toContain('Can collector');

  await tell(challenge('Glass week', 'PENDING'));
  await page.getByRole('button', { name: /Glass week.*1\/5/ }).click();
  await expect(page.getByRole('button', { name: 'Hide challenge' })).toBeVisible(SOON);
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
    test.slow();
    const tell = takeOverNews(sandbox, challenge('Can collector', 'SUCCESS'), chest(7));
    const { app, button, sheet, show, openSignedIn } = sandboxPage(page, { keepsCelebrations: true });
    const opened = sheet('Treasure chest unlocked');
    await openSignedIn();
    // It lives for a second, so the page itself looks out for it.
    const bubble = page
      .frame('sandbox-phone')!
      .waitForFunction(() => document.querySelector('[data-testid=reward-bubble]'));
    await show('Oat drink, 1 l');
    await bubble;
    await expect(sheet('Oat drink')).toBeHidden(SOON);
    await button('Drop off').click();
    await sheet('Ready to Drop off').getByRole('button', { name: 'Continue' }).click();

    await expect(opened).toContainText('Mission 7', SOON);
    await expect(sheet('Challenge completed')).toBeHidden();
    await expectAccessible(page);
    await opened.getByRole('button', { name: 'Close' }).click();
    await sheet('Challenge completed').getByRole('button', { name: 'Close' }).click();
    await expect(sheet('Challenge completed')).toBeHidden();

    await test.step('later chests show, also when a link has led away from the receipt', async () => {
      await page.frame('sandbox-phone')!.evaluate(() => {
        (standIns!.linkOpener!.simulateLink as (link: string) => void)('gettobrin://rewards');
      });
      for (const mission of [8, 9]) {
        await tell(chest(mission));
        await expect(opened).toContainText(`Mission ${mission}`);
        await app.getByTestId('celebration-button').click();
        await expect(opened).toBeHidden();
      }
    });
  });

  test('a marketing card leads to its target and can be dismissed', async ({ page }) => {
    const { app, button, sheet, openSignedIn } = sandboxPage(page, { keepsCelebrations: true });
    await openSignedIn();
    await page.getByRole('button', { name: 'Send the cards' }).click();
    await expect(button('Give a little')).toBeVisible(SOON);
    await expectAccessible(page);
    await button('Give a little').click();
    await expect(app.getByRole('heading', { name: 'Donate to charity' })).toBeInViewport();
    const card = button(/A mission is waiting/);
    await card.locator('..').getByRole('button', { name: 'Remove' }).click();
    await expect(card).toBeHidden();

    await page.getByRole('button', { name: 'Send a greeting' }).click();
    await sheet('Better together').getByRole('button', { name: 'Close' }).click();
    await expect(sheet('Better together')).toBeHidden();
  });
});

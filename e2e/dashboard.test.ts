import type { Page } from '@playwright/test';
import { marketingCards } from '#sandbox/seed/marketingCards';
import { onboardingCampaign } from '#sandbox/seed/onboardingCampaign';
import { demoUser, newcomerUser, veteranUser } from '#sandbox/seed/users';
import { button } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { readSnapshot } from './support/readSnapshot';
import { signIn, skipFirstRun } from './support/signIn';
import { openLink, simulate } from './support/simulate';
import { expect, test } from './support/test';

const goHome = (page: Page) => page.getByTestId('Home_tap').click();

test('a friend registers with the shared link, is greeted once, and counts for the inviter', async ({
  page,
  browser,
  sandbox,
}) => {
  await signIn(page);
  await goHome(page);
  await button(page, 'Invite others').click();
  await expect(page.getByText('1/10 friends registered')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Show QR code').click();
  await expect(page.getByRole('img', { name: 'QR code of your invitation' })).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Share').click();
  const { message } = await page.evaluate(() => standIns!.share!.recorded[0]![1] as { message: string });

  const friend = await browser.newPage({ viewport: page.viewportSize() });
  await skipFirstRun(friend);
  await friend.goto(message.split('\n').at(-1)!);
  await button(friend, 'Create account').waitFor();
  await friend.reload();
  await button(friend, 'Create account').click();
  await button(friend, 'Continue with email').click();
  await expect(friend.getByText(`Referral code: ${demoUser.invite_code}`)).toBeVisible();
  await simulate(friend, 'marketing', 'simulateContentCards', onboardingCampaign(sandbox.url).reverse());
  await friend.getByTestId('onboarding_register_fld_username').fill('invited@example.com');
  await friend.getByTestId('onboarding_register_fld_password').fill('secret1');
  await friend.getByTestId('onboarding_btn_submit').click();
  await friend.getByTestId('Home_tap').waitFor({ state: 'attached' });
  await openLink(friend, 'dashboard');
  await button(friend, 'Maybe later').waitFor();
  await expectAccessible(friend);
  await button(friend, 'Maybe later').click();
  await button(friend, 'Scan a package …').dblclick();
  await expect(button(friend, '… drop it at a station …')).toBeVisible();
  await expect(async () => {
    await button(friend, 'Not now').click();
    await expect(button(friend, 'Not now')).toBeHidden({ timeout: 100 });
  }).toPass();
  await expect(friend.getByTestId('balance-tags')).toContainText('50');
  await expect
    .poll(async () => (await readSnapshot(friend)).appSettings)
    .toMatchObject({ pushNotificationsRegistrationModalSeen: true, onboardingRegistrationModalSeen: true });
  await friend.close();

  await page.reload();
  await goHome(page);
  await button(page, 'Invite friends').click();
  await expect(page.getByText('2/10 friends registered')).toBeVisible();
});

test('the cards follow a new user from the first scan to a station of their own', async ({ page, sandbox }) => {
  await signIn(page, newcomerUser);
  await openLink(page, 'dashboard');
  await expect(page.getByText('It starts with scanning')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Share recycling duties').click();
  await expect(page.getByTestId('dashboard')).toBeHidden();

  sandbox.steer.fillBag(newcomerUser);
  await page.reload();
  await goHome(page);
  await expect(page.getByText('Recycling at home?')).toBeVisible();
  await expect(page.getByText('It starts with scanning')).toBeHidden();
});

test('challenges and marketing cards that come late push nothing away', async ({ page, sandbox }) => {
  const release = sandbox.hold({ on: 'GetChallenges' });
  await signIn(page);
  await goHome(page);
  const below = page.getByRole('heading', { name: 'Community and Shopping' });
  const top = async () => Math.round((await below.boundingBox())!.y);
  await expect(button(page, 'View all: Challenges')).toBeVisible();
  await below.waitFor();
  const before = await top();
  release();
  await expect(button(page, /^View all \(\d+\): Challenges$/)).toBeVisible();
  expect(await top()).toBe(before);

  const sendCards = () => simulate(page, 'marketing', 'simulateContentCards', marketingCards(sandbox.url));
  const card = page.getByTestId('dashboard').getByText('A cleaner coast');
  await button(page, 'Global impact').scrollIntoViewIfNeeded();
  await page.waitForTimeout(700); // cards that come with the screen may still move it
  const scrolled = await top();
  await sendCards();
  await page.waitForTimeout(300);
  expect(await top()).toBe(scrolled);
  await page.getByTestId('Journey_tap').click();
  await goHome(page);
  await expect(card).toBeVisible();
});

test('an old hand is asked for a rating, and for push notifications after leaving the app', async ({
  page,
  sandbox,
}) => {
  await page.addInitScript(() => {
    const appSettings = JSON.stringify({
      tobrinOnboardingSeen: true,
      selectedCountry: 'SE',
      firstRun: false,
      isReceiptReceived: true,
    });
    localStorage['app/persist:root'] ??= JSON.stringify({ appSettings });
  });
  await signIn(page, veteranUser);
  // Home lies below this screen, and asks nothing over it.
  await openLink(page, 'invite-friend');
  await page.waitForTimeout(1000);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByTestId('Home_tap').click();
  await expect(page.getByText('Enjoying Tobrin?', { exact: true })).toBeVisible();
  await expectAccessible(page);

  await simulate(page, 'appState', 'simulateAppState', 'background');
  await simulate(page, 'appState', 'simulateAppState', 'active');
  await expect(page.getByText('Enjoying Tobrin?', { exact: true })).toBeHidden();
  await button(page, 'Continue').click();
  await button(page, 'Allow').click();
  const saved = () => sandbox.state.users.find(({ id }) => id === veteranUser.id)?.preferences.enable_push;
  await expect.poll(saved).toBe(true);

  await button(page, 'Play').first().click();
  await expect(page.getByRole('heading', { name: 'How it works: Plastic packaging' })).toBeVisible();
  const video = page.getByLabel('Video', { exact: true });
  await expect.poll(() => video.evaluate((element: HTMLVideoElement) => element.currentTime)).toBeGreaterThan(0);
});

/*
 * Covers winning and claiming: lottery prizes, challenges proved by a photo, and the trophy case.
 * Lottery and photo tests mostly enter through open, which signs in and then hands the app a link,
 * while the last test lets the camera start the challenge. The photo tests share takePhoto and
 * then press Send themselves, so that a failure can be arranged in between. The sandbox's state is
 * changed or read directly where the screen alone would not settle the outcome.
 */
import type { Page } from '@playwright/test';
import { test } from './support/camera';
import { button } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { signIn, signInByHand } from './support/signIn';
import { expect } from './support/test';

/**
 * Takes the first match because a name given as a string also matches longer names, and a click on
 * several matches would be an error.
 */
const card = (page: Page, name: string) => page.getByRole('button', { name }).first();

// A picture without a code, whose challenge would open over the other journeys.
test.use({ camera: { sees: [[]] } });

async function open(page: Page, link: string) {
  await signIn(page);
  // The function runs inside the page and cannot see this scope, so the finished link is passed in
  // as an argument. Signing in comes first, so the app is already running when the link arrives.
  await page.evaluate(
    (url) => (standIns!.linkOpener!.simulateLink as (url: string) => void)(url),
    `gettobrin://${link}`,
  );
}

/** From the choice of an amount to the last check. */
async function takePhoto(page: Page) {
  await button(page, 'Continue').click();
  // A readyState of 2 or more means that a video has a frame to show. Without this wait the button
  // could be pressed before there is a picture to take.
  await page.waitForFunction(() => [...document.querySelectorAll('video')].some(({ readyState }) => readyState > 1));
  await button(page, 'Take a photo').click();
}

test('one prize is claimed at once, and one through the shipping form', async ({ page }) => {
  // With this id the test starts from the list of lotteries and picks its cards by hand; the next
  // test's id leads straight to a Claim prize button.
  await open(page, 'lotteryHistory?id=gone');
  await card(page, 'Autumn lottery').waitFor();
  await expectAccessible(page);
  await card(page, 'Autumn lottery').click();
  await button(page, 'Claim prize').click();
  await expect(page.getByText('Claimed: 200 Coins')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Close').click();
  await expect(button(page, 'Claimed')).toBeDisabled();
  await button(page, 'Previous').click();

  await card(page, 'Winter lottery').click();
  await button(page, 'Claim prize').click();
  // Sent with the street still empty: the form must name that field and move the focus to it,
  // while the country is already filled in.
  await button(page, 'Continue').click();
  await expect(page.getByText('Please enter your street.')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Street address' })).toBeFocused();
  await expect(page.getByRole('textbox', { name: 'Country' })).toHaveValue('United Kingdom');
  await expectAccessible(page);
  // The keys are the accessible names of the text boxes, so a renamed label has to be changed here
  // as well.
  const address = {
    'Phone number': '+46701234567',
    'Street address': 'Birch Lane 4',
    'ZIP code': '12345',
    City: 'Greenhaven',
  };
  for (const [name, value] of Object.entries(address)) await page.getByRole('textbox', { name }).fill(value);
  await button(page, 'Continue').click();
  // Claiming stays locked after a complete address until the checkbox below has been ticked.
  await expect(button(page, 'Claim prize')).toBeDisabled();
  await expectAccessible(page);
  await page.getByRole('checkbox').click();
  await button(page, 'Claim prize').click();
  await button(page, 'Close').click();
  await expect(button(page, 'Claimed')).toBeDisabled();
});

test('a claim that the service calls invalid is no success', async ({ page, sandbox }) => {
  await open(page, 'lotteryHistory?id=lottery-autumn');
  await button(page, 'Claim prize').waitFor();
  // Changed only once the button is on screen, so the app still offers a prize that the sandbox no
  // longer holds. Set before the page opened, it could have kept the button from appearing.
  sandbox.state.lotteries.find(({ id }) => id === 'lottery-autumn')!.wonLevel = 0;
  await button(page, 'Claim prize').click();
  await expect(page.getByText('No prize this time')).toBeVisible();
  // An absent text passes at once, so this means something only after the line above has waited
  // for the answer.
  await expect(page.getByText('Claimed: 200 Coins')).toBeHidden();
});

test('a photo that was lost is sent again, and its cups land in the bag', async ({ page, sandbox }) => {
  await open(page, 'challenge?id=challenge-cups');
  await button(page, 'Get started').click();
  await button(page, 'One fewer').click();
  await expectAccessible(page);
  await takePhoto(page);
  // Refuses the first upload only. The second Send follows without another takePhoto, so the
  // picture must have survived the failure.
  sandbox.steer.disturb({
    on: 'POST /trophies/challenge/:id/registerImage',
    status: 400,
    error: 'Too dark.',
    times: 1,
  });
  await button(page, 'Send').click();
  await expect(page.getByText('Too dark.')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Send').click();
  await expect(page.getByText('Your cups are in the bag')).toBeVisible();
  // The scans must come to exactly 3, the amount left after One fewer. Cups counted for the
  // refused upload as well would overshoot it.
  await expect.poll(() => sandbox.state.scans.length).toBe(3);
  await button(page, 'Close').click();
  await expect(page.getByText('Your cups are in the bag')).toBeHidden();
  await expect(button(page, 'Get started')).toBeHidden();
  await expect(button(page, 'Drop off your waste')).toBeVisible();
});

test('the trophy case opens a trophy', async ({ page }) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'View all').last().click();
  await expect(page.getByRole('heading', { name: 'Trophy case' })).toBeVisible();
  await expectAccessible(page);
  await card(page, 'Spring clean').click();
  await expect(page.getByText(/^Earned/)).toBeVisible();
});

test.describe('with a cup in view', () => {
  // Replaces the empty picture set for the rest of the tests, within this group only.
  test.use({ camera: { sees: [{ text: '9520001700019' }] } });

  test('a scanned cup offers its challenge, which ends at the scanner', async ({ page }) => {
    await signInByHand(page);
    await page.getByRole('dialog', { name: 'Cup hunt' }).getByRole('button', { name: 'Continue' }).click();
    await expect(page.getByText('How many cups?')).toBeVisible();
    // The offer must be gone from the document, so that the steps below act on the challenge
    // itself.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await takePhoto(page);
    await button(page, 'Send').click();
    await expect(page.getByText('Your cups are in the bag')).toBeVisible();
    await expectAccessible(page);
    await button(page, 'Close').click();
    await expect(page.getByTestId('scanner_button_doneScanning')).toBeVisible();
  });
});

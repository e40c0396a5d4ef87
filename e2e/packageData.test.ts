/*
 * Drives the scanner's package dialogs against a sandbox while the camera keeps showing one code:
 * adding data about an unknown package, backing out of that, and reporting the package. Each test
 * signs in and opens the Scan tab through openScanner, after which the code in view brings up its
 * dialog with no further action. Results are checked on screen and in the sandbox's state or the
 * request itself; the tests also write to that state or make a request fail. A further scan goes
 * through scanAgain, once the dialog before it has been closed.
 */
import type { Page } from '@playwright/test';
import { UNKNOWN_CODE } from '#sandbox/seed/packageCatalog';
import type { RunningSandbox } from '#sandbox/server';
import { test } from './support/camera';
import { heading, lastButton } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { signInByHand } from './support/signIn';
import { expect } from './support/test';

/**
 * Milliseconds for which the camera stays dark in each attempt of scanAgain.
 */
const AWAY = 3000;

async function openScanner(page: Page) {
  await signInByHand(page);
  await page.getByRole('tab', { name: 'Scan' }).click();
}

/** A code that stays in view is not scanned twice, so the camera looks away until the package is in the bag again. */
async function scanAgain(page: Page, { state }: RunningSandbox) {
  // Counted once, before the first attempt. A scan that arrives just after an attempt has given up
  // is therefore seen at the start of the next one, which returns instead of looking away again.
  const { length } = state.scans;
  const look = (enabled: boolean) =>
    page.locator('video').evaluate(({ srcObject }: HTMLVideoElement, isOn) => {
      // A disabled track stays live but delivers black frames, so the app keeps its stream and
      // merely loses sight of the code. Stopping the track instead would end the stream for good.
      for (const track of (srcObject as MediaStream).getTracks()) track.enabled = isOn;
    }, enabled);
  // One attempt takes about 6 seconds at most, 3 dark and 3 polling, so the 30 seconds leave room
  // for roughly five.
  await expect(async () => {
    if (state.scans.length > length) return;
    await look(false);
    await page.waitForTimeout(AWAY);
    await look(true);
    await expect.poll(() => state.scans.length, { timeout: 3000, intervals: [50] }).toBeGreaterThan(length);
  }).toPass({ timeout: 30_000 });
}

test.use({ camera: { sees: [{ text: UNKNOWN_CODE }] } });

test('an unknown package takes name, brand, material, size and photo', async ({ page, sandbox }) => {
  await openScanner(page);
  await lastButton(page, 'Add name').click();
  await lastButton(page, 'Save').click();
  await expect(page.getByText('Please fill in this field.')).toBeVisible();
  await expectAccessible(page);
  // The spaces around the name are deliberate: the stored package_name is expected without them.
  await page.getByRole('textbox', { name: 'Name' }).fill(' Lingonberry jam ');
  // Must be in place before the click. With times at 1 only the first save is refused, and the
  // second click sends the same form again without anything being retyped.
  sandbox.steer.disturb({ on: 'POST /packages/crowdsourced', times: 1, status: 400, error: 'Not just now' });
  await lastButton(page, 'Save').click();
  await expect(page.getByText('Not just now')).toBeVisible();
  await lastButton(page, 'Save').click();

  await page.getByRole('textbox', { name: 'Brand name' }).fill('Tuvan');
  await page.keyboard.press('Enter');
  // Can is chosen under Metal, then the material changes to Glass. The save must ask for a
  // packaging type again, which shows that the earlier choice is not carried over to the new
  // material.
  await page.getByRole('radio', { name: 'Metal' }).click();
  await page.getByRole('radio', { name: 'Can' }).click();
  await page.getByRole('radio', { name: 'Glass' }).click();
  await lastButton(page, 'Save').click();
  await expect(page.getByText('Please choose a packaging type.')).toBeVisible();
  await page.getByRole('radio', { name: 'Jar' }).click();
  await lastButton(page, 'Save').click();
  // A single step to the right is what ends up as package_size 's' below.
  await page.getByRole('slider').press('ArrowRight');
  await lastButton(page, 'Save').click();

  await lastButton(page, 'Help').click();
  await lastButton(page, 'Got it').click();
  await expectAccessible(page);
  await page.getByRole('button', { name: /take.*photo/i }).click();
  await expect(heading(page, 'Thank you!')).toBeVisible();
  // The comparison covers the whole record, so an unexpected extra field with a value fails it
  // too. Only the image is matched loosely, by a part of its path.
  expect(sandbox.state.packageFacts.get(UNKNOWN_CODE)).toEqual({
    package_name: 'Lingonberry jam',
    brand_name: 'Tuvan',
    material: 'glass',
    package_wrapper_type: 'jar',
    package_size: 's',
    image: expect.stringContaining('/pictures/'),
  });

  await lastButton(page, 'Close').click();
  // The second scan of the same code must now show the name that was just stored, instead of
  // asking for it.
  await scanAgain(page, sandbox);
  await expect(page.getByRole('dialog').getByText('Lingonberry jam')).toBeVisible();
});

test('after cancelling, and after leaving the camera, the scanner takes the next code', async ({ page, sandbox }) => {
  const addPhoto = lastButton(page, 'Want to add a photo?');
  await openScanner(page);
  await lastButton(page, 'Add name').click();
  await heading(page, 'What’s this called?').waitFor();
  // Written while the name form is already open, so that the first scan still met an unknown
  // package. The record has no image, which is why the next scan can offer to add a photo.
  sandbox.state.packageFacts.set(UNKNOWN_CODE, {
    package_name: 'Jam',
    brand_name: 'Tuvan',
    material: 'glass',
    package_size: 's',
  });
  await lastButton(page, 'Cancel').click();

  await scanAgain(page, sandbox);
  await addPhoto.click();
  // Waits until the click has taken effect, so that Close is not pressed on the dialog that was
  // there before.
  await expect(addPhoto).toBeHidden();
  await lastButton(page, 'Close').click();
  // This call is the final check in itself: it fails unless another scan is registered within its
  // 30 seconds.
  await scanAgain(page, sandbox);
});

test('a package is reported', async ({ page }) => {
  await openScanner(page);
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /report/i })
    .click();
  await lastButton(page, 'Send report').click();
  await expect(page.getByText('Please choose at least one reason.')).toBeVisible();
  await page.getByRole('checkbox', { name: 'The material is wrong' }).click();
  await page.getByRole('radio', { name: 'Glass' }).click();
  await expectAccessible(page);

  // The wait starts before the click and is awaited after it; started later, it could miss a quick
  // request.
  const request = page.waitForRequest((one) => one.url().endsWith('/problems') && one.method() === 'POST');
  await lastButton(page, 'Send report').click();
  expect((await request).postDataJSON()).toMatchObject({
    problem: 'problem_packageReport',
    collectedData: { reasons: ['material'], packageId: UNKNOWN_CODE, materialTypeId: 'glass' },
  });
  await expect(heading(page, 'Report sent')).toBeVisible();
  await lastButton(page, 'Close').click();
  // Requires the dialog's text to be gone from the document, not just hidden.
  await expect(page.getByText('Report sent')).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Scan' })).toHaveAttribute('aria-selected', 'true');
});

import type { Locator, Page } from '@playwright/test';
import { demoUser } from '#sandbox/seed/users';
import { darkenCamera, test } from './support/camera';
import { button } from './support/controls';
import { signInByHand } from './support/signIn';
import { expect } from './support/test';

test.use({
  camera: { sees: [{ text: '9520001300233' }] },
  geolocation: { latitude: 59.3343, longitude: 18.0625 },
  locale: 'en-SE',
  viewport: { width: 320, height: 568 },
});

const expectWhollyInView = (thing: Locator) => expect(thing).toBeInViewport({ ratio: 0.99, timeout: 15_000 });

/** Tab alone leads to the control, and past nothing that is out of sight. */
async function tabTo(page: Page, control: Locator) {
  await expect(control).toBeVisible();
  for (let stops = 0; stops < 40; stops++) {
    if (await control.evaluate((element) => element === document.activeElement)) return;
    await page.keyboard.press('Tab');
    await expect(page.locator('[aria-hidden=true] :focus')).toHaveCount(0);
  }
  throw new Error(`Tab never reaches ${control}`);
}

const expectFocusAround = (page: Page, heading: string | RegExp) =>
  expect(page.getByRole('main').locator(':focus').getByRole('heading', { name: heading })).toBeAttached();

test('the keyboard alone leads from the first start into the app, and through its tabs', async ({ page }) => {
  const { keyboard } = page;
  const radios = page.getByRole('radio');
  await page.goto('/app/');
  await expect(radios).toHaveCount(3, { timeout: 20_000 });
  await tabTo(page, radios.first());
  await keyboard.press('ArrowUp');
  await expect(radios.last()).toBeFocused();
  await expect(radios.last()).toBeChecked();
  await page.getByRole('radio', { name: /English|Engelska/ }).press('Space');
  await tabTo(page, button(page, 'Continue'));
  await keyboard.press('Enter');

  await expectFocusAround(page, 'Get rewarded');
  await expectWhollyInView(page.getByTestId('BTN_LOGIN'));
  await tabTo(page, page.getByTestId('BTN_LOGIN'));
  await keyboard.press('Enter');
  await expectFocusAround(page, 'Log in');
  await tabTo(page, button(page, 'Continue with email'));
  await keyboard.press('Enter');
  await tabTo(page, page.getByTestId('fld-username'));
  await darkenCamera(page);
  await keyboard.type(`${demoUser.email}\n${demoUser.password}`);
  await expect(page.getByTestId('fld-password')).toHaveValue(demoUser.password);
  await expect(button(page, 'Show password')).toBeVisible();
  await keyboard.press('Enter');

  await expectFocusAround(page, 'Scan & Sort');
  await tabTo(page, page.getByRole('tab', { name: 'Journey' }));
  await keyboard.press('ArrowLeft');
  await keyboard.press('Space');
  await expectFocusAround(page, 'Help and guidance');
  await tabTo(page, button(page, 'Invite friends'));
  await keyboard.press('Enter');
  await expect(page.getByText('Help and guidance')).toBeHidden();
  await keyboard.press('Escape');
  await expectFocusAround(page, 'Help and guidance');
  await tabTo(page, page.getByRole('tab', { name: 'Profile' }));
  await tabTo(page, page.getByRole('tab', { name: 'Journey' }));
});

test('a low screen shows the package and the rewards, and keys open a station on the map', async ({ page }) => {
  test.slow();
  const { keyboard } = page;
  await signInByHand(page);
  await expect(page.getByRole('dialog', { name: 'Crushed tomatoes' })).toBeVisible({ timeout: 20_000 });
  await darkenCamera(page);
  await keyboard.press('Escape');
  await button(page, 'Your bag, 1').click();
  await expect(page.getByText('1 package', { exact: true })).toBeVisible();
  await expectWhollyInView(button(page, /^Crushed tomatoes/).getByText('Crushed tomatoes'));

  await button(page, 'Unlock rewards').click();
  await button(page, 'Explore the map').click();
  const marker = button(page, 'Drottninggatan recycling').first();
  const dropOff = button(page, /^Drop off .* here$/);
  await tabTo(page, marker);
  await expect(marker).toHaveCSS('outline-width', '3px');
  await keyboard.press('Space');
  await expect(dropOff).toBeVisible();
  await keyboard.press('Escape');
  await expect(marker).toBeFocused();
  await keyboard.press('Enter');
  await dropOff.click();
  await button(page, 'Continue').click();

  await expectWhollyInView(page.getByText('Your Rewards').locator('..'));
  await expectFocusAround(page, /^Thank/);
  await tabTo(page, page.getByRole('tab', { name: 'Profile' }));
  await tabTo(page, button(page, 'Close'));
  await keyboard.press('Enter');
  await expectFocusAround(page, 'Help and guidance');
  await tabTo(page, page.getByRole('tab', { name: 'Profile' }));
  await tabTo(page, page.getByRole('tab', { name: 'Journey' }));
});

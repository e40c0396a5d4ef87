import { button, heading } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

test('a challenge is liked from the dashboard, hidden, and found again in the store', async ({ page }) => {
  await signIn(page);
  await page.getByTestId('Home_tap').click();
  await button(page, /Tin hero/).click();
  await expect(heading(page, 'Tin hero')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('checkbox', { name: 'Favourite' }).click();
  await expect(page.getByRole('checkbox', { name: 'Favourite' })).toBeChecked();

  await button(page, 'Hide challenge').click();
  await button(page, 'Yes, hide it').click();
  await expect(button(page, /Carton collector/)).toBeAttached();
  await expect(button(page, /Tin hero/)).toBeHidden();

  await page.getByTestId('Rewards_tap').click();
  await button(page, 'View all: Challenges').click();
  await button(page, /Hidden.*Tin hero/i).click();
  await button(page, 'Unhide').last().click();
  await expect(button(page, 'Hide challenge')).toBeVisible();
});

test('a locked challenge says why each time, and one with levels shows each of them', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 1800 });
  await signIn(page);
  await page.getByTestId('Rewards_tap').click();
  await page.getByRole('tab', { name: 'Challenges' }).click();
  await expect(heading(page, 'Challenges with rewards')).toBeVisible();
  await expectAccessible(page);

  const sheet = page.getByRole('dialog', { name: 'This challenge is locked' });
  await button(page, /Plastic-free coast/).click();
  await expect(sheet).toContainText('This one begins with the coast clean-up weeks.');
  await expectAccessible(page);
  await page.mouse.click(195, 20);
  await expect(sheet).toBeHidden();
  await button(page, /Plastic-free coast/).click();
  await sheet.getByRole('button', { name: 'Close' }).last().click();

  await button(page, /Carton collector/).click();
  await page.getByRole('radio', { name: 'Level 1' }).click();
  await expect(heading(page, 'Carton beginner')).toBeVisible();
  await expect(page.getByRole('progressbar')).toBeHidden();
  await page.getByRole('radio', { name: 'Level 3' }).click();
  await expect(heading(page, 'Carton champion')).toBeVisible();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'See your trophies').click();
  await expect(heading(page, 'Your trophies')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Carton beginner').click();
  await expect(page.getByText(/^Earned/)).toBeVisible();
});

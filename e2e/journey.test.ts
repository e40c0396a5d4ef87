import { expectAccessible } from './support/expectAccessible';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

test('from the scanner’s header over the road to streaks, missions and their history', async ({ page }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  await signIn(page);
  await button(/XP to level/).click();
  await button('Go to Levels').click();
  await expect(tab('Levels')).toHaveAttribute('aria-selected', 'true');
  await tab('Streaks').click();
  await expect(page.getByText('3 days in a row')).toBeVisible();
  await tab('Missions').click();
  await expect(page.getByText('2 / 5')).toBeVisible();
  await button('History').click();
  await button(/Mission 3/).click();
  await expect(page.getByText('Scan 4 packages')).toBeVisible();
  await expectAccessible(page);
});

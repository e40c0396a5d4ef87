/*
 * Checks that returning to a list finds it scrolled as it was left, while entering a screen from
 * the bar shows its top. One test walks through Home, Journey, Profile and Rewards on the same
 * page, so every step starts where the one before it ended. Each return goes through expectKept,
 * which is handed the way of leaving and coming back.
 */
import type { Locator } from '@playwright/test';
import { button, tab } from './support/controls';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

/** Scrolls to it, does something that takes its list down, and expects it where it was. */
async function expectKept(one: Locator, comeBack: () => Promise<unknown>) {
  await one.scrollIntoViewIfNeeded();
  // Measured after the scroll and relative to the viewport, so an equal y means an equal scroll
  // position.
  const { y } = (await one.boundingBox())!;
  await comeBack();
  // While the element is absent, Infinity keeps the poll going. With y at 412, a return to 413.5
  // differs by 1.5 and passes; a return to 900 differs by 488 and does not.
  await expect.poll(async () => Math.abs(((await one.boundingBox())?.y ?? Infinity) - y)).toBeLessThan(2);
}

test('who comes back finds their place, and the bar begins afresh', async ({ page }) => {
  await signIn(page);
  await page.getByTestId('Home_tap').click();
  const impact = button(page, 'Global impact');
  await expectKept(impact, async () => {
    await impact.click();
    await expect(impact).toBeHidden();
    await page.goBack();
  });
  await page.getByTestId('Rewards_tap').click();
  await page.getByTestId('Home_tap').click();
  // Home was left scrolled down to the impact button. Entered from the bar, it must show Map again
  // and have that button out of view.
  await expect(button(page, 'Map')).toBeInViewport();
  await expect(impact).not.toBeInViewport();

  await page.getByTestId('Journey_tap').click();
  const challenge = button(page, /Carton collector/);
  await expectKept(challenge, async () => {
    await challenge.click();
    await expect(challenge).toBeHidden();
    await page.goBack();
  });

  // Waiting for the Coupons tab makes sure that Rewards has really been drawn before going back.
  const toRewardsAndBack = async () => {
    await page.getByTestId('Rewards_tap').click();
    await expect(page.getByRole('tab', { name: 'Coupons' })).toBeVisible();
    await page.goBack();
  };
  await expectKept(challenge, toRewardsAndBack);
  await page.getByTestId('Profile_tap').click();
  await expectKept(page.getByText('Global impact'), toRewardsAndBack);

  await page.getByTestId('Rewards_tap').click();
  const viewAll = button(page, 'View all: Coupons');
  await expectKept(viewAll, async () => {
    await viewAll.click();
    await expect(viewAll).toBeHidden();
    await page.goBack();
  });
  await tab(page, 'Coupons').click();
  // Here the list is taken down by switching tabs, without any step in the browser's history.
  await expectKept(button(page, /^20 % off a bag of beans/), async () => {
    await tab(page, 'Cashback').click();
    await tab(page, 'Coupons').click();
  });
});

import { expect, test } from './support/test';

test('opens on the splash, asks the service and shows the first screen', async ({ page, sandbox }) => {
  sandbox.steer.disturb({ on: 'GET /apps/info', delay: 1000, times: 1 });
  await page.goto('/app/');
  await expect(page.locator('#launch-screen')).toBeVisible();
  await expect(page.getByText('Help and guidance')).toBeVisible();
  await expect(page.locator('#launch-screen')).toBeHidden();
});

test('a first request that fails is asked again', async ({ page, sandbox }) => {
  sandbox.steer.disturb({ on: 'GET /apps/info', status: 500, times: 4 });
  await page.goto('/app/');
  await expect(page.getByText('Help and guidance')).toBeVisible({ timeout: 20_000 });
});

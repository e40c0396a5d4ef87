import type { Page } from '@playwright/test';
import { campaignCard } from '#sandbox/campaignCard';
import type { RunningSandbox } from '#sandbox/server';

const simulate = (page: Page, service: string, name: string, argument: unknown) =>
  page.evaluate(([s, n, a]) => (standIns![s]![n] as (given: unknown) => void)(a), [service, name, argument] as const);

/** Opens a route that no screen leads to, as marketing does: by the button of a campaign's card. */
export async function openByCampaign(page: Page, { url }: RunningSandbox, route: string) {
  await simulate(page, 'linkOpener', 'simulateLink', 'gettobrin://rewards');
  await simulate(page, 'marketing', 'simulateContentCards', [campaignCard(url, route, 'Try it')]);
  await simulate(page, 'attribution', 'simulateAttributionLink', { existingUser_campaign: route });
  await page.getByRole('button', { name: 'Try it', exact: true }).click();
}

import type { Page } from '@playwright/test';
import { campaignCard } from '#sandbox/campaignCard';
import type { RunningSandbox } from '#sandbox/server';
import { press } from './controls';
import { openLink, simulate } from './simulate';

/** Opens a route that no screen leads to, as marketing does: by the button of a campaign's card. */
export async function openByCampaign(page: Page, { url }: RunningSandbox, route: string) {
  await openLink(page, 'rewards');
  await simulate(page, 'marketing', 'simulateContentCards', [campaignCard(url, route, 'Try it')]);
  await simulate(page, 'attribution', 'simulateAttributionLink', { existingUser_campaign: route });
  await press(page, 'Try it');
}

import type { ToApp } from '#/platform/shared/pageMessages';
import { campaignCard } from '../campaignCard';

const PAGES = [
  ['guide-scan', 'Scan a package …'],
  ['guide-station', '… drop it at a station …'],
  ['guide-coins', '… and collect your Coins'],
];

/** The pages that greet a user who has just registered. */
export const onboardingCampaign = (origin: string): ToApp['contentCards'] =>
  PAGES.map(([picture, button], index) => ({
    id: `welcome-${picture}`,
    image: `${origin}/pictures/${picture}.png`,
    extras: {
      ...campaignCard(origin, 'ONBOARDING_CAMPAIGN', button!).extras,
      CAMPAIGN_TYPE: 'default',
      CAMPAIGN_TITLE: 'Welcome',
      CURRENT_PAGE: String(index + 1),
      TOTAL_PAGES: String(PAGES.length),
      POSITIVE_BUTTON_TYPE: 'next',
    },
  }));

import type { ToApp } from '#/platform/shared/pageMessages';

const at = (...places: string[]) => Object.fromEntries(places.map((place) => [place, 'true']));

const opens = (target: string, button: string) => ({
  BUTTON_TYPE: 'app_navigation',
  BUTTON_NAVIGATION: target,
  BUTTON_TEXT: button,
});

/** What the marketing console has for the places in the app. */
export const marketingCards = (origin: string): ToApp['contentCards'] => [
  {
    id: 'coast',
    type: 'Captioned',
    title: 'A cleaner coast',
    cardDescription: 'Your Coins can keep a beach free of plastic.',
    image: `${origin}/pictures/charity-clean-coast.png`,
    imageAspectRatio: 2.6,
    extras: {
      ...at('SHOW_REWARD_PAGE', 'SHOW_DASHBOARD', 'SHOW_WITHDRAW'),
      ...opens('BALANCE', 'Give a little'),
      REWARD_TAB: 'DONATE_TAB_REWARDS',
    },
  },
  {
    id: 'cinema',
    type: 'Captioned',
    title: 'Film night is on us',
    cardDescription: 'Swap your Coins for a seat at the cinema.',
    image: `${origin}/pictures/coupon-cinema.png`,
    imageAspectRatio: 2.6,
    extras: { ...at('SHOW_REWARD_PAGE', 'SHOW_DASHBOARD'), ...opens('COUPONS_TAB_REWARDS', 'See coupons') },
  },
  {
    id: 'meadows',
    type: 'ImageOnly',
    title: 'Meadows for bees',
    image: `${origin}/pictures/charity-bee-meadows.png`,
    imageAspectRatio: 3,
    url: 'gettobrin://donate-money',
    extras: at('SHOW_CONVERT_POINTS', 'SHOW_CASHBACK'),
  },
  {
    id: 'mission',
    title: 'A mission is waiting',
    cardDescription: 'Finish it and open a treasure chest.',
    image: `${origin}/pictures/guide-coins.png`,
    url: 'gettobrin://missions',
    extras: at('SHOW_SCANNER', 'SHOW_COUPONS', 'SHOW_DONATIONS'),
  },
];

/** Comes over the scanner, once for each id. */
export const scannerGreeting = (origin: string, id: string): ToApp['contentCards'][number] => ({
  id,
  title: 'Better together',
  cardDescription: 'Share a bag with your household, and drop it off in one go.',
  image: `${origin}/pictures/guide-together.png`,
  extras: at('SHOW_SCANNER_OVERLAY'),
});

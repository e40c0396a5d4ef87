import { markets } from './seed/markets';

/** A marketing card for everybody, whose button opens a route of the rewards store. */
export const campaignCard = (origin: string, route: string, button: string) => ({
  id: route,
  image: `${origin}/pictures/campaign-share.png`,
  extras: {
    [route]: 'true',
    COUNTRIES: JSON.stringify(Object.keys(markets)),
    LANGUAGE: JSON.stringify([...new Set(Object.values(markets).flatMap(({ languages }) => languages))]),
    POSITIVE_BUTTON_TYPE: 'navigation',
    POSITIVE_BUTTON_ACTION: route,
    POSITIVE_BUTTON_TEXT: button,
    CLOSE_BUTTON_TEXT: 'Not now',
  },
});

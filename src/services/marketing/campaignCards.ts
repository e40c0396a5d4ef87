import type { ContentCard } from '#/platform/marketing';

function listOf(text = '[]'): unknown[] {
  try {
    return [JSON.parse(text)].flat();
  } catch {
    return [];
  }
}

/** A card names the countries and the languages that it is meant for; without them it is for nobody. */
export const isCardFor = ({ extras }: ContentCard, country: string, language?: string) =>
  listOf(extras.COUNTRIES).includes(country) && listOf(extras.LANGUAGE).includes(language);

const pageOf = ({ extras }: ContentCard) => parseInt(extras.CURRENT_PAGE ?? '', 10);

/** The cards of a campaign by their pages. With nothing to sort, what was given comes back. */
export const campaignSort = <Cards extends ContentCard[] | undefined>(cards: Cards) =>
  cards && cards.length > 1 ? [...cards].sort((card, other) => pageOf(card) - pageOf(other)) : cards;

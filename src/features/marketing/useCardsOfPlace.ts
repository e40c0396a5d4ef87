import { useEffect, useState } from 'react';
import { marketing, type ContentCard } from '#/platform/marketing';
import { getFilteredCards } from '#/services/marketing/BrazeAnalyticService';
import { useBrazeContentCardService } from '#/services/marketing/useBrazeContentCardService';

const NONE: ContentCard[] = [];

/** The cards of a place, and those that come later: a tab stays mounted for the whole run. */
export function useCardsOfPlace(place: string): ContentCard[] {
  const loaded = useBrazeContentCardService(place);
  const [updated, setUpdated] = useState<ContentCard[]>();
  useEffect(() => marketing.onContentCardsUpdated((cards) => setUpdated(getFilteredCards(cards, { place }))), [place]);
  return updated ?? loaded ?? NONE;
}

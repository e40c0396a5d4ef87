import { useEffect, useState } from 'react';
import type { ContentCard } from '#/platform/marketing';
import { BrazeAnalyticService } from './BrazeAnalyticService';

/** The content cards for one place of the app; nothing until they have loaded. */
export function useBrazeContentCardService(place: string): ContentCard[] | undefined {
  const [cards, setCards] = useState<ContentCard[]>();
  useEffect(() => {
    let isWanted = true;
    const show = (loaded: ContentCard[]) => isWanted && setCards(loaded);
    BrazeAnalyticService.getContentCardsByPlace(place).then(show, () => undefined);
    return () => {
      isWanted = false;
    };
  }, [place]);
  return cards;
}

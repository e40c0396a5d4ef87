import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { NO_REWARD } from '#/features/rewards/cardReward';
import { OverlayGamificationActions } from '#/features/rewards/overlayGamificationSlice';
import { marketing } from '#/platform/marketing';
import { useCardsOfPlace } from '../useCardsOfPlace';

/** Hands the cards of a place to the deck of overlay cards, each once. */
export function BrazeContentCardOverlay({ place }: { place: string }) {
  const dispatch = useDispatch();
  const cards = useCardsOfPlace(place);
  const queued = useRef(new Set<string>());

  useEffect(() => {
    for (const { id, title = '', cardDescription, image } of cards) {
      if (queued.current.has(id)) continue;
      queued.current.add(id);
      dispatch(
        OverlayGamificationActions.addItem({
          type: 'marketing',
          subtitle: '',
          title,
          text: cardDescription,
          icon: image,
          reward: { ...NO_REWARD, showTreasure: false, isAvailable: false },
        }),
      );
      marketing.logContentCardDismissed(id);
    }
  }, [cards, dispatch]);

  return null;
}

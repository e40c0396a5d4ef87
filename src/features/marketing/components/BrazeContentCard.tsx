import { useEffect, useState, type RefObject } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { useAfter } from '#/core/time/useAfter';
import { marketing, type ContentCard } from '#/platform/marketing';
import { whenOnlineAgain } from '#/platform/network/whenOnlineAgain';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { BrazeContentCardListItem } from '#/ui/contentCard/BrazeContentCardListItem';
import { sizes } from '#/ui/theme/theme';
import { followCard, leadsSomewhere } from '../followCard';
import { useCardsOfPlace } from '../useCardsOfPlace';
import { useDeferredWhileSeen } from '../useDeferredWhileSeen';
import { CardCarousel } from './CardCarousel';

const { CONTENT_CARD_CLICK, CONTENT_CARD_DISMISS, CONTENT_CARD_SHOWN } = ANALYTICS_EVENTS;

const SEEN_AFTER = 2000;

type Props = {
  place?: string;
  /** With "absolute" the cards take no room, and float over what follows. */
  position?: 'relative' | 'absolute';
  /** What stands below: the cards come and go while it is out of sight, never under a finger. */
  below?: RefObject<View | null>;
  style?: StyleProp<ViewStyle>;
};

/** The marketing cards of a place in the app. It is as wide as the screen, and keeps its own margins. */
export function BrazeContentCard({ place = '', position = 'relative', below, style }: Props) {
  const dispatch = useDispatch();
  const loaded = useDeferredWhileSeen(useCardsOfPlace(place), below);
  // By identity: a card that the service sends anew shows again.
  const [dismissed, setDismissed] = useState<ContentCard[]>([]);
  const [lost, setLost] = useState<ContentCard[]>([]);
  useEffect(() => (lost.length ? whenOnlineAgain(() => setLost([])) : undefined), [lost]);
  const cards = loaded.filter((card) => !dismissed.includes(card) && !lost.includes(card));

  if (!cards.length) return null;

  function press(card: ContentCard) {
    marketing.logContentCardClicked(card.id);
    void AnalyticsService.sendEvent(CONTENT_CARD_CLICK, { id: card.id, place });
    followCard(card, dispatch);
  }

  function dismiss(card: ContentCard) {
    setDismissed([...dismissed, card]);
    marketing.logContentCardDismissed(card.id);
    void AnalyticsService.sendEvent(CONTENT_CARD_DISMISS, { id: card.id, place });
  }

  return (
    <View style={[styles[position], style]}>
      <CardCarousel>
        {cards.map((card) => (
          <CountedCard
            key={card.id}
            card={card}
            place={place}
            onPress={leadsSomewhere(card) ? () => press(card) : undefined}
            onDismiss={() => dismiss(card)}
            onPictureError={() => setLost((others) => [...others, card])}
          />
        ))}
      </CardCarousel>
    </View>
  );
}

function CountedCard({ place, ...item }: Parameters<typeof BrazeContentCardListItem>[0] & { place: string }) {
  useAfter(true, SEEN_AFTER, () => {
    marketing.logContentCardImpression(item.card.id);
    void AnalyticsService.sendEvent(CONTENT_CARD_SHOWN, { id: item.card.id, place });
  });
  return <BrazeContentCardListItem {...item} />;
}

const styles = StyleSheet.create({
  relative: { width: '100%', paddingVertical: sizes.SPACING_S },
  absolute: { position: 'absolute', zIndex: 2, width: '100%', marginTop: sizes.SPACING_XS },
});

// Follows BrazeReactBridgeImpl.kt, BrazeReactBridge.mm
import type { ContentCard } from '#/platform/marketing/types';
import type { PartContext } from '.';

type Answer = (failure: null, push: object | null) => void;

/**
 * An iPhone's marketing service keeps the push that launched the app until it is initialized. Then it tells it to who
 * listens already, and never again. It also opens the link, too early for the app to hear of it. Android's gives it to
 * who asks, launches the app by the link, and tells it to the first who listens.
 */
export function createMarketing({ phone: { platform, openedBy }, clock, emit }: PartContext) {
  const link = openedBy?.campaign;
  const push = link ? { payload_type: 'push_opened', url: link, braze_properties: {} } : null;
  const tell = () => clock.add(() => emit('pushNotificationEvent', push));
  let listeners = 0;
  let isHeard = platform === 'ios';
  let cards: Partial<ContentCard>[] = [];
  return {
    modules: {
      BrazeReactBridge: {
        getContentCards: async () => cards,
        getCachedContentCards: async () => cards,
        getInitialPushPayload: (answer: Answer) => answer(null, platform === 'android' ? push : null),
        addListener(event: string) {
          listeners++;
          if (!push || isHeard || event !== 'pushNotificationEvent') return;
          isHeard = true;
          tell();
        },
        removeListeners: (count: number) => void (listeners -= count),
        initialize() {
          if (push && listeners) tell();
        },
      },
    },
    /** The console sends the user these cards. */
    sendCards(sent: (Pick<ContentCard, 'id' | 'title'> & { place: string })[]) {
      const expiresAt = Date.now() / 1000 + 24 * 60 * 60;
      cards = sent.map(({ place, ...card }) => ({ ...card, type: 'Captioned', expiresAt, extras: { [place]: 'yes' } }));
      if (listeners) emit('contentCardsUpdated', { cards });
    },
  };
}

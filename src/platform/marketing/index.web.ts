import { createListeners } from '../shared/listeners';
import type { ContentCard, Marketing, MarketingPush } from './types';
import { hearPage } from '../shared/sandboxPage';
import { standIn } from '../shared/standIn';

export type * from './types';

const pushes = createListeners<MarketingPush>();
const cardUpdates = createListeners<ContentCard[]>();
let cards: ContentCard[] = [];
let launchPush: MarketingPush | null = null;

/** A push is tapped, unless its `payload_type` says otherwise; with "launch" it is the one that the next start of the app finds. */
export function simulateMarketingPush(push: MarketingPush, when: 'running' | 'launch' = 'running') {
  if (when === 'launch') launchPush = push;
  else pushes.tell({ payload_type: 'push_opened', ...push });
}

/** The console sends these cards; fields that a test doesn't care for may be left out. */
export function simulateContentCards(sent: (Partial<ContentCard> & { id: string })[]) {
  const expiresAt = Date.now() / 1000 + 24 * 60 * 60;
  const usual = {
    type: 'Classic',
    openURLInWebView: false,
    dismissible: true,
    dismissed: false,
    pinned: false,
  } as const;
  cards = sent.map((card) => ({ ...usual, expiresAt, extras: {}, ...card }));
  cardUpdates.tell(cards);
}

hearPage('campaign', (card) => simulateContentCards([...cards.filter(({ id }) => id !== card.id), card]));
hearPage('contentCards', simulateContentCards);

const { recorded, record, recordAll } = standIn('marketing', { simulateMarketingPush, simulateContentCards });
export { recorded as recordedMarketing };

export const marketing: Marketing = {
  ...recordAll('start', 'changeUser', 'setEmail', 'setFirstName', 'setLastName', 'setLanguage', 'setCountry'),
  ...recordAll('setHomeCity', 'setGender', 'setDateOfBirth', 'setCustomUserAttribute', 'logCustomEvent'),
  ...recordAll('requestContentCardsRefresh', 'logContentCardClicked', 'logContentCardImpression', 'registerPushToken'),
  ...recordAll('requestPushPermission', 'setPushNotificationSubscriptionType', 'setEmailNotificationSubscriptionType'),

  getContentCards: async () => cards,
  onContentCardsUpdated: cardUpdates.add,
  logContentCardDismissed(id) {
    cards = cards.map((card) => (card.id === id ? { ...card, dismissed: true } : card));
    void record('logContentCardDismissed')(id);
  },

  onPush: pushes.add,
  getInitialPushPayload: (callback) => callback(launchPush),
  getInitialURL: (callback) => callback(launchPush?.url ?? null),
};

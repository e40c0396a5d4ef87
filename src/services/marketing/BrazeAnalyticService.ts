import type { Unsubscribe } from '#/platform/shared/listeners';
import { marketing, type ContentCard, type MarketingPush } from '#/platform/marketing';
import { AnalyticsService } from '../analytics/AnalyticsService';
import { debugLogger } from '../analytics/debugLogger';
import { ANALYTICS_EVENTS } from '../analytics/events';
import { withoutLinkCodes } from '../links/withoutLinkCodes';
import { brazeProvider } from './brazeProvider';

type PushHandler = (push: MarketingPush) => void;

let isLaunchPushOpened = false;
const subscriptions: Partial<Record<'opening' | 'listening', Unsubscribe>> = {};

/** A new listener takes the place of the last one for the same purpose. */
function onPush(purpose: keyof typeof subscriptions, listener: PushHandler) {
  subscriptions[purpose]?.();
  subscriptions[purpose] = marketing.onPush(listener);
}

/** Hands over a push that has a link, where the app's router looks for it. */
function open(push: MarketingPush, handler: PushHandler) {
  const link = push.url || push.ab_uri;
  if (link) handler({ ...push, url: link, ...(push.ab_uri && { ab_uri: link }) });
}

/** Runs an operation of the service; whoever asked for it doesn't hear of a failure. */
const guarded =
  <Args extends unknown[]>(failureText: string, operation: (...args: Args) => void) =>
  (...args: Args) => {
    try {
      operation(...args);
    } catch (error) {
      debugLogger.error(failureText, error);
    }
  };

const countedControls = new Set<string>();

/** The test compares those who see a card with those who would have seen it. */
function countControl({ id }: ContentCard) {
  if (!countedControls.has(id)) marketing.logContentCardImpression(id);
  countedControls.add(id);
}

/** The cards to show in one place of the app, pinned ones first. */
export function getFilteredCards(cards: ContentCard[], { place }: { place: string }) {
  const due = cards.filter(
    ({ extras, expiresAt, dismissed }) => extras[place] && expiresAt * 1000 > Date.now() && !dismissed,
  );
  due.filter(({ isControl }) => isControl).forEach(countControl);
  return due.filter(({ isControl }) => !isControl).sort((card, other) => Number(other.pinned) - Number(card.pinned));
}

async function getContentCards(): Promise<ContentCard[]> {
  try {
    return await marketing.getContentCards();
  } catch (error) {
    debugLogger.error('Error getting content card:', error);
    return [];
  }
}

/** Marketing automation: the user's profile, pushes and content cards. */
export const BrazeAnalyticService = {
  ...brazeProvider,

  getInstance: () => marketing,

  setUserProperty: (key: string, value: unknown) => marketing.setCustomUserAttribute(key, value),
  setUserProperties(properties: { key: string; value: unknown }[]) {
    for (const { key, value } of properties) marketing.setCustomUserAttribute(key, value);
  },

  /**
   * Reports every opened push and passes on those with a link, the one that launched the app included. A further call
   * replaces the handler.
   */
  initPushNotifications: guarded('Error initializing push notifications:', (handler: PushHandler) => {
    marketing.getInitialPushPayload((push) => {
      if (push && !isLaunchPushOpened) open(push, handler);
      isLaunchPushOpened = true;
    });
    onPush('opening', (push) => {
      if (push.payload_type !== 'push_opened') return;
      const report = withoutLinkCodes({ source: 'BRAZE.PUSH_NOTIFICATION_EVENT', remoteMessage: push });
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.PUSH_NOTIFICATION_OPENED, report);
      open(push, handler);
    });
  }),

  initPushNotificationsListener: guarded('Error initializing push notifications:', (listener: PushHandler) =>
    onPush('listening', listener),
  ),

  registerPushToken: guarded('Error registering push token:', marketing.registerPushToken),
  requestPushPermission: guarded('Error requesting push permission:', marketing.requestPushPermission),
  getInitialURL: guarded('Error getting initial URL:', marketing.getInitialURL),
  getInitialPushPayload: guarded('Error getting initial push payload:', marketing.getInitialPushPayload),
  setPushNotificationSubscriptionType: guarded(
    'Error setting push notification subscription type:',
    marketing.setPushNotificationSubscriptionType,
  ),
  setEmailNotificationSubscriptionType: guarded(
    'Error setting email notification subscription type:',
    marketing.setEmailNotificationSubscriptionType,
  ),
  /** It has its own way to the phone, and sends to all who haven't refused. An Android before 13 never asks its user. */
  allowPushes: (areOn: boolean) =>
    BrazeAnalyticService.setPushNotificationSubscriptionType(areOn ? 'optedin' : 'unsubscribed'),

  launchContentCards: () => marketing.requestContentCardsRefresh(),
  getContentCards,
  /** Rejects when the service fails: an empty list would say that the place has no cards. */
  getContentCardsByPlace: async (place: string) => getFilteredCards(await marketing.getContentCards(), { place }),
};

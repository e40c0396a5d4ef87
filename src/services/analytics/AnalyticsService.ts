import { checkIsOnline } from '../deviceInfo';
import { withoutForeignCodes, withoutSecrets } from '../withoutSecrets';
import { debugLogger } from './debugLogger';
import type { AnalyticsEvent } from './events';
import { getEnabledProviders, getEventAnalyticsProvider, getEventName } from './providers';
import type { IdentifiedUser, ProviderId } from './providerTypes';

const providers = getEnabledProviders();
let isIdentified = false;

async function sendTo(id: ProviderId, event: AnalyticsEvent | string, payload: unknown) {
  const provider = providers[id];
  if (!provider) return false;
  const normalize = typeof event === 'object' ? event.payloadNormalizer : undefined;
  const told = withoutForeignCodes(payload);
  const eventData = withoutSecrets(normalize ? normalize(told) : told) as object | undefined;
  const eventName = provider.normalizeEventName(getEventName(event));
  return provider.sendEvent(provider.normalizeEventPayload({ eventName, eventData }));
}

/** The one door through which the app reports what happens. It never fails, and sends nothing while offline. */
export class AnalyticsService {
  static async sendEvent(event: AnalyticsEvent | string, payload?: unknown, receivers?: ProviderId[]) {
    try {
      if (!(await checkIsOnline())) return null;
      return await Promise.all(getEventAnalyticsProvider(event, receivers).map((id) => sendTo(id, event, payload)));
    } catch (error) {
      debugLogger.log('ERROR SENDING ANALYTICS EVENT:', error);
      return null;
    }
  }

  /** Tells all services before it returns: what comes next, be it another user, finds none of them with the last one. */
  static async identifyUser(user: IdentifiedUser, previous?: IdentifiedUser | null) {
    try {
      await Promise.all(Object.values(providers).map((provider) => provider.identifyUser?.(user, previous)));
      isIdentified = true;
    } catch (error) {
      debugLogger.log('ERROR IDENTIFYING ANALYTICS USER:', error);
    }
  }

  static async updateUserAttributes(changes: IdentifiedUser, previous?: IdentifiedUser | null) {
    try {
      await Promise.all(Object.values(providers).map((provider) => provider.updateUserAttributes?.(changes, previous)));
      isIdentified = true;
    } catch (error) {
      debugLogger.log('ERROR UPDATE ATTRIBUTES ANALYTICS USER:', error);
    }
  }

  /** Begins or ends the timing of a screen. */
  static async trackScreen(screenName: string | null, start: boolean) {
    try {
      await Promise.all(Object.values(providers).map((provider) => provider.trackScreen?.(screenName, start)));
    } catch (error) {
      debugLogger.log('ERROR TRACKING SCREEN ANALYTICS:', error);
    }
  }

  /** Whether a user has been identified at any time during this run. */
  static getIsIdentified() {
    return isIdentified;
  }
}

import { checkIsOnline } from '#/services/deviceInfo';
import type { AnalyticsEvent } from './events';
import { debugLogger } from './debugLogger';
import { getEnabledProviders, getEventAnalyticsProvider, getEventName } from './providers';
import type { AnalyticsProvider, ProviderId } from './providerTypes';

const providers = getEnabledProviders();
let isIdentified = false;

async function sendTo(provider: AnalyticsProvider | undefined, eventName: string, eventData: unknown) {
  if (!provider) return false;
  return provider.sendEvent(
    provider.normalizeEventPayload({ eventName: provider.normalizeEventName(eventName), eventData }),
  );
}

/** The one door through which the app reports what happens. It never fails, and sends nothing while offline. */
export class AnalyticsService {
  static async sendEvent(event: AnalyticsEvent | string, payload?: unknown, receivers?: ProviderId[]) {
    try {
      if (!(await checkIsOnline())) return null;
      const normalize = (typeof event === 'object' && event.payloadNormalizer) || ((same: unknown) => same);
      const sends = getEventAnalyticsProvider(event, receivers).map((id) =>
        sendTo(providers[id], getEventName(event), normalize(payload)),
      );
      return await Promise.all(sends);
    } catch (error) {
      debugLogger.log('ERROR SENDING ANALYTICS EVENT:', error);
      return null;
    }
  }

  /** Tells one service after the other; a failure keeps it from those that come later. */
  static async identifyUser(user: object, previous?: object | null) {
    try {
      for (const provider of Object.values(providers)) await provider.identifyUser?.(user, previous);
      isIdentified = true;
    } catch (error) {
      debugLogger.log('ERROR IDENTIFYING ANALYTICS USER:', error);
    }
  }

  static async updateUserAttributes(user: object, previous?: object | null) {
    try {
      await Promise.all(Object.values(providers).map((provider) => provider.updateUserAttributes?.(user, previous)));
      isIdentified = true;
    } catch (error) {
      debugLogger.log('ERROR UPDATE ATTRIBUTES ANALYTICS USER:', error);
    }
  }

  /** Begins or ends the timing of a screen. */
  static async trackScreen(screenName: string, start: boolean) {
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

import { unchangedEvents, type IdentifiedUser } from '../analytics/providerTypes';
import { IntercomService } from './IntercomService';

/** Tells the chat who it is talking to. It hears of no events. */
export const IntercomAnalyticService = {
  ...unchangedEvents,

  /** Nobody waits for the chat's login, which takes a network. */
  identifyUser({ id, preferences, ...user }: IdentifiedUser) {
    if (!id) return;
    void IntercomService.registerUser(String(id), {
      email: user.email,
      fullname: user.fullname,
      lang: user.selectedLanguage,
      attributes: {
        country: user.countryCode,
        featureFlags: user.featureFlags,
        emailVerified: user.emailVerified,
        phoneVerified: user.phoneVerified,
        pushNotificationsEnabled: preferences?.enabledPushNotifications,
        emailNotificationsEnabled: preferences?.enabledEmailNotifications,
        gender: user.gender,
      },
    });
  },

  updateUserAttributes({ id, email, fullname }: IdentifiedUser) {
    const userId = String(id);
    void IntercomService.updateUserCustomAttributes(userId, { userId, email, name: fullname });
  },

  sendEvent: () => true,
};

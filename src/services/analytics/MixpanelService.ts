import { AppConfig } from '#/core/config/AppConfig';
import { settings } from '#/core/config/settings';
import { dayjs } from '#/core/dates/dayjs';
import { productAnalytics } from '#/platform/productAnalytics';
import { deviceInfo } from '../deviceInfo';
import { debugLogger } from './debugLogger';
import { unchangedEvents, type IdentifiedUser, type ProviderEvent } from './providerTypes';

const SCREEN_TIME = 'ScreenTracking';

productAnalytics.start(AppConfig.MIXPANEL_PROJECT_TOKEN, settings.mixpanelHost).catch(debugLogger.error);

let networkType: string | null = null;

const toProfile = ({ id, preferences, ...user }: IdentifiedUser) => ({
  $braze_external_id: String(id),
  tobrin_id: String(id),
  $country_code: user.countryCode,
  appCountryCode: user.countryCode,
  emailVerified: user.emailVerified,
  phoneVerified: user.phoneVerified,
  gender: user.gender,
  dateOfBirth: user.date_of_birth && dayjs(user.date_of_birth).toISOString(),
  featureFlags: user.featureFlags,
  pushNotificationsEnabled: preferences?.enabledPushNotifications,
  emailNotificationsEnabled: preferences?.enabledEmailNotifications,
  language: user.lang,
  appDownloadSource: deviceInfo.appDownloadSource,
  registrationDate: user.created,
  isInvitedByReferralCode: Boolean(user.referral_code),
  isEmulator: deviceInfo.isEmulator,
});

/** Product analytics. Most events end here. */
export const MixpanelService = {
  ...unchangedEvents,

  async identifyUser(user: IdentifiedUser) {
    if (!user.id) return;
    // In one go: the next user may be there when the service answers.
    const identifying = productAnalytics.identify(String(user.id));
    productAnalytics.registerSuperProperties({ appCountryCode: user.countryCode });
    productAnalytics.setUserProperties(toProfile(user));
    await identifying;
  },

  setUserProperty: (properties: Record<string, unknown>) => productAnalytics.setUserProperties(properties),

  /** The kind of network rides on every later event. */
  setEventParams(params: { networkType?: string }) {
    networkType = params.networkType || networkType;
  },

  async sendEvent({ eventName, eventData }: ProviderEvent) {
    productAnalytics.track(eventName, { channel: AppConfig.APP_CHANNEL, networkType, ...eventData });
    return true;
  },

  flush: () => productAnalytics.flush(),

  /** The event that ends a timing carries the time since its beginning. */
  trackScreen(screenName: string | null, start: boolean) {
    if (start) productAnalytics.timeEvent(SCREEN_TIME);
    else productAnalytics.track(SCREEN_TIME, { screenName });
  },
};

/** Who the product analytics takes this phone for; null when it can't say. */
export async function getMixpanelDistinctId(): Promise<string | null> {
  try {
    return await productAnalytics.getDistinctId();
  } catch (error) {
    debugLogger.error(error);
    return null;
  }
}

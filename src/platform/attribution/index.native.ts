import appsFlyer, { AppsFlyerConsent } from 'react-native-appsflyer';
import type { Attribution } from './types';

export type * from './types';

/** Addresses go out unhashed. */
const PLAIN = 0;

/** The maker's package, once the service is on. */
let service: typeof appsFlyer | undefined;
/** The user may be known before that, and belongs to the launch that the start reports. */
let customerUserId: string | undefined;

export const attribution: Attribution = {
  onInstallConversionData: (listener) =>
    appsFlyer.onInstallConversionData(({ data }) =>
      listener({ data: data && { ...data, is_first_launch: String(data.is_first_launch) === 'true' } }),
    ),
  onInstallConversionFailure: (listener) => appsFlyer.onInstallConversionFailure(listener),
  onDeepLink: (listener) => appsFlyer.onDeepLink(listener),
  async initSdk({ devKey, appId }) {
    if (!devKey) return;
    service = appsFlyer;
    if (customerUserId) service.setCustomerUserId(customerUserId);
    await service.initSdk({
      devKey,
      appId,
      isDebug: false,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
    });
  },
  setAppInviteOneLinkID: (templateId) => service?.setAppInviteOneLinkID(templateId, () => undefined),
  setCustomerUserId(userId) {
    customerUserId = userId;
    service?.setCustomerUserId(userId);
  },
  async setUserEmail(email) {
    await new Promise((resolve, reject) => {
      if (!service) return resolve(undefined);
      service.setUserEmails({ emailsCryptType: PLAIN, emails: [email] }, resolve, reject);
    });
  },
  setConsent: (isUserSubjectToGDPR, hasConsentForDataUsage) =>
    service?.setConsentData(new AppsFlyerConsent(isUserSubjectToGDPR, hasConsentForDataUsage)),
  generateInviteLink: ({ deep_link_value, userParams, ...request }) =>
    new Promise((resolve, reject) => {
      if (!service) return reject(new Error('Install attribution is off'));
      // The package reads the link's value among the user's parameters only.
      const parameters = { ...request, userParams: { ...userParams, deep_link_value } };
      service.generateInviteLink(parameters, (link) => resolve(String(link)), reject);
    }),
  async logEvent(event, values) {
    await service?.logEvent(event, values);
  },
};

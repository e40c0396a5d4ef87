import appsFlyer, { AppsFlyerConsent } from 'react-native-appsflyer';
import type { Attribution } from './types';

export type * from './types';

/** Addresses go out unhashed. */
const PLAIN = 0;

/** The maker's package, once the service is on. */
let service: typeof appsFlyer | undefined;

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
    await service.initSdk({
      devKey,
      appId,
      isDebug: false,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
    });
  },
  setAppInviteOneLinkID: (templateId) => service?.setAppInviteOneLinkID(templateId, () => undefined),
  setCustomerUserId: (userId) => service?.setCustomerUserId(userId),
  async setUserEmail(email) {
    await new Promise((resolve, reject) => {
      if (!service) return resolve(undefined);
      service.setUserEmails({ emailsCryptType: PLAIN, emails: [email] }, resolve, reject);
    });
  },
  setConsent: (isUserSubjectToGDPR, hasConsentForDataUsage) =>
    service?.setConsentData(new AppsFlyerConsent(isUserSubjectToGDPR, hasConsentForDataUsage)),
  generateInviteLink: (request) =>
    new Promise((resolve, reject) => {
      if (!service) return reject(new Error('Install attribution is off'));
      service.generateInviteLink(request, (link) => resolve(link as string), reject);
    }),
  async logEvent(event, values) {
    await service?.logEvent(event, values);
  },
};

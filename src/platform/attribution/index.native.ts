import appsFlyer, { AppsFlyerConsent } from 'react-native-appsflyer';
import type { Attribution } from './types';
import { waitForForeground } from '../shared/waitForForeground';

export type * from './types';

/** Addresses go out unhashed. */
const PLAIN = 0;

/** For a link. On iOS the package is silent when it gets none. */
const TIMEOUT = 10_000;

/** On Android the package keeps so loose a hold on who asks that the answer can find nobody. */
const ASK_AGAIN = 2500;

const nothing = () => undefined;

/** Android tells of a failed lookup in the same way as of its result. */
const hasFailed = ({ status }: { status: string }) => status === 'failure';

/** The maker's package, once the service is on. */
let service: typeof appsFlyer | undefined;
/** The user may be known before that, and belongs to the launch that the start reports. */
let customerUserId: string | undefined;

export const attribution: Attribution = {
  onInstallConversionData: (listener) =>
    appsFlyer.onInstallConversionData(({ data, ...result }) => {
      if (hasFailed(result)) return;
      listener({ data: data && { ...data, is_first_launch: String(data.is_first_launch) === 'true' } });
    }),
  onInstallConversionFailure(listener) {
    const ends = [
      appsFlyer.onInstallConversionFailure(listener),
      appsFlyer.onInstallConversionData((result) => hasFailed(result) && listener(result)),
    ];
    return () => ends.forEach((end) => end());
  },
  onDeepLink: (listener) => appsFlyer.onDeepLink(listener),
  async initSdk({ devKey, appId, linkHost }) {
    if (!devKey) return;
    service = appsFlyer;
    // It asks its maker what a short link stands for on the hosts that it knows only.
    if (linkHost) service.setOneLinkCustomDomains([linkHost], nothing, nothing);
    if (customerUserId) service.setCustomerUserId(customerUserId);
    // Without a screen, Android would report a launch that nobody has made, and miss the link of the next one.
    await waitForForeground();
    await service.initSdk({
      devKey,
      appId,
      isDebug: false,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
    });
  },
  setAppInviteOneLinkID: (templateId) => service?.setAppInviteOneLinkID(templateId, nothing),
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
  async generateInviteLink({ deep_link_value, userParams, ...request }) {
    if (!service) throw new Error('Install attribution is off');
    // The package reads the link's value among the user's parameters only.
    const parameters = { ...request, userParams: { ...userParams, deep_link_value } };
    let asking: ReturnType<typeof setInterval> | undefined;
    try {
      return await new Promise<string>((resolve, reject) => {
        const ask = (fail: (reason: unknown) => void) =>
          service?.generateInviteLink(parameters, (link) => resolve(String(link)), fail);
        ask(reject);
        asking = setInterval(ask, ASK_AGAIN, nothing); // the first answer may still be on its way
        setTimeout(() => reject(new Error('No link in time')), TIMEOUT);
      });
    } finally {
      clearInterval(asking);
    }
  },
  async logEvent(event, values) {
    // Its outcome comes from the maker's server, or never.
    service?.logEvent(event, values).catch(() => undefined);
  },
};

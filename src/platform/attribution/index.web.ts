import type { Attribution, ConversionResult, DeepLinkResult } from './types';
import { createListeners } from '../shared/listeners';
import { hearPage } from '../shared/sandboxPage';
import { standIn } from '../shared/standIn';

export type * from './types';

const conversions = createListeners<ConversionResult>();
const conversionFailures = createListeners<unknown>();
const deepLinks = createListeners<DeepLinkResult>();

/** Tells why the app was installed, as on its first launch. */
export const simulateConversion = conversions.tell;
export const simulateConversionFailure = conversionFailures.tell;

/** Opens an attribution link with these parameters. */
export const simulateAttributionLink = (data: Record<string, unknown>) =>
  deepLinks.tell({ deepLinkStatus: 'FOUND', data });

hearPage('campaign', ({ id }) => simulateAttributionLink({ existingUser_campaign: id }));

const { recorded, record, recordAll } = standIn('attribution', {
  simulateConversion,
  simulateConversionFailure,
  simulateAttributionLink,
});
export { recorded as recordedAttribution };

export const attribution: Attribution = {
  onInstallConversionData: conversions.add,
  onInstallConversionFailure: conversionFailures.add,
  onDeepLink: deepLinks.add,
  ...recordAll('initSdk', 'setAppInviteOneLinkID', 'setCustomerUserId', 'setUserEmail', 'setConsent', 'logEvent'),
  async generateInviteLink(request) {
    await record('generateInviteLink')(request);
    /** Opens this same page, which takes links from behind the "#". */
    const { origin = '', pathname = '/' } = globalThis.location ?? {};
    return `${origin}${pathname}#${request.deep_link_value}`;
  },
};

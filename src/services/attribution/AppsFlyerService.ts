import { AppConfig } from '#/core/config/AppConfig';
import { settings } from '#/core/config/settings';
import { deepLinkUrlRefiner } from '#/core/links/deepLinkUrlRefiner';
import { attribution, type ConversionResult, type DeepLinkResult } from '#/platform/attribution';
import type { Unsubscribe } from '#/platform/shared/listeners';
import { debugLogger } from '../analytics/debugLogger';
import { getMixpanelDistinctId } from '../analytics/MixpanelService';
import { unchangedEvents, type IdentifiedUser, type ProviderEvent } from '../analytics/providerTypes';

const INVITE_FRIENDS = 'invite_friends';

type LinkData = Record<string, unknown>;
type OnCampaign = (data: LinkData) => void;
type OnDeepLink = (link: string, data: LinkData) => void;
type OnConversion = (result: ConversionResult) => void;
type OnFail = (error: unknown) => void;

const referralLink = (code: unknown) => `referral?code=${code}`;

/** The link of a friend's invitation; none for anything else, or without a code. */
export const invitationLink = ({ af_channel, invite_code }: LinkData = {}) =>
  af_channel === INVITE_FRIENDS && invite_code ? referralLink(invite_code) : undefined;

let subscriptions: Unsubscribe[] = [];

const takeLink = (onCampaign: OnCampaign, onDeepLink: OnDeepLink) => (result: DeepLinkResult) => {
  const { deepLinkStatus, data } = result;
  if (deepLinkStatus === 'NOT_FOUND' || !data) return;
  const invitation = invitationLink(data);
  if (data.existingUser_campaign || data.onboarding_campaign) onCampaign(data);
  else if (invitation) onDeepLink(invitation, data);
  else if (data.deep_link_value) onDeepLink(deepLinkUrlRefiner(String(data.deep_link_value)), data);
};

/** An install that a campaign or a friend brought, on its first launch. */
const takeConversion = (onConversion: OnConversion) => (result: ConversionResult) => {
  const { data } = result;
  if (data && data.af_status !== 'Organic' && data.is_first_launch) onConversion(result);
};

async function tieTo(userId: number | string, email?: string) {
  try {
    attribution.setCustomerUserId(String(userId));
    if (email) await attribution.setUserEmail(email);
  } catch (error) {
    debugLogger.error(error);
  }
}

/** Install attribution: what brought the user, the links of campaigns and friends, and invitations. */
export const AppsFlyerService = {
  ...unchangedEvents,

  /** Ties the install to the user; before the first sign-in to the product analytics' own id. */
  async initCustomUserId(userId?: number | string | null) {
    const id = userId || (await getMixpanelDistinctId());
    if (id) await tieTo(id);
  },

  /** Starts the service. A further call replaces the listeners. */
  init(onCampaign: OnCampaign, onDeepLink: OnDeepLink, onConversion: OnConversion, onFail: OnFail) {
    subscriptions.forEach((end) => end());
    subscriptions = [
      attribution.onInstallConversionData(takeConversion(onConversion)),
      attribution.onInstallConversionFailure(onFail),
      attribution.onDeepLink(takeLink(onCampaign, onDeepLink)),
    ];
    const { APPS_FLYER_DEV_KEY: devKey, APPS_FLYER_IOS_APP_ID: appId } = AppConfig;
    attribution.initSdk({ devKey, appId, linkHost: settings.attributionHost }).catch(debugLogger.error);
    attribution.setAppInviteOneLinkID(settings.attributionTemplateId);
  },

  async identifyUser({ id, email }: IdentifiedUser) {
    if (id) await tieTo(id, email);
  },

  /** A personal link for inviting friends; none without the code that it carries. */
  async generateInviteLink({ userId, inviteCode }: { userId?: number | string; inviteCode?: string }) {
    if (!userId || !inviteCode) return undefined;
    const link = referralLink(inviteCode);
    try {
      return await attribution.generateInviteLink({
        channel: INVITE_FRIENDS,
        customerID: String(userId),
        deep_link_value: link,
        deeplinkPath: link,
        brandDomain: settings.attributionHost,
        userParams: { invite_code: inviteCode },
      });
    } catch (error) {
      debugLogger.error(error);
      throw error;
    }
  },

  async sendEvent({ eventName, eventData }: ProviderEvent) {
    await attribution.logEvent(eventName, { ...eventData });
  },
};

import { buffers, eventChannel } from 'redux-saga';
import { call, put, select, take } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { isLoggedIn } from '#/core/user/userSelectors';
import type { Workflow } from '#/core/workflow/watch';
import { firebaseOpenedNotificationCheck } from '#/navigation/push/openedNotifications';
import type { ConversionResult } from '#/platform/attribution';
import { linkOpener } from '#/platform/linkOpener';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AppsFlyerService } from '#/services/attribution/AppsFlyerService';
import { withoutLinkCodes } from '#/services/links/withoutLinkCodes';

type LinkData = Record<string, unknown>;

/** What is done about something that reaches the app from outside. */
type Response = () => Workflow;

const { setAppFlyerCampaignId, setAppFlyerExistingUserCampaignId } = AppSettingsActions;
const { SEND_APPFLYER_CAMPAIGN_DATA } = ANALYTICS_EVENTS;

const idOf = (campaign: unknown) => (campaign ? String(campaign) : null);

const openLink = (url: string, params: LinkData = {}) =>
  function* () {
    yield* put(AppActions.deepLinkRedirect(url, params));
  };

const openNotification = (notification: unknown) =>
  function* () {
    yield* put(AppActions.notificationOpenHandler(notification));
  };

/** New users see the campaign's cards in the onboarding, others at once. */
const takeCampaign = (data: LinkData) =>
  function* () {
    const isUser = yield* select(isLoggedIn());
    yield* put(
      isUser
        ? setAppFlyerExistingUserCampaignId(idOf(data.existingUser_campaign))
        : setAppFlyerCampaignId(idOf(data.onboarding_campaign)),
    );
  };

const takeConversion = (result: ConversionResult) =>
  function* () {
    void AnalyticsService.sendEvent(SEND_APPFLYER_CAMPAIGN_DATA, { appFlyerData: withoutLinkCodes(result) });
    const { onboarding_campaign, af_channel, invite_code } = result.data ?? {};
    if (onboarding_campaign) yield* put(setAppFlyerCampaignId(idOf(onboarding_campaign)));
    if (af_channel === 'invite_friends') yield* openLink(`referral?code=${invite_code}`, result.data)();
  };

function listen(respond: (response: Response) => void) {
  linkOpener.subscribe((url) => url && respond(openLink(url)));
  firebaseOpenedNotificationCheck((notification) => respond(openNotification(notification)));
  try {
    AppsFlyerService.init(
      (data) => respond(takeCampaign(data)),
      (url, data) => respond(openLink(url, data)),
      (result) => respond(takeConversion(result)),
      (error) => void AnalyticsService.sendEvent(SEND_APPFLYER_CAMPAIGN_DATA, { appFlyerData: error, type: 'fail' }),
    );
  } catch {
    // Links and notifications work without it.
  }
  return () => undefined;
}

/** The link that launched the app. After a sign-in it opens again: it may have needed a user. */
export function* openLaunchLink() {
  const url = yield* call(() => linkOpener.launchLink().catch(() => null));
  if (url) yield* put(AppActions.deepLinkRedirect(url));
}

/** Hears of links, notifications and campaigns from the moment when the saved state is back until the run ends. */
export function* watchOutsideEvents() {
  yield* take(AppActions.setAppStateLoaded.type);
  const responses = yield* call(() => eventChannel<Response>(listen, buffers.expanding()));
  yield* call(openLaunchLink);
  while (true) yield* call(yield* take(responses));
}

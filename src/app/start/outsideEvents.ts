import type { Action } from '@reduxjs/toolkit';
import { buffers, channel, eventChannel } from 'redux-saga';
import { call, put, race, select, take, takeLatest } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { deepLinkUrlRefiner } from '#/core/links/deepLinkUrlRefiner';
import { isLoggedIn } from '#/core/user/userSelectors';
import type { Workflow } from '#/core/workflow/watch';
import { interactiveSignIns } from '#/features/signIn/interactiveSignIns';
import { LinkActions } from '#/navigation/links/LinkActions';
import { signedOutKinds } from '#/navigation/links/linkKinds';
import { readNotification } from '#/navigation/push/notificationOpenHandler';
import { firebaseOpenedNotificationCheck } from '#/navigation/push/openedNotifications';
import { isEchoOfPush } from '#/navigation/push/pushEcho';
import type { ConversionResult } from '#/platform/attribution';
import { linkOpener } from '#/platform/linkOpener';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AppsFlyerService, invitationLink } from '#/services/attribution/AppsFlyerService';
import { withoutLinkCodes } from '#/services/links/withoutLinkCodes';

type LinkData = Record<string, unknown>;

/** What is done about something that reaches the app from outside. */
type Response = () => Workflow;

/** The link or the tapped push that launched the app. */
type Launch = { url: string; open: Response };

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
    const { onboarding_campaign } = result.data ?? {};
    if (onboarding_campaign) yield* put(setAppFlyerCampaignId(idOf(onboarding_campaign)));
    const invitation = invitationLink(result.data);
    if (invitation) yield* openLink(invitation, result.data)();
  };

function listen(respond: (response: Response) => void, launch: (by: Launch) => void) {
  linkOpener.subscribe((url) => url && !isEchoOfPush(url) && respond(openLink(url)));
  firebaseOpenedNotificationCheck(
    (notification) => respond(openNotification(notification)),
    (notification) => {
      const { link } = readNotification(notification);
      if (typeof link === 'string') launch({ url: link, open: openNotification(notification) });
      else respond(openNotification(notification));
    },
  );
  linkOpener.launchLink().then(
    (url) => url && !isEchoOfPush(url) && launch({ url, open: openLink(url) }),
    () => undefined,
  );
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

function* offerAtEachSignIn(open: Response) {
  while (true) {
    yield* call(open);
    yield* take(interactiveSignIns.map(({ type }) => type));
  }
}

/** What launched the app may need a user. It belongs to the first one who gets it, and to no later one. */
function* offerLaunch({ url, open }: Launch) {
  const text = deepLinkUrlRefiner(url);
  const needsNoUser = signedOutKinds.some(({ prefix }) => text.startsWith(prefix));
  const isTaken = (action: Action) => {
    const link = action as ReturnType<typeof LinkActions.follow>;
    return (
      link.type === LinkActions.follow.type && (link.isSignedIn || needsNoUser) && deepLinkUrlRefiner(link.url) === text
    );
  };
  yield* race({ taken: take(isTaken), offered: call(offerAtEachSignIn, open) });
}

/** Hears of links, notifications and campaigns from the moment when the saved state is back until the run ends. */
export function* watchOutsideEvents() {
  yield* take(AppActions.setAppStateLoaded.type);
  const launches = channel<Launch>();
  // One tap may be told by several services, and as a link too.
  yield* takeLatest(launches, offerLaunch);
  const responses = yield* call(() =>
    eventChannel<Response>((respond) => listen(respond, launches.put), buffers.expanding()),
  );
  while (true) yield* call(yield* take(responses));
}

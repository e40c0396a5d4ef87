import type { Action } from '@reduxjs/toolkit';
import { buffers, channel, eventChannel } from 'redux-saga';
import { call, put, race, select, take, takeLatest } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { deepLinkUrlRefiner } from '#/core/links/deepLinkUrlRefiner';
import { ownLinks } from '#/core/links/ownLinks';
import { isLoggedIn } from '#/core/user/userSelectors';
import type { Workflow } from '#/core/workflow/watch';
import { interactiveSignIns } from '#/core/user/userSlice';
import { leadsIntoApp, opensSignedOut } from '#/navigation/links/deepLinkRedirect';
import { LinkActions } from '#/navigation/links/LinkActions';
import { waitForAppReady } from '#/navigation/links/waitAuthSetToken';
import { readNotification } from '#/navigation/push/notificationOpenHandler';
import { findLaunchMessage, firebaseOpenedNotificationCheck } from '#/navigation/push/openedNotifications';
import { isEchoOfPush } from '#/navigation/push/pushEcho';
import type { ConversionResult } from '#/platform/attribution';
import { linkOpener, type WaitingLink } from '#/platform/linkOpener';
import { createListeners } from '#/platform/shared/listeners';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AppsFlyerService, invitationLink } from '#/services/attribution/AppsFlyerService';
import { isSecretLink, withoutLinkCodes } from '#/services/links/withoutLinkCodes';

type LinkData = Record<string, unknown>;

/** What is done about something that reaches the app from outside. */
type Reaction = () => Workflow;

/** A link or a tapped push, by which the user has come to the app. */
type Arrival = { url: string; open: Reaction; data?: LinkData };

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

/** Of the last run. It gives way to what the user comes by now, all of which is there before the app is ready. */
const openKeptLink = (url: string) =>
  function* () {
    yield* call(waitForAppReady);
    yield* openLink(url)();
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

const screens = createListeners<void>();
let hadScreen = false;

/** The system can end the app's screen while its code lives on. The next one comes by a link or a push of its own. */
export function noteRootMounted() {
  if (hadScreen) screens.tell();
  hadScreen = true;
}

function listen(react: (reaction: Reaction) => void, receive: (arrival: Arrival) => void) {
  function comeByLink(url: string | null, data?: LinkData) {
    if (url && !isEchoOfPush(url)) receive({ url, open: openLink(url, data), data });
  }
  function comeByPush(notification: unknown) {
    const { link } = readNotification(notification);
    if (typeof link !== 'string') react(openNotification(notification));
    else if (!isEchoOfPush(link)) receive({ url: link, open: openNotification(notification) });
  }
  const findLink = () => linkOpener.launchLink().then(comeByLink, () => undefined);

  ownLinks.follow = (url) => {
    const isInApp = leadsIntoApp(url);
    if (isInApp) react(openLink(url));
    return isInApp;
  };
  for (const url of linkOpener.keptLinks()) receive({ url, open: openKeptLink(url) });
  linkOpener.subscribe(comeByLink);
  firebaseOpenedNotificationCheck(comeByPush);
  void findLink();
  screens.add(() => {
    void findLaunchMessage(comeByPush);
    void findLink();
  });
  try {
    AppsFlyerService.init(
      (data) => react(takeCampaign(data)),
      comeByLink,
      (result) => react(takeConversion(result)),
      (error) => void AnalyticsService.sendEvent(SEND_APPFLYER_CAMPAIGN_DATA, { appFlyerData: error, type: 'fail' }),
    );
  } catch {
    // Links and notifications work without it.
  }
  return () => undefined;
}

function* offerAtEachSignIn(open: Reaction) {
  while (true) {
    yield* call(open);
    yield* take(interactiveSignIns.map(({ type }) => type));
  }
}

/** They are yet to be followed. The next run goes on with them. */
let waiting: WaitingLink[] = [];

function keepLinks(links: WaitingLink[]) {
  waiting = links;
  linkOpener.keepLinks(links);
}

/** What comes beside a link can name its kind and hold its code. */
const KEPT_PARAMS = ['tobrin_type', 'code', 'invite_code', 'expired_at', 'id', 'tab'];

/** An arrival as a link that says all by itself. */
function toWaiting({ url, data = {} }: Arrival): WaitingLink {
  const told = Object.entries(data).filter(([name]) => KEPT_PARAMS.includes(name));
  const text = JSON.stringify(Object.fromEntries(told));
  // `btoa` throws at most other letters.
  const whole = told.length && /^[ -~]*$/.test(text) ? `${url}?params=${btoa(text)}` : url;
  return { url: url.includes('?') ? url : whole, isSecret: isSecretLink(url) || isSecretLink(whole) };
}

/** An arrival may need a user. It waits for the first one who gets it, also if the system ends the app meanwhile. */
function* offerArrival(arrival: Arrival) {
  const text = deepLinkUrlRefiner(arrival.url);
  const own = toWaiting(arrival);
  const isTaken = (action: Action) => {
    const link = action as ReturnType<typeof LinkActions.follow>;
    if (link.type !== LinkActions.follow.type || deepLinkUrlRefiner(link.url) !== text) return false;
    return link.isSignedIn || opensSignedOut(link);
  };
  keepLinks([...waiting, own]);
  try {
    yield* race({ taken: take(isTaken), offered: call(offerAtEachSignIn, arrival.open) });
    yield* take(AppActions.resetDeepLinkRedirect.type); // it has been followed
  } finally {
    keepLinks(waiting.filter((one) => one !== own));
  }
}

/** Hears of links, notifications and campaigns from the moment when the saved state is back until the run ends. */
export function* watchOutsideEvents() {
  yield* take(AppActions.setAppStateLoaded.type);
  const arrivals = channel<Arrival>();
  yield* takeLatest(arrivals, offerArrival);
  // The link to a new password, say, doesn't take the place of an invitation that waits for the user.
  const signedOutArrivals = channel<Arrival>();
  yield* takeLatest(signedOutArrivals, offerArrival);
  const receive = (arrival: Arrival) =>
    (opensSignedOut(LinkActions.follow(arrival.url, {}, false)) ? signedOutArrivals : arrivals).put(arrival);
  const reactions = yield* call(() => eventChannel<Reaction>((react) => listen(react, receive), buffers.expanding()));
  while (true) yield* call(yield* take(reactions));
}

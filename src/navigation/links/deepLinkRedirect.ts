import { call, delay, put, race, select, take } from 'typed-redux-saga';
import { accessToken } from '#/api/token/accessToken';
import { selectIsAppServerDisabled, selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { selectAppInfoInProgress } from '#/core/appInfo/appInfoSelectors';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { navigate, navigateByName, nestedParams } from '#/core/navigation/navigationService';
import { AUTH } from '#/core/routes';
import { checkIsOurDeepLinkUrl, deepLinkUrlRefiner } from '#/core/links/deepLinkUrlRefiner';
import { waitForForeground } from '#/platform/shared/waitForForeground';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { findTarget, type DeepLinkTarget } from '#/services/links/deepLinkMap';
import { paramsOf, type Link, type LinkParams } from '#/services/links/readLink';
import { withoutLinkCodes } from '#/services/links/withoutLinkCodes';
import { LinkActions } from './LinkActions';
import { signedInKinds, signedOutKinds } from './linkKinds';
import { createStillHereWorkflow, takeLead } from './createStillHereWorkflow';
import { waitAuthSetToken, waitForAppReady } from './waitAuthSetToken';
import { LINK_TIMEOUT, waitForAppRoute } from './waitForAppRoute';

const { setAppInfo, getApplicationInfoFail, getApplicationInfoError } = AppInfoActions;

/** What a link opens may depend on the market's settings. False when it would move a user who has gone elsewhere. */
function* waitForPendingAppInfo(link: Link) {
  if (!(yield* select(selectAppInfoInProgress()))) return true;
  const isStillMeant = leadsToScreen(link) ? createStillHereWorkflow() : waitForAppRoute;
  yield* race({
    ended: take([setAppInfo.type, getApplicationInfoFail.type, getApplicationInfoError.type]),
    late: delay(LINK_TIMEOUT),
  });
  return yield* isStillMeant();
}

/** Nobody gets past the maintenance screen. */
function* waitForMarket() {
  while (yield* select(selectIsAppServerDisabled())) yield* take(AppActions.setIsAppServerDisabled.type);
}

function* waitForNetwork() {
  if (!(yield* select(selectIsOnline()))) yield* take(AppActions.setIsOnline.type);
  return yield* call(waitForAppRoute);
}

/** Puts the parameters within the link below those that came with it. */
function readLink(text: string, params: LinkParams): Link {
  try {
    return { text, params: { ...paramsOf(text), ...params } };
  } catch {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ERROR, { type: 'deeplink', module: 'deepLinkRedirect' });
    return { text, params };
  }
}

function openTarget({ stack, screen, params, isAnotherTab }: DeepLinkTarget, url: string) {
  if (!screen) return;
  const given = { url, ...params };
  if (isAnotherTab) navigateByName(stack ?? screen, nestedParams({ screen, params: given }));
  else navigateByName(screen, given);
}

const kindsOf = ({ text, params }: Link, isSignedIn: boolean) =>
  (isSignedIn ? signedInKinds : signedOutKinds).filter(
    ({ type, prefix }) => text.startsWith(prefix) || params.tobrin_type === type,
  );

function* openByKind(link: Link, isSignedIn: boolean) {
  for (const { open, needsNetwork } of kindsOf(link, isSignedIn)) {
    if (needsNetwork && !(yield* call(waitForNetwork))) return;
    if (!(yield* call(open, link))) return;
  }
}

/** The others ask something over the screen in view, whichever that is by then. */
const leadsToScreen = (link: Link) =>
  findTarget(link.text)?.screen ?? kindsOf(link, true).some(({ needsNetwork }) => !needsNetwork);

/** Whether it can be followed while nobody is signed in. */
export const opensSignedOut = ({ url, params }: ReturnType<typeof LinkActions.follow>) =>
  kindsOf(readLink(deepLinkUrlRefiner(url), params), false).length > 0;

/** Whether a link leads anywhere in the app. What else there is on its hosts belongs to a web site. */
export function leadsIntoApp(url: string) {
  if (checkIsOurDeepLinkUrl(url)) return true;
  const text = deepLinkUrlRefiner(url);
  return Boolean(findTarget(text)?.screen) || kindsOf(readLink(text, {}), accessToken.value !== '').length > 0;
}

/** They are numbered in the order in which they were tapped. */
let links = 0;

/**
 * Holds a link back until the app is in front, which it comes before, and until it is known whether somebody is signed
 * in; a session may end meanwhile.
 */
export function* deepLinkRedirect({ url, params = {} }: ReturnType<typeof AppActions.deepLinkRedirect>) {
  const number = ++links;
  yield* call(waitForForeground);
  let hadToken = yield* call(waitAuthSetToken);
  yield* call(waitForAppReady);
  if (yield* select(selectIsAppServerDisabled())) {
    yield* call(waitForMarket);
    // A start that met the maintenance screen signs in only now.
    hadToken = yield* call(waitAuthSetToken);
  }
  yield* put(LinkActions.follow(url, params, hadToken && accessToken.value !== '', number));
}

function* openLink({ url, params, isSignedIn, number }: ReturnType<typeof LinkActions.follow>) {
  const text = deepLinkUrlRefiner(url);
  if (!text) return;
  const link = readLink(text, params);
  void AnalyticsService.sendEvent(
    ANALYTICS_EVENTS.APP_OPEN_DEEPLINK,
    withoutLinkCodes({ isAuthorized: isSignedIn, url: text, ...link.params, paramsAppFlyer: params }),
  );

  if (isSignedIn) {
    const isStillLast = () => !leadsToScreen(link) || takeLead(number);
    if (!isStillLast()) return;
    yield* delay(0); // a recovery code leads to the app, and at once to the new password
    if (!((yield* call(waitForAppRoute)) && (yield* call(waitForPendingAppInfo, link)) && isStillLast())) return;
  }
  const target = findTarget(text);
  if (target?.authorize && !isSignedIn) navigate(AUTH);
  else if (target) openTarget(target, text);
  else yield* call(openByKind, link, isSignedIn);
}

/** Takes the user where a link leads. Until then the app knows that it is pending. */
export function* followLink(link: ReturnType<typeof LinkActions.follow>) {
  try {
    yield* call(openLink, link);
  } finally {
    yield* put(AppActions.resetDeepLinkRedirect());
  }
}

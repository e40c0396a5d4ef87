import { put } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { deepLinkUrlRefiner } from '#/core/links/deepLinkUrlRefiner';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { LinkParams } from '#/services/links/readLink';
import { withoutLinkCodes } from '#/services/links/withoutLinkCodes';
import { noteTappedLink } from './pushEcho';

/** A phone's notification has a payload, a push of the marketing service a link and properties of its own. */
type OpenedNotification = { payload?: LinkParams; url?: unknown; braze_properties?: LinkParams };

export function readNotification(notification: unknown) {
  const { payload, url, braze_properties } = Object(notification) as OpenedNotification;
  const ownLink = payload?.ab_uri || payload?.uri;
  return { link: ownLink || url, params: (ownLink ? payload : braze_properties) ?? {} };
}

/** Follows the link of a notification that the user has opened. */
export function* notificationOpenHandler({
  notification,
}: Pick<ReturnType<typeof AppActions.notificationOpenHandler>, 'notification'>) {
  const { link, params } = readNotification(notification);
  if (!link) return;
  if (typeof link === 'string') {
    noteTappedLink(link);
    yield* put(AppActions.deepLinkRedirect(deepLinkUrlRefiner(link), params));
  } else {
    const report = { type: 'push_notification_click', ...(notification as object) };
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ERROR, withoutLinkCodes(report));
  }
}

import { runSaga } from 'redux-saga';
import type { AppActions } from '#/core/app/appSlice';
import { simulateCloudMessage } from '#/platform/cloudMessaging';
import { simulateMarketingPush } from '#/platform/marketing';
import { simulatePhoneNotification } from '#/platform/phoneNotifications';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { notificationOpenHandler } from './notificationOpenHandler';
import { firebaseOpenedNotificationCheck, firebaseOpenedNotificationWatch } from './openedNotifications';

const report = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
const links: ReturnType<typeof AppActions.deepLinkRedirect>[] = [];

const settle = () => new Promise((resolve) => setTimeout(resolve));

/** The counts and the links that came of what has happened since the last look. */
async function look() {
  await settle();
  const counts = report.mock.calls.splice(0).filter(([event]) => event === ANALYTICS_EVENTS.PUSH_NOTIFICATION_OPENED);
  return [counts.length, links.splice(0).map(({ url, params }) => [url, params])];
}

let launched: unknown;
beforeAll(async () => {
  simulatePhoneNotification({ ab_uri: 'gettobrin://launched' }, 'launch');
  const dispatch = (action: (typeof links)[number]) => links.push(action);
  const open = (notification: unknown) => void runSaga({ dispatch }, notificationOpenHandler, { notification });
  firebaseOpenedNotificationCheck(open);
  firebaseOpenedNotificationWatch(open);
  launched = await look();
});
beforeEach(look);

test('the notification that launched the app is opened and counted once', () => {
  expect(launched).toEqual([1, [['launched', { ab_uri: 'gettobrin://launched' }]]]);
});

const link = 'gettobrin://settings';

test.each<[string, () => void, unknown[]]>([
  ['in front', () => simulatePhoneNotification({ ab_uri: link }, 'foreground'), []],
  ['behind', () => simulatePhoneNotification({ ab_uri: link }, 'background'), []],
  ['tapped', () => simulatePhoneNotification({ ab_uri: link, uri: 'no' }, 'opened'), [{ ab_uri: link, uri: 'no' }]],
  ['tapped, without a link', () => simulatePhoneNotification({ title: 'Hi' }, 'opened'), []],
  ['of marketing', () => simulateMarketingPush({ url: link, braze_properties: { id: 1 } }), [{ id: 1 }]],
  ['of marketing, with nothing but a link', () => simulateMarketingPush({ url: link }), [{}]],
  ['from the cloud, tapped', () => simulateCloudMessage({ data: { uri: link } }, 'opened'), [{ uri: link }]],
  ['from the cloud, in front', () => simulateCloudMessage({ data: { uri: link } }, 'foreground'), []],
  ['from the cloud, behind', () => simulateCloudMessage({ data: { uri: link } }, 'background'), []],
  ['with a broken link', () => simulatePhoneNotification({ ab_uri: {} as string }, 'opened'), []],
])('a push %s counts once and only a tap moves the user', async (_case, arrive, params) => {
  arrive();
  expect(await look()).toEqual([1, params.map((each) => ['settings', each])]);
});

test('a one-time code in a push is not reported', async () => {
  simulatePhoneNotification({ ab_uri: 'gettobrin://recover-password?code=S3CRET' }, 'opened');
  await settle();
  expect(report).toHaveBeenCalled();
  expect(JSON.stringify(report.mock.calls)).not.toContain('S3CRET');
});

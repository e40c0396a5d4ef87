import { recordedProductAnalytics } from '#/platform/productAnalytics/index.web';
import { recordedMarketing, simulateContentCards, simulateMarketingPush } from '#/platform/marketing/index.web';
import { BrazeAnalyticService } from './BrazeAnalyticService';

const settled = () => new Promise(setImmediate);

test('the push that launched the app opens once; later ones, once tapped, reach the last handler only', async () => {
  simulateMarketingPush({ url: 'coupon?id=1' }, 'launch');
  const [first, second] = [jest.fn(), jest.fn()];
  BrazeAnalyticService.initPushNotifications(first);
  BrazeAnalyticService.initPushNotifications(second);
  expect(first.mock.calls).toEqual([[{ url: 'coupon?id=1' }]]);

  recordedProductAnalytics.splice(0);
  simulateMarketingPush({ payload_type: 'push_received', url: 'untapped' });
  simulateMarketingPush({ ab_uri: 'news?id=2' });
  simulateMarketingPush({ ab_uri: 'old', url: 'new' });
  simulateMarketingPush({ title: 'Without a link' });
  expect(first).toHaveBeenCalledTimes(1);
  expect(second.mock.calls).toMatchObject([
    [{ ab_uri: 'news?id=2', url: 'news?id=2' }],
    [{ ab_uri: 'new', url: 'new' }],
  ]);

  await settled();
  expect(recordedProductAnalytics.map(([, event]) => event)).toEqual(Array(3).fill('TOBRIN:Push notification: Opened'));
});

test('shows the cards of a place that are still on, pinned ones first', async () => {
  const extras = { SHOW_COUPONS: 'yes' };
  simulateContentCards([
    { id: 'plain', extras },
    { id: 'elsewhere', extras: { SHOW_DASHBOARD: 'yes' } },
    { id: 'expired', extras, expiresAt: Date.now() / 1000 - 1 },
    { id: 'endless', extras, expiresAt: -1 },
    { id: 'dismissed', extras, dismissed: true },
    { id: 'pinned', extras, pinned: true },
    { id: 'plain too', extras },
    { id: 'control', extras, type: 'Control', isControl: true },
    { id: 'control elsewhere', extras: { SHOW_DASHBOARD: 'yes' }, type: 'Control', isControl: true },
  ]);
  recordedMarketing.splice(0);
  const cards = await BrazeAnalyticService.getContentCardsByPlace('SHOW_COUPONS');
  expect(cards.map(({ id }) => id)).toEqual(['pinned', 'plain', 'plain too']);
  // Its group would have seen it.
  expect(recordedMarketing).toEqual([['logContentCardImpression', 'control']]);
});

import { recordedAttribution } from '#/platform/attribution/index.web';
import { recordedChat } from '#/platform/chat/index.web';
import { recordedMarketing } from '#/platform/marketing/index.web';
import { simulateNetwork } from '#/platform/network/index.web';
import { recordedProductAnalytics } from '#/platform/productAnalytics/index.web';
import { anew } from '#test/anew';
import { AnalyticsService } from './AnalyticsService';
import { ANALYTICS_EVENTS, getEventName } from './events';
import type { ProviderId } from './providerTypes';

const { CLICK_REDEEM, CLICK_TABBAR_HELP, CLICK_HELP_FAQ, GENERAL_NAVIGATE, HELP_FEEDBACK_SENDED } = ANALYTICS_EVENTS;
const { SCANS_SCAN_SUCCESS, COLLECTED_SCANS_EVENT } = ANALYTICS_EVENTS;

/** The names of the services that were told of something since the last question, and what they were told. */
function told() {
  const services = { recordedProductAnalytics, recordedAttribution, recordedMarketing, recordedChat };
  return Object.entries(services).flatMap(([name, recorded]) =>
    recorded.splice(0).map(([, ...event]) => [name.slice('recorded'.length), ...event]),
  );
}

const common = { channel: 'Release', networkType: null };

beforeEach(() => {
  simulateNetwork(true);
  told();
});

test('an event reaches the services that the sender, the event or the default names', async () => {
  await AnalyticsService.sendEvent(CLICK_HELP_FAQ);
  expect(told()).toEqual([['ProductAnalytics', 'Helpcenter: Click FAQ', common]]);

  await AnalyticsService.sendEvent(CLICK_TABBAR_HELP, { from: 'home' });
  expect(told()).toEqual([
    ['ProductAnalytics', 'Tabbar: Click Help', { ...common, from: 'home' }],
    ['Marketing', 'Tabbar: Click Help', { from: 'home' }],
  ]);

  await AnalyticsService.sendEvent(CLICK_REDEEM, { cash: 5 }, ['appsFlyer']);
  expect(told()).toEqual([['Attribution', 'Redeem Money: Click Redeem', { cash: 5 }]]);

  expect(await AnalyticsService.sendEvent(CLICK_REDEEM, {}, ['nobody' as ProviderId, 'intercom'])).toEqual([
    false,
    true,
  ]);
  expect(told()).toEqual([]);
});

test('the network and the event itself add to what product analytics learns', async () => {
  const start = anew(() => ({
    ...jest.requireActual('./AnalyticsService'),
    ...jest.requireActual('./MixpanelService'),
    ...jest.requireActual('#/platform/productAnalytics/index.web'),
  }));
  start.MixpanelService.setEventParams({ networkType: 'wifi' });
  start.MixpanelService.setEventParams({ networkType: '' });
  await start.AnalyticsService.sendEvent('Own name', { channel: 'mine' });
  const event = ['track', 'Own name', { channel: 'mine', networkType: 'wifi' }];
  expect(start.recordedProductAnalytics.at(-1)).toEqual(event);
});

test('an event is lost while offline', async () => {
  simulateNetwork(false);
  expect(await AnalyticsService.sendEvent(CLICK_HELP_FAQ)).toBeNull();
  simulateNetwork({ isConnected: true, details: {}, isInternetReachable: null });
  expect(await AnalyticsService.sendEvent(CLICK_HELP_FAQ)).toBeNull();
  expect(told()).toEqual([]);
});

test('a payload that cannot be read is the end of the event, not of its sender', async () => {
  expect(await AnalyticsService.sendEvent(HELP_FEEDBACK_SENDED, null)).toBeNull();
  expect(told()).toEqual([]);
});

test('of the codes that the camera has read, only those of products leave with an event', async () => {
  const secret = 'https://home.example/login?key=S3CRET';
  const asScanned = (code: string, code_type: string) => ({ code, code_type, package_id: code, name: 'Package' });
  const [product, door] = [asScanned('9520001100215', 'ean-13'), asScanned(secret, 'qr')];
  await AnalyticsService.sendEvent(SCANS_SCAN_SUCCESS, { scanData: door });
  await AnalyticsService.sendEvent(COLLECTED_SCANS_EVENT, { collectedScans: [product, door] });
  await AnalyticsService.sendEvent('Scans: ERROR', { items: [door], scanData: { code: secret } });
  const events = told();
  expect(events.length).toBeGreaterThanOrEqual(3);
  expect(JSON.stringify(events)).not.toContain('S3CRET');
  expect(events).toContainEqual([
    'ProductAnalytics',
    COLLECTED_SCANS_EVENT.eventName,
    expect.objectContaining({ code: [product.code, undefined], packageName: ['Package', 'Package'] }),
  ]);
});

test('no secret leaves with an event, and the screen keeps its parameters', async () => {
  const secrets = { newPassword: 'a', pass: 'b', pw: 'c', accessToken: 'd', token: 'e' };
  const params = { ...secrets, statusBarConfig: {}, item: { id: 1, token: 'f' } };
  const event = getEventName(GENERAL_NAVIGATE, { route: 'AuthPolicyTerms' });
  await AnalyticsService.sendEvent(event, params);
  await AnalyticsService.sendEvent('navigate: Coupon', params, ['appsFlyer']);
  expect(told()).toEqual([
    ['ProductAnalytics', 'Navigate: AuthPolicyTerms', expect.objectContaining({ item: { id: 1 } })],
    ['Attribution', 'navigate: Coupon', { statusBarConfig: {}, item: { id: 1 } }],
  ]);
  expect(params).toEqual({ ...secrets, statusBarConfig: {}, item: { id: 1, token: 'f' } });
  expect(GENERAL_NAVIGATE.eventName).toBe('Navigate: %route%');
});

test('no placeholder is left in the name of an event whose values are given', () => {
  const names = Object.values(ANALYTICS_EVENTS).map((event) => getEventName(event).eventName);
  expect(names.filter((name) => name.includes('%'))).toEqual([]);
});

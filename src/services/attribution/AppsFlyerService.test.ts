import {
  recordedAttribution,
  simulateAttributionLink,
  simulateConversion,
  simulateConversionFailure,
} from '#/platform/attribution/index.web';
import { AppsFlyerService } from './AppsFlyerService';

const listeners = () => [jest.fn(), jest.fn(), jest.fn(), jest.fn()] as const;

beforeEach(() => void recordedAttribution.splice(0));

test('links go to the campaign or to the router, and to the last listeners only', () => {
  const earlier = listeners();
  const [onCampaign, onDeepLink, onConversion, onFail] = listeners();
  AppsFlyerService.init(...earlier);
  AppsFlyerService.init(onCampaign, onDeepLink, onConversion, onFail);

  const campaign = { onboarding_campaign: 'c1', af_channel: 'invite_friends' };
  const friend = { af_channel: 'invite_friends', invite_code: 'ABC123' };
  const link = { deep_link_value: 'coupon?id=1' };
  [campaign, friend, link, {}].forEach(simulateAttributionLink);
  expect(onCampaign.mock.calls).toEqual([[campaign]]);
  expect(onDeepLink.mock.calls).toEqual([
    ['referral?code=ABC123', friend],
    ['coupon?id=1', link],
  ]);

  const brought = { data: { af_status: 'Non-organic', is_first_launch: true } };
  simulateConversion({ data: { ...brought.data, af_status: 'Organic' } });
  simulateConversion({ data: { ...brought.data, is_first_launch: false } });
  simulateConversion(brought);
  simulateConversionFailure('down');
  expect(onConversion.mock.calls).toEqual([[brought]]);
  expect(onFail.mock.calls).toEqual([['down']]);
  earlier.forEach((listener) => expect(listener).not.toHaveBeenCalled());
});

test('an invitation carries the code of the user who invites', async () => {
  expect(await AppsFlyerService.generateInviteLink({ inviteCode: 'ABC123' })).toBeUndefined();
  expect(await AppsFlyerService.generateInviteLink({ userId: 7 })).toBeUndefined();
  expect(recordedAttribution).toEqual([]);
  expect(await AppsFlyerService.generateInviteLink({ userId: 7, inviteCode: 'ABC123' })).toContain(
    'referral?code=ABC123',
  );
  expect(recordedAttribution).toEqual([
    [
      'generateInviteLink',
      expect.objectContaining({ customerID: '7', channel: 'invite_friends', userParams: { invite_code: 'ABC123' } }),
    ],
  ]);
});

test('before the first sign-in the install goes by the id of the product analytics', async () => {
  await AppsFlyerService.initCustomUserId(null);
  await AppsFlyerService.initCustomUserId(7);
  expect(recordedAttribution).toEqual([
    ['setCustomerUserId', 'anonymous'],
    ['setCustomerUserId', '7'],
  ]);
});

import type { Action } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { share } from '#/core/links/share';
import { selectRequestStatus } from '#/core/store/phases';
import { TokenActions } from '#/core/token/tokenSlice';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { AppsFlyerService } from '#/services/attribution/AppsFlyerService';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { stateAfter } from '#test/stateAfter';
import { InviteFriends } from './screens/InviteFriends';
import { InviteFriendsQR } from './screens/InviteFriendsQR';

jest.mock('#/core/links/share');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));
const mockIsFocused = jest.fn(() => true);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({ isFocused: mockIsFocused }),
}));

async function show(
  content: ReactElement,
  { limit = 5 as number | null, referral = 0, invite_code = 'ABC123', market = {}, actions = [] as Action[] } = {},
) {
  const accessLevels = { SHOW_REFERRAL: { type: 'access', extra: { limit, reward: 2.5 } }, ...market };
  const state = stateAfter(AppInfoActions.setAppInfo({ accessLevels } as never, null), ...actions);
  const store = makeStore({
    preloadedState: {
      ...state,
      user: { ...state.user, invite_code },
      balance: { ...state.balance, balanceId: 1, referral },
    },
  });
  renderIn(store, content);
  await act(async () => undefined);
  return store;
}

const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

beforeEach(() => jest.mocked(share).mockReset().mockResolvedValue({ success: true, method: 'sms' }));

test.each([
  ['campaign', 5, 4, '4/5 friends registered'],
  ['campaign', 5, 5, 'See your rewards'],
  ['campaign', null, 7, '7/5 friends registered'],
  ['regular', 5, 5, '5 friends registered'],
])('the %s page with the limit %s and %i friends says "%s"', async (mode, limit, referral, words) => {
  await show(<InviteFriends mode={mode} />, { limit, referral });
  expect(screen.getByText(words)).toBeOnTheScreen();
});

test('each visit asks how many friends have joined by now', async () => {
  const known = [TokenActions.setAuthTokenSuccess(), BalanceActions.getBalanceSuccess({ data: {} as never })];
  const store = await show(<InviteFriends mode="campaign" />, { actions: known });
  expect(selectRequestStatus(BalanceActions.getBalance)(store.getState())).toBe('asked');
});

test('without a link nothing is shared, and the user is told', async () => {
  jest.spyOn(AppsFlyerService, 'generateInviteLink').mockRejectedValue(new Error('offline'));
  const store = await show(<InviteFriends />);
  await press('Invite with personal link');
  const told = { message: 'Something went wrong. Please try again.' };
  expect(store.getState().appNotification.notifications).toMatchObject([told]);
  await show(<InviteFriendsQR />);
  expect(screen.getByRole('button', { name: 'Share' })).toBeDisabled();
  expect(share).not.toHaveBeenCalled();
});

test('without a code there is no link, and the user is told why', async () => {
  const generateInviteLink = jest.spyOn(AppsFlyerService, 'generateInviteLink').mockReset();
  const store = await show(<InviteFriends />, { invite_code: '' });
  await press('Invite with personal link');
  expect(store.getState().appNotification.notifications).toMatchObject([
    { message: expect.stringContaining('no referral code') },
  ]);
  expect(generateInviteLink).not.toHaveBeenCalled();
  expect(share).not.toHaveBeenCalled();
});

test('while the link is on its way the button is busy, and nothing is shared once the user has left', async () => {
  let answer: (link: string) => void = () => undefined;
  const link = new Promise<string>((resolve) => (answer = resolve));
  jest.spyOn(AppsFlyerService, 'generateInviteLink').mockReturnValue(link);
  await show(<InviteFriends />);
  await press('Invite with personal link');
  expect(screen.getByRole('button', { name: 'Invite with personal link' })).toBeDisabled();
  mockIsFocused.mockReturnValueOnce(false);
  await act(async () => answer('https://example.com/i'));
  expect(share).not.toHaveBeenCalled();
  await press('Invite with personal link');
  expect(share).toHaveBeenCalledTimes(1);
});

test('the QR screen reports its press as a link, and the completed share as a code', async () => {
  jest.spyOn(AppsFlyerService, 'generateInviteLink').mockResolvedValue('https://example.com/i');
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockReset();
  await show(<InviteFriendsQR isCampaign overlimit />);
  await press('Share');
  expect(jest.mocked(share).mock.lastCall?.[0].message).toMatch(/\nhttps:\/\/example.com\/i$/);
  expect(sendEvent.mock.calls.map(([, payload]) => payload)).toEqual([
    { campaignActive: true, campaignId: 'SHOW_REFERRAL', overlimit: true, type: 'Link' },
    { campaignActive: true, method: 'sms', type: 'QR' },
  ]);
});

test.each([
  ['cashback, money, or donations', { SHOW_CASH: { type: 'access' } }],
  ['coupons', {}],
])('the invitation promises %s, as the market has them', async (rewards, market) => {
  jest.spyOn(AppsFlyerService, 'generateInviteLink').mockResolvedValue('https://example.com/i');
  await show(<InviteFriends />, { market });
  await press('Invite with personal link');
  expect(jest.mocked(share).mock.lastCall?.[0].message).toContain(`rewards like ${rewards}.`);
});

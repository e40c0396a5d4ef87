import type { Action } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { take } from 'typed-redux-saga';
import { formError } from '#/api/rest/handleError';
import { UserActions } from '#/core/user/userSlice';
import { simulateAppState } from '#/platform/appState/index.web';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { makeStore } from '#test/makeStore';
import { showSheet } from '#test/sheetStage';
import { refusedWith, stateAfter } from '#test/stateAfter';
import { GiftOverlay } from './GiftOverlay';

jest.mock('#/platform/lazyComponent', () => ({ lazyComponent: () => jest.requireActual('./components/Gift').Gift }));

const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
const link = UserActions.validateGiftPromoCodeSuccess({ data: 'WELCOME' });

async function show(...actions: Action[]) {
  sendEvent.mockClear();
  const state = stateAfter(...actions);
  const preloadedState = { ...state, user: { ...state.user, id: 1, first_name: '', last_name: 'Berg' } };
  const store = makeStore({ preloadedState });
  await showSheet(<GiftOverlay />, store);
  return store;
}

test.each([
  ['unlocked', UserActions.redeemGiftPromoCodeSuccess({ points: 7 }), 'You just got 7 Coins!', 7],
  [
    'expired',
    UserActions.redeemGiftPromoCodeError(
      refusedWith({ error_code: 'promotion_code_is_expired', extra_info: { title: 'Late' } }),
    ),
    'Late',
    0,
  ],
  [
    'already_used',
    UserActions.redeemGiftPromoCodeError(refusedWith({ error_code: 'promotion_code_already_used' })),
    'Something went wrong. Please try again.',
    0,
  ],
])('a gift that is %s says so, and is reported once', async (state, outcome, words, coins) => {
  await show(link, outcome);
  expect(screen.getByText(words)).toBeTruthy();
  expect(screen.queryByText('we got a gift for you!')).toBeNull();
  expect(sendEvent.mock.calls).toEqual([[ANALYTICS_EVENTS.ONE_TIME_GIFT_OPEN, { state, coins, cash: 0 }]]);
});

test('a gift that was tapped without a network waits for who goes to look for one', async () => {
  const store = await show(link);
  void store.run(function* () {
    const { reject } = yield* take<ReturnType<typeof UserActions.redeemGiftPromoCode>>(
      UserActions.redeemGiftPromoCode.type,
    );
    reject?.(formError({ isOffline: true }));
  });
  await act(async () => fireEvent.press(screen.getByLabelText('Tap the gift box to claim your reward.')));
  act(() => simulateAppState('background'));
  act(() => simulateAppState('active'));
  expect(store.getState().user.giftPromoCode).toBe('WELCOME');
  act(() => void store.dispatch(UserActions.redeemGiftPromoCodeError(refusedWith({ error_code: 'already_used' }))));
  act(() => simulateAppState('background'));
  act(() => simulateAppState('active'));
  expect(store.getState().user.giftPromoCode).toBeNull();
});

test('a new gift is not taken for opened by a late answer about the last, and is gone with the foreground', async () => {
  const store = await show(UserActions.redeemGiftPromoCodeSuccess({ points: 7 }), link);
  expect(screen.getByText('Hey Berg,')).toBeTruthy();
  act(() => simulateAppState('background'));
  act(() => simulateAppState('active'));
  expect(store.getState().user.giftPromoCode).toBeNull();
  expect(screen.queryByText('Hey Berg,')).toBeNull();
});

test('a gift that comes while the user is elsewhere waits until they have seen it', async () => {
  simulateAppState('background');
  await show(link);
  act(() => simulateAppState('active'));
  expect(screen.getByText('Hey Berg,')).toBeTruthy();
});

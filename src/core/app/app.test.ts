import { reduceFrom, stateAfter } from '#test/stateAfter';
import { TokenActions } from '../token/tokenSlice';
import { UserActions } from '../user/userSlice';
import * as select from './appSelectors';
import { AppActions } from './appSlice';

test('knows the present and the previous foreground state', () => {
  const state = stateAfter(AppActions.setAppState('background'), AppActions.setAppState('active'));
  expect(select.selectPrevAppState()(state)).toBe('background');
  expect([select.isActive, select.isBackground, select.isInactive].map((is) => is()(state))).toEqual([
    true,
    false,
    false,
  ]);
});

test('the network report and the word "online" are kept apart', () => {
  const wifi = {
    isConnected: true,
    networkType: 'wifi',
    isInternetReachable: null,
    details: { ipAddress: '10.0.0.2' },
  };
  const reported = stateAfter(AppActions.setNetworkStatus(wifi));
  expect(select.selectIsOnline()(reported)).toBe(false);
  const online = reduceFrom(reported, AppActions.setIsOnline({ networkType: 'cellular' }));
  expect(online.app).toMatchObject({ isOnline: true, networkType: 'cellular' });
  expect(select.selectNetworkDetails()(online)).toEqual({
    isConnected: true,
    networkType: 'wifi',
    isInternetReachable: null,
    ipAddress: '10.0.0.2',
  });
});

test('a logout takes only the token away: a link waits for the next sign-in', () => {
  const state = stateAfter(
    AppActions.deepLinkRedirect('gift?code=1', { from: 'push' }),
    TokenActions.setAuthTokenSuccess(),
    AppActions.setStatusTokenExpiredPopup(true),
  );
  expect(select.selectDeepLinkUrl()(state)).toBe('gift?code=1');
  expect(select.selectIsAuthSuccess()(state)).toBe(true);
  expect(reduceFrom(state, UserActions.logout()).app).toEqual({ ...state.app, authHeaderSet: false });
  expect(select.selectDeepLinkUrl()(reduceFrom(state, AppActions.resetDeepLinkRedirect()))).toBeNull();
});

test('a friend’s code is kept until an account has been made with it', () => {
  const state = stateAfter(
    AppActions.setDeepLinkReferralCode('BAG7'),
    UserActions.registerFail('taken'),
    UserActions.logout(),
  );
  expect(select.selectDeepLinkReferralCode()(state)).toBe('BAG7');
  expect(select.selectDeepLinkReferralCode()(reduceFrom(state, UserActions.registerSuccess({ id: 7 })))).toBeNull();
});

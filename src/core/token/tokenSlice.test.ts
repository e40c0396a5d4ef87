import { reduceFrom, stateAfter } from '#test/stateAfter';
import { UserActions } from '../user/userSlice';
import { selectIsRenewTokenInProgress, selectIsRenewTokenSuccess, selectSocialAccessToken } from './tokenSelectors';
import { TokenActions } from './tokenSlice';

test.each([
  ['succeeds', TokenActions.renewTokenSuccess('key'), true, ''],
  ['is refused', TokenActions.renewTokenFail('refused'), false, 'refused'],
  ['breaks off', TokenActions.renewTokenError('down'), false, 'down'],
  ['is overtaken by a logout', UserActions.logout(), false, ''],
])('a renewal is over when it %s', (_case, end, isSuccess, error) => {
  const running = stateAfter(TokenActions.renewToken());
  expect(selectIsRenewTokenInProgress()(running)).toBe(true);
  const ended = reduceFrom(running, end);
  expect(selectIsRenewTokenInProgress()(ended)).toBe(false);
  expect(selectIsRenewTokenSuccess()(ended)).toBe(isSuccess);
  expect(ended.token.renewTokenError).toBe(error);
});

test('a social token waits here, outside the saved user record', () => {
  const found = { email: 'anna@example.com', service: 'google', token: { accessToken: 'google-key' } } as const;
  const state = stateAfter(UserActions.userExistsSuccess(found));
  expect(selectSocialAccessToken()(state)).toBe('google-key');
  expect(state.user).toMatchObject({ email: found.email, signUpService: 'google', shouldCreateNewAccount: true });
  expect(JSON.stringify(state.user)).not.toContain('google-key');

  const apple = UserActions.userExistsSuccess({ email: found.email, service: 'apple' });
  expect(selectSocialAccessToken()(reduceFrom(state, apple))).toBeUndefined();
  expect(selectSocialAccessToken()(reduceFrom(state, UserActions.logout()))).toBeUndefined();
});

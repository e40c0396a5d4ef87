import type { Action } from '@reduxjs/toolkit';
import { loginType } from './loginType';
import { nexmoConcurrentRequestNotice, UserActions, userReducer } from './userSlice';
import type { UserState } from './UserState';

const start = userReducer(undefined, { type: 'start' });
const after = (...actions: Action[]) => actions.reduce<UserState>(userReducer, start);

const anna = { id: 42, email: 'anna@example.com', first_name: 'Anna', currency: 'SEK' };
const answer = <Data>(data: Data) => ({ data, etag: 'e1', isChanged: true });
const refused = (body: object) => ({ status: 400, response: { body } });

describe('signing in', () => {
  test('takes the record over without the access token', () => {
    const state = after(
      UserActions.login({ username: anna.email, password: 'secret', lang: 'sv', app_data: {} }),
      UserActions.loginSuccess({ ...anna, accessToken: 'token-1' }),
    );
    expect(state).toMatchObject({ ...anna, inProgress: '', error: '' });
    expect(JSON.stringify(state)).not.toMatch(/token-1|secret/);
  });

  test('an automatic one may come without a record and keeps the saved one', () => {
    const signedIn = after(UserActions.loginSuccess(anna));
    const running = userReducer(signedIn, UserActions.autoLogin());
    expect(running).toMatchObject({ inProgress: loginType.AUTO, isAutoLoginSuccess: false });
    expect(userReducer(running, UserActions.autoLoginSuccess())).toEqual({ ...signedIn, isAutoLoginSuccess: true });
  });

  test('a social failure shows its text, never a record', () => {
    const failure = new Error('down');
    const state = after(UserActions.googleToken(), UserActions.googleTokenFail('Google login cancelled.'));
    expect(state).toMatchObject({ inProgress: '', authError: 'Google login cancelled.' });
    expect(userReducer(state, UserActions.googleLoginError(failure))).toMatchObject({ error: failure, authError: '' });
  });

  test('logout leaves nothing of the user', () => {
    const state = after(UserActions.loginSuccess(anna), UserActions.setScanCounter(5), UserActions.logout());
    expect(state).toBe(start);
  });
});

test('a recovery remembers its address until the code is accepted', () => {
  const sent = after(UserActions.recoverPassword({ email: anna.email }), UserActions.recoverPasswordSuccess());
  expect(sent).toMatchObject({ recoverPasswordInProgress: true, recoverPasswordEmail: anna.email });
  const wrong = userReducer(sent, UserActions.validatePasswordCodeFail('Wrong code'));
  expect(wrong).toMatchObject({ recoverPasswordError: true, recoverPasswordEmail: anna.email });
  expect(userReducer(wrong, UserActions.validatePasswordCodeSuccess())).toEqual(start);
});

describe('phone codes', () => {
  test.each([
    ['the first code is still on its way', '', nexmoConcurrentRequestNotice, 'success'],
    ['a verification is known already', 'id-1', nexmoConcurrentRequestNotice, 'id-1'],
    ['something else went wrong', '', 'Invalid number', ''],
  ])('a refused request when %s', (_case, pending, error, phoneValidateId) => {
    const state = after(UserActions.setPhoneValidateId(pending), UserActions.requestUserCodeFail(error));
    expect(state).toMatchObject({ phoneValidateId, error });
  });

  test('a check before registration keeps its number and id', () => {
    const result = { phone: '+46701234567', phoneValidateId: 'id-1' };
    const state = after(UserActions.requestAnonCodeSuccess(answer(result)));
    expect(state).toEqual({ ...start, ...result });
  });

  test('a changed number has to be verified, a taken one is told apart', () => {
    const verified = after(UserActions.verifyUserPhoneSuccess());
    const taken = userReducer(verified, UserActions.updateUserPhoneFail('In use', 'phone_already_use'));
    expect(taken).toMatchObject({ phoneVerified: true, phoneAlreadyInUse: true, phoneError: 'In use' });
    expect(after(UserActions.updateUserPhoneFail('Too short', 'phone_format_wrong')).phoneAlreadyInUse).toBe(false);
    // The settings would draw the fields' errors as a text.
    expect(after(UserActions.updateUserPhoneFail({ phone: ['Too short'] })).phoneError).toBe('');

    const changed = userReducer(taken, UserActions.updateUserPhoneSuccess(answer({ phone: '+4670' })));
    expect(changed).toMatchObject({ phone: '+4670', phoneVerified: false, phoneValidateId: 'success', phoneError: '' });
  });

  test('a refused code leaves the code of its error', () => {
    const wrong = after(UserActions.setVerifyPhoneError(refused({ error_code: 'wrong_code' })));
    expect(wrong.phoneVerifyerror).toBe('wrong_code');
    expect(userReducer(wrong, UserActions.setVerifyPhoneError(new Error('offline'))).phoneVerifyerror).toBeUndefined();
  });
});

describe('the profile', () => {
  test('takes changes over; a new address is unverified', () => {
    const state = after(
      UserActions.loginSuccess({ ...anna, emailVerified: true }),
      UserActions.updateProfileSuccess(answer({ first_name: 'Ann' })),
      UserActions.updateEmailSuccess(answer({ email: 'ann@example.com' })),
    );
    expect(state).toMatchObject({ first_name: 'Ann', email: 'ann@example.com', emailVerified: false, currency: 'SEK' });
  });

  test('saved preferences replace the old ones', () => {
    const flags = { enabledPushNotifications: true, enabledEmailNotifications: false };
    const state = after(
      UserActions.updatePreferencesSuccess({ ...flags, preferred_station: 'private', pushNotificationsToken: 'push' }),
      UserActions.updatePreferencesSuccess({ ...flags, preferred_station: null, pushNotificationsToken: '' }),
    );
    expect(state.preferences).toEqual(flags);
    expect(state.pushNotificationsToken).toBe('');
  });

  test('a failed upload keeps the old picture', () => {
    const uploading = after(UserActions.updateImageSuccess('file:///old.jpg'), UserActions.updateImage({ uri: 'new' }));
    expect(uploading.img.inProgress).toBe(true);
    const failed = userReducer(uploading, UserActions.updateImageFail('Too big'));
    expect(failed.img).toMatchObject({ source: 'file:///old.jpg', inProgress: false, error: 'Too big' });
  });
});

test('the scan counter counts on, or takes a number', () => {
  const state = after(UserActions.setScanCounter(5), UserActions.setScanCounter(), UserActions.setScanCounter(0));
  expect(state.scanCounter).toBe(7);
});

test('a refused gift code without an explanation still gives its code', () => {
  const refused = UserActions.validateGiftPromoCodeError({
    response: { body: { error_code: 'used', extra_info: null } },
  });
  expect(userReducer(undefined, refused).giftError).toEqual({ errorCode: 'used' });
});

test('a refused gift code gives its reason; closing the gift clears everything', () => {
  const body = { error_code: 'promotion_code_is_expired', extra_info: { title: 'Too late', text: 'It expired.' } };
  const state = after(
    UserActions.validateGiftPromoCodeSuccess({ data: 'GIFT' }),
    UserActions.redeemGiftPromoCodeError(refused(body)),
  );
  expect(state).toMatchObject({
    giftPromoCode: 'GIFT',
    giftError: { title: 'Too late', text: 'It expired.', errorCode: 'promotion_code_is_expired' },
  });
  const closed = [UserActions.validateGiftPromoCodeSuccess(null), UserActions.redeemGiftPromoCodeError(null)];
  expect(closed.reduce(userReducer, state)).toMatchObject({ giftPromoCode: null, giftError: null });
});

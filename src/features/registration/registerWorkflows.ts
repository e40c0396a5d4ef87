import { call, put, select } from 'typed-redux-saga';
import { signup } from '#/api/rest/endpoints';
import { serving } from '#/api/rest/serving';
import { selectReferralData } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { selectEmail } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import { onUserSignIn } from '#/features/signIn/onUserSignIn';
import { requestSignIn } from '#/features/signIn/requestSignIn';

/** Creates the account, and signs its user in. */
export const registerSaga = serving(UserActions, 'register', function* (data) {
  const app_data = data.app_data && { ...data.app_data, referral_data: yield* select(selectReferralData()) };
  const userData = yield* call(requestSignIn, signup, { ...data, app_data });
  yield* call(onUserSignIn, { results: userData, method: 'register' as const });
  yield* put(UserActions.registerSuccess(userData));
  yield* put(AppActions.setReferralData(null));
  const { accessToken: _secret, ...user } = userData;
  return user;
});

export function* registerSuccessSaga() {
  const email = yield* select(selectEmail());
  if (email) yield* put(AppSettingsActions.setSavedUserEmail(email));
}

export const registerWatchers = () => [
  every(UserActions.register, registerSaga),
  every(UserActions.registerSuccess, registerSuccessSaga),
];

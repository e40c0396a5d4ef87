import { call, put, select } from 'typed-redux-saga';
import { signup } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { selectReferralData } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { selectEmail } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { every, leading } from '#/core/workflow/watch';
import { onUserSignIn } from '#/features/signIn/onUserSignIn';
import { requestSignIn } from '#/features/signIn/requestSignIn';

/** Creates the account, and signs its user in. */
export function* registerSaga({ data, resolve, reject }: ReturnType<typeof UserActions.register>) {
  try {
    const app_data = data.app_data && { ...data.app_data, referral_data: yield* select(selectReferralData()) };
    const userData = yield* call(requestSignIn, signup, { ...data, app_data });
    yield* call(onUserSignIn, { results: userData, method: 'register' as const });
    yield* put(UserActions.registerSuccess(userData));
    yield* put(AppActions.setReferralData(null));
    const { accessToken: _secret, ...user } = userData;
    resolve?.(user);
  } catch (err) {
    const { registerFail: failAction, registerError: errorAction } = UserActions;
    yield* call(handleError, { err, failAction, errorAction, reject, extraInfo: { module: 'registerSaga' } });
  }
}

export function* registerSuccessSaga() {
  const email = yield* select(selectEmail());
  if (email) yield* put(AppSettingsActions.setSavedUserEmail(email));
}

export const registerWatchers = () => [
  leading(UserActions.register, registerSaga),
  every(UserActions.registerSuccess, registerSuccessSaga),
];

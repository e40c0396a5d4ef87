import { call, put, select } from 'typed-redux-saga';
import { signupSocial } from '#/api/rest/endpoints';
import { selectDeepLinkReferralCode, selectReferralData } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { selectAppCountry, selectLocale, selectSelectedCountry } from '#/core/appSettings/appSettingsSelectors';
import { AppConfig } from '#/core/config/AppConfig';
import { SIGN_UP_SERVICE } from '#/core/constants';
import { selectFormValues } from '#/core/form/formSelectors';
import { NAME_FLITT } from '#/core/locale/nameFlitt';
import type { AppleCredential, SignUpService, SocialToken } from '#/core/user/accountRequests';
import { loginType } from '#/core/user/loginType';
import { isLoggedIn, selectEnabledEmailNotifications } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { every, latest } from '#/core/workflow/watch';
import { handleSocialFailure } from './handleSocialFailure';
import { onUserSignIn } from './onUserSignIn';
import { REGISTER_FORM, referralCodeOf } from './registerForm';
import { createRememberUserSaga } from './rememberUser';
import { requestSignIn } from './requestSignIn';
import { signInAppData } from './signInAppData';
import { requireOnline } from './socialTokenWorkflows';

/** The code of the open form, or of a friend's link where there is none. */
function* findReferralCode() {
  const form = yield* select(selectFormValues(REGISTER_FORM));
  return (form ? referralCodeOf(form) : yield* select(selectDeepLinkReferralCode())) || undefined;
}

/** What a new account needs, should the service find none. */
function* signUpFields() {
  return {
    client_id: (yield* select(selectSelectedCountry())).client_id || AppConfig.CLIENT_ID,
    referral_code: yield* call(findReferralCode),
    app_data: {
      ...signInAppData(yield* select(selectAppCountry())),
      referralData: yield* select(selectReferralData()),
    },
    lang: yield* select(selectLocale()),
    preferences: { enable_push: false, enable_email: yield* select(selectEnabledEmailNotifications()) },
  };
}

function* socialLogin(method: SignUpService, proof: { token: string }) {
  // The account may have taken so long that the user has signed in by hand.
  if (yield* select(isLoggedIn())) return;
  try {
    yield* call(requireOnline);
    const userData = yield* call(requestSignIn, signupSocial, { method, ...proof, ...(yield* call(signUpFields)) });
    yield* put(UserActions[`${method}LoginSuccess`](userData));
    yield* put(AppActions.setReferralData(null));
    yield* call(onUserSignIn, { results: userData, method });
  } catch (err) {
    yield* call(handleSocialFailure, {
      err,
      failAction: UserActions[`${method}LoginFail`],
      errorAction: UserActions[`${method}LoginError`],
      extraInfo: { module: `${method}Login` },
    });
  }
}

function appleNames({ fullName }: AppleCredential) {
  const [first_name, last_name] = [fullName?.givenName ?? '', fullName?.familyName ?? ''];
  return first_name || last_name
    ? { fullname: `${first_name} ${last_name}`, first_name, last_name }
    : { fullname: NAME_FLITT, first_name: '', last_name: NAME_FLITT };
}

export const googleLogin = ({ data }: { data: SocialToken }) =>
  socialLogin(SIGN_UP_SERVICE.GOOGLE, { token: data.accessToken });

export const facebookLogin = ({ data }: { data: SocialToken }) =>
  socialLogin(SIGN_UP_SERVICE.FACEBOOK, { token: data.accessToken });

export function appleLogin({ data }: { data: AppleCredential }) {
  const proof = { token: data.user, email: data.email || undefined, ...appleNames(data) };
  return socialLogin(SIGN_UP_SERVICE.APPLE, proof);
}

export const persistUserDataGoogleLogin = createRememberUserSaga(loginType.GOOGLE);
export const persistUserDataFacebookLogin = createRememberUserSaga(loginType.FACEBOOK);
export const persistUserDataAppleLogin = createRememberUserSaga(loginType.APPLE);

export const socialLoginWatchers = () => [
  latest(UserActions.googleTokenSuccess, googleLogin),
  latest(UserActions.facebookTokenSuccess, facebookLogin),
  latest(UserActions.appleTokenSuccess, appleLogin),
  every(UserActions.googleLoginSuccess, persistUserDataGoogleLogin),
  every(UserActions.facebookLoginSuccess, persistUserDataFacebookLogin),
  every(UserActions.appleLoginSuccess, persistUserDataAppleLogin),
];

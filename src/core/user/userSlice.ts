import type { Reducer } from '@reduxjs/toolkit';
import type { Failure } from '#/api/Failure';
import { isFinalStatus } from '../data/isFinalStatus';
import { actionSet } from '../store/actionSet';
import { fetchSteps, type FetchResult, type FetchState, type Reject, type Resolve } from '../store/fetchState';
import {
  type CaseReducers,
  on,
  onRequest,
  setField,
  setFields,
  setFieldToData,
  sliceReducer,
} from '../store/sliceReducer';
import type {
  AppDataChange,
  AppleCredential,
  GiftReward,
  LoginData,
  PasswordCode,
  PickedPicture,
  PreferencesChange,
  ProfileChange,
  RecycleHistoryEntry,
  Registration,
  SavedPreferences,
  SignedInUser,
  SocialToken,
  UnknownSocialUser,
  UserInformation,
} from './accountRequests';
import { loginType, type LoginType } from './loginType';
import { asChange, change, changeAction, outcomes, request, requestOnce } from '../store/requestActions';
import { serviceTime } from '../time/serviceClock';
import type { User } from './User';
import { getInitialState, type UserState } from './UserState';

/** How the SMS service refuses a second code for a number while the first is on its way. */
export const nexmoConcurrentRequestNotice = 'Concurrent verifications to the same number are not allowed';

const signal = () => ({});
const settled = (resolve?: Resolve, reject?: Reject) => ({ resolve, reject });
const set =
  <Value>() =>
  (value: Value) => ({ value });
const withData =
  <Data>() =>
  (data: Data) => ({ data });

export const { actions: UserActions, types: UserTypes } = actionSet('User/', {
  ...request('login')<LoginData, SignedInUser>(),
  ...change('register')<Registration, SignedInUser>(),
  autoLogin: settled,
  ...outcomes('autoLogin')<SignedInUser | undefined>(),
  logout: settled,
  ...outcomes('logout')(),
  setIsNewUser: withData<boolean>(),
  removeJustRegistration: signal,
  cleanError: signal,

  googleToken: signal,
  ...outcomes('googleToken')<SocialToken>(),
  ...outcomes('googleLogin')<SignedInUser>(),
  facebookToken: signal,
  ...outcomes('facebookToken')<SocialToken>(),
  ...outcomes('facebookLogin')<SignedInUser>(),
  appleToken: signal,
  ...outcomes('appleToken')<AppleCredential>(),
  ...outcomes('appleLogin')<SignedInUser>(),
  userExistsSuccess: withData<UnknownSocialUser>(),
  userExistsError: (error?: unknown) => ({ error }),
  setShouldCreateAccount: withData<boolean>(),

  ...change('recoverPassword')<{ email: string }, { email?: string } | undefined>(),
  ...change('validatePasswordCode')<PasswordCode>(),
  clearRecoverPasswordError: signal,

  /** Asks for a phone code and checks it, whether or not somebody is signed in. */
  requestCode: changeAction<{ phone: string }>(),
  verifyPhone: changeAction<{ code: string }>(),
  ...change('requestAnonCode')<{ phone: string }, FetchResult<{ phone: string; phoneValidateId: string }>>(),
  ...change('validateAnonPhone')<{ code: string }>(),
  ...change('requestUserCode')<object | undefined>(),
  ...change('verifyUserPhone')<{ code: string }>(),
  ...change('updateUserPhone')<{ phone: string }, FetchResult<{ phone: string }>>(),
  updateUserPhoneFail: (error: unknown, errorCode?: string) => ({ error, errorCode }),
  setPhoneValidateId: set<string>(),
  /** A code is on its way to this number. */
  phoneCodeSent: set<string>(),
  setPhoneAlreadyInUse: set<boolean>(),
  resetPhoneError: (value?: unknown) => ({ value }),
  setVerifyPhoneError: (error?: unknown) => ({ error }),
  setShouldShowPhoneVerifyNotification: set<boolean>(),

  ...change('requestEmailCode')<{ mode?: string }>(),
  ...change('verifyEmail')<{ code: string }>(),

  ...request('getProfile')<{ email: string } | undefined, FetchResult<User>>(),
  ...change('updateProfile')<ProfileChange, FetchResult<Partial<User>>>(),
  ...change('updateUsername')<{ username: string }, FetchResult<Partial<User>>>(),
  ...change('updateEmail')<{ email: string }, FetchResult<Partial<User>>>(),
  ...change('updateLanguage')<{ lang: string }, FetchResult<Partial<User>>>(),
  ...change('updateCurrency')<{ currency: string }, FetchResult<Partial<User>>>(),
  ...change('updatePassword')<{ password: string }, FetchResult<Partial<User>>>(),
  ...change('updateImage')<PickedPicture>(),
  updateImageSuccess: withData<string>(),
  ...change('updatePreferences')<PreferencesChange>(),
  updatePreferencesSuccess: withData<SavedPreferences>(),
  updateNotifications: asChange(
    (pushNotificationsEnabled: boolean, emailNotificationsEnabled: boolean, resolve?: Resolve, reject?: Reject) => ({
      pushNotificationsEnabled,
      emailNotificationsEnabled,
      resolve,
      reject,
    }),
  ),
  getPushNotificationAccess: (callback?: (access: { success: boolean; token?: string | null }) => void) => ({
    callback,
  }),
  requestPushTokenSilent: (callback?: (push: { hasPermission: boolean; token?: string | null }) => void) => ({
    callback,
  }),
  shouldShowNotificationPopup: set<boolean>(),
  acceptTerms: signal,
  ...outcomes('acceptTerms')(),
  updateAppData: withData<AppDataChange>(),
  ...outcomes('updateAppData')<FetchResult<Partial<User>>>(),
  ...requestOnce('deleteAccount')<object | undefined, FetchResult<unknown>>(),

  ...request('getUserTrophies')<object | undefined, FetchResult<UserInformation>>(),
  ...request('getUserRecycleHistory')<object | undefined, FetchResult<RecycleHistoryEntry[]>>(),
  setUserTrophies: withData<unknown[]>(),
  setRecycleHistory: withData<RecycleHistoryEntry[]>(),
  setScanCounter: (data?: number) => ({ data }),

  ...request('validateGiftPromoCode')<{ data: string }>(),
  validateGiftPromoCodeSuccess: withData<{ data: string } | null>(),
  ...requestOnce('redeemGiftPromoCode')<string, GiftReward | null>(),
});

/** Somebody has signed in by hand. The automatic sign-in reports its success itself. */
export const interactiveSignIns = [
  UserActions.loginSuccess,
  UserActions.registerSuccess,
  UserActions.googleLoginSuccess,
  UserActions.facebookLoginSuccess,
  UserActions.appleLoginSuccess,
];

type Failed = { error: unknown };

const startSignIn = (method: LoginType) => (state: UserState) => {
  state.inProgress = method;
  state.error = '';
  state.isAutoLoginSuccess = false;
};

/** Takes the user's record over, but not the access token, which belongs in the keychain. */
function finishSignIn(state: UserState, { data }: { data?: SignedInUser }) {
  const { accessToken, ...user } = data ?? {};
  Object.assign(state, user, { inProgress: '', shouldCreateNewAccount: false });
}

function failSignIn(state: UserState, { error }: Failed) {
  state.error = error;
  state.inProgress = '';
}

function failSocialSignIn(state: UserState, action: Failed) {
  failSignIn(state, action);
  state.authError = typeof action.error === 'string' ? action.error : '';
}

function startRecovery(state: UserState, { data }: { data?: { email?: string } }) {
  state.recoverPasswordInProgress = true;
  if (data?.email !== state.recoverPasswordEmail) state.recoverPasswordDate = null;
  if (data?.email) state.recoverPasswordEmail = data.email;
}

function failCodeRequest(state: UserState, { error }: Failed) {
  if (error === nexmoConcurrentRequestNotice && !state.phoneValidateId) state.phoneValidateId = 'success';
  state.error = error;
}

function updateProfile(state: UserState, { data }: { data?: FetchResult<Partial<User>> }) {
  Object.assign(state, data?.data);
}

type Refusal = { error_code?: string; extra_info?: { text?: string; title?: string } | null };

const refusal = (error: unknown) => (error as Failure | null | undefined)?.response?.body as Refusal | undefined;

function failGift(state: UserState, { error }: Failed) {
  const { error_code: errorCode, extra_info: extra } = refusal(error) ?? {};
  const isOfGift = (errorCode || extra) && isFinalStatus((error as Failure).status ?? 400);
  state.giftError = isOfGift ? { text: extra?.text, title: extra?.title, errorCode } : null;
}

const initialState = getInitialState();

export const userReducer: Reducer<UserState> = sliceReducer(
  initialState,
  on(UserActions.logout, () => initialState),

  on(UserActions.login, startSignIn(loginType.PASSWORD)),
  on(UserActions.register, startSignIn(loginType.REGISTER)),
  on(UserActions.autoLogin, startSignIn(loginType.AUTO)),
  on(UserActions.googleToken, startSignIn(loginType.GOOGLE)),
  on(UserActions.facebookToken, startSignIn(loginType.FACEBOOK)),
  on(UserActions.appleToken, startSignIn(loginType.APPLE)),
  on(interactiveSignIns, finishSignIn),
  on(UserActions.autoLoginSuccess, (state, action) => {
    state.isAutoLoginSuccess = true;
    finishSignIn(state, action);
  }),
  onRequest(UserActions, ['login', 'register', 'autoLogin'], { fail: failSignIn, error: failSignIn }),
  onRequest(UserActions, ['googleToken', 'facebookToken', 'appleToken'], {
    fail: failSocialSignIn,
    error: failSocialSignIn,
  }),
  on(
    [
      UserActions.googleLoginFail,
      UserActions.googleLoginError,
      UserActions.facebookLoginFail,
      UserActions.facebookLoginError,
      UserActions.appleLoginFail,
      UserActions.appleLoginError,
    ],
    failSocialSignIn,
  ),
  on(UserActions.userExistsSuccess, (state, { data }) => {
    state.shouldCreateNewAccount = true;
    state.email = data.email;
    state.signUpService = data.service;
  }),
  on(UserActions.userExistsError, (state, { error }) => {
    state.error = error;
    state.shouldCreateNewAccount = false;
    state.inProgress = false;
  }),
  on(UserActions.setShouldCreateAccount, (state, { data }) => {
    state.shouldCreateNewAccount = data;
    state.inProgress = data;
  }),
  on(UserActions.setIsNewUser, setFieldToData('isNewUser')),
  on(UserActions.removeJustRegistration, setFields({ socialWasRegistered: '' })),
  on(UserActions.cleanError, setFields({ authError: '' })),

  on(UserActions.recoverPassword, startRecovery),
  on(UserActions.recoverPasswordSuccess, (state, action) => {
    startRecovery(state, action);
    state.recoverPasswordDate = Date.now();
  }),
  on(
    [UserActions.recoverPasswordFail, UserActions.recoverPasswordError],
    setFields({ recoverPasswordInProgress: false }),
  ),
  on(
    UserActions.validatePasswordCodeSuccess,
    setFields({
      recoverPasswordInProgress: false,
      recoverPasswordEmail: null,
      recoverPasswordDate: null,
      recoverPasswordError: false,
    }),
  ),
  on(UserActions.validatePasswordCodeFail, setFields({ recoverPasswordError: true, recoverPasswordDate: null })),
  on(UserActions.validatePasswordCodeError, setFields({ recoverPasswordError: true })),
  on(UserActions.clearRecoverPasswordError, setFields({ recoverPasswordError: false })),

  on(UserActions.requestCode, (state) => {
    state.verificationDate = Date.now();
  }),
  on(UserActions.requestAnonCodeSuccess, (state, { data }) => {
    Object.assign(state, data.data, { phoneValidated: false });
  }),
  on([UserActions.requestAnonCodeFail, UserActions.requestUserCodeFail], failCodeRequest),
  on(UserActions.validateAnonPhoneSuccess, setFields({ phoneValidated: true })),
  on(UserActions.requestUserCodeSuccess, setFields({ phoneValidateId: 'success' })),
  on(UserActions.verifyUserPhoneSuccess, setFields({ phoneVerified: true, phoneValidateId: '' })),
  on(UserActions.verifyUserPhoneFail, (state, { error }) => {
    state.phoneVerifyerror = error;
  }),
  on(UserActions.setVerifyPhoneError, (state, { error }) => {
    state.phoneVerifyerror = refusal(error)?.error_code;
    if (state.phoneVerifyerror === 'code_expired') state.phoneValidateId = '';
  }),
  on(UserActions.updateUserPhoneSuccess, (state, { data }) => {
    Object.assign(state, data.data, { phoneVerified: false, phoneValidateId: 'success', phoneError: '' });
  }),
  on(UserActions.updateUserPhoneFail, (state, { error, errorCode }) => {
    if (errorCode === 'phone_already_use') state.phoneAlreadyInUse = true;
    state.phoneError = typeof error === 'string' ? error : '';
  }),
  on(UserActions.setPhoneValidateId, setField('phoneValidateId')),
  on(UserActions.phoneCodeSent, (state, { value }) => {
    state.phoneValidateId ||= 'success';
    state.lastPhoneCode = { phone: value, sentAt: Date.now() };
  }),
  on(UserActions.setPhoneAlreadyInUse, setField('phoneAlreadyInUse')),
  on(UserActions.resetPhoneError, setFields({ phoneError: '' })),
  on(UserActions.setShouldShowPhoneVerifyNotification, setField('shouldShowVerifyPhoneNotification')),

  on(UserActions.requestEmailCode, (state, { data }) => {
    state.emailVerifiedMode = data.mode;
  }),
  on(UserActions.requestEmailCodeSuccess, (state) => {
    state.emailVerifyInProgress = true;
    state.emailVerifyDate = Date.now();
  }),
  on(UserActions.verifyEmailSuccess, setFields({ emailVerified: true })),

  on(UserActions.getProfileSuccess, (state, { data }) => {
    // The same request looks up other users.
    if (data.data.id === state.id) Object.assign(state, data.data);
  }),
  on(
    [
      UserActions.updateProfileSuccess,
      UserActions.updateUsernameSuccess,
      UserActions.updateLanguageSuccess,
      UserActions.updateCurrencySuccess,
      UserActions.updatePasswordSuccess,
      UserActions.updateAppDataSuccess,
    ],
    updateProfile,
  ),
  on(UserActions.updateEmailSuccess, (state, action) => {
    updateProfile(state, action);
    state.emailVerified = false;
    state.emailVerifyInProgress = false;
  }),
  on(UserActions.updateImage, ({ img }) => {
    img.inProgress = true;
  }),
  on(UserActions.updateImageSuccess, ({ img }, { data }) => {
    img.inProgress = false;
    img.source = data;
  }),
  on([UserActions.updateImageFail, UserActions.updateImageError], ({ img }, { error }) => {
    // A failure that goes through the error handler is reported twice.
    if (img.inProgress || img.error !== error) img.failures = (img.failures ?? 0) + 1;
    img.inProgress = false;
    img.error = error;
  }),
  on(UserActions.updatePreferencesSuccess, (state, { data }) => {
    const { enabledPushNotifications, enabledEmailNotifications, preferred_station, hideGetStarted } = data;
    const { recycling_habit = state.preferences?.recycling_habit } = data;
    state.preferences = {
      enabledPushNotifications,
      enabledEmailNotifications,
      ...(preferred_station && { preferred_station }),
      ...(hideGetStarted && { hideGetStarted }),
      ...(recycling_habit && { recycling_habit }),
    };
    state.pushNotificationsToken = data.pushNotificationsToken;
  }),
  on(UserActions.shouldShowNotificationPopup, setField('isNotificationPopupVisibleRecycleReopen')),
  on(UserActions.acceptTermsSuccess, (state) => {
    state.dateAcceptTermsOfUse = new Date(serviceTime()).toISOString();
  }),
  // Its fetch fields are right in the user's record.
  onRequest<FetchState, typeof UserActions, 'deleteAccount'>(
    UserActions,
    'deleteAccount',
    fetchSteps,
  ) as unknown as CaseReducers<UserState>,

  on(UserActions.getUserTrophiesSuccess, (state, { data }) => {
    const { trophies, recycleHistory, challengePreferences, permission_flags } = data.data;
    Object.assign(state, {
      userTrophies: trophies,
      recycleHistory,
      challengePreference: challengePreferences,
      permission_flags,
    });
  }),
  on(UserActions.getUserRecycleHistorySuccess, (state, { data }) => {
    state.recycleHistory = data.data;
  }),
  on(UserActions.setUserTrophies, setFieldToData('userTrophies')),
  on(UserActions.setRecycleHistory, setFieldToData('recycleHistory')),
  on(UserActions.setScanCounter, (state, { data }) => {
    state.scanCounter = data || state.scanCounter + 1;
  }),

  on(UserActions.validateGiftPromoCodeSuccess, (state, { data }) => {
    state.giftPromoCode = data?.data ?? null;
    // The answer about an earlier gift may have come after that was closed.
    if (data && state.giftReward) state.giftReward = null;
    if (data && state.giftError) state.giftError = null;
  }),
  on(UserActions.redeemGiftPromoCodeSuccess, setFieldToData('giftReward')),
  on([UserActions.validateGiftPromoCodeFail, UserActions.validateGiftPromoCodeError], failGift),
  on([UserActions.redeemGiftPromoCodeFail, UserActions.redeemGiftPromoCodeError], (state, { error }) =>
    failGift(state, { error: state.giftPromoCode && error }),
  ),
);

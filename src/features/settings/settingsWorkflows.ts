import { call, put, select } from 'typed-redux-saga';
import type { RequestData } from '#/api/rest/Api';
import {
  changePassword,
  updateCurrency,
  updateEmail,
  updateLanguage,
  updateProfile,
  updateUsername,
} from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { ageHeader } from '#/api/token/tokenWorkflows';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { selectAppCountry, selectLastSavedUserObject, selectLocale } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import type { FetchResult } from '#/core/store/fetchState';
import type { ProfileChange } from '#/core/user/accountRequests';
import type { User } from '#/core/user/User';
import { selectEmail, selectId, selectRoot as selectUser } from '#/core/user/userSelectors';
import { interactiveSignIns, UserActions } from '#/core/user/userSlice';
import { every, inTurn, latest } from '#/core/workflow/watch';
import { updateRememberedUser } from '#/features/signIn/rememberUser';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { getPushNotificationAccess, requestPushTokenSilent } from '#/services/permissions/pushAccess';
import { registerPhoneForPushes, updateNotificationsSaga, updatePreferencesSaga } from './preferencesWorkflows';

/** The user's record follows the request; the profile is not fetched again. */
const asRequested = (_response: unknown, data?: RequestData): Partial<User> => ({ ...data });

export const extractProfileResult = (
  _response: unknown,
  { date_of_birth, ...fields }: ProfileChange = {},
): Partial<User> => ({ ...(date_of_birth && { dateOfBirth: date_of_birth }), ...fields });

export const updateProfileSaga = requestSaga(UserActions, 'updateProfile', updateProfile, {
  extractResult: extractProfileResult,
  analyticsSuccessEvent: ANALYTICS_EVENTS.SETTINGS_GENERAL_UPDATED,
});

export const updateUsernameSaga = requestSaga(UserActions, 'updateUsername', updateUsername, {
  extractResult: asRequested,
  analyticsSuccessEvent: ANALYTICS_EVENTS.SETTINGS_USERNAME_UPDATED,
});

export const updateEmailSaga = requestSaga(UserActions, 'updateEmail', updateEmail, {
  extractResult: asRequested,
  analyticsSuccessEvent: ANALYTICS_EVENTS.SETTINGS_EMAIL_UPDATED,
});

export const updateLanguageSaga = requestSaga(UserActions, 'updateLanguage', updateLanguage, {
  extractResult: asRequested,
  analyticsSuccessEvent: ANALYTICS_EVENTS.SETTINGS_LANGUAGE_UPDATED,
});

/** The user's mails follow the app's language, and their rewards its country, also when telling the service failed. */
export function* syncLanguageAndCountry() {
  if (!(yield* select(selectIsAuthSuccess()))) return;
  const known = yield* select(selectUser());
  const lang = yield* select(selectLocale());
  const country = yield* select(selectAppCountry());
  if (known.lang && known.lang !== lang) yield* put(UserActions.updateLanguage({ lang }));
  if (known.appCountry && known.appCountry !== country) {
    yield* put(UserActions.updateAppData({ app_data: { ...deviceInfo, country } }));
  }
}

export const updateCurrencySaga = requestSaga(UserActions, 'updateCurrency', updateCurrency, {
  extractResult: asRequested,
  analyticsSuccessEvent: ANALYTICS_EVENTS.SETTINGS_CURRENCY_UPDATED,
});

export const updatePasswordSaga = requestSaga(UserActions, 'updatePassword', changePassword, {
  // The user's record never holds a password.
  extractResult: () => ({}),
  analyticsSuccessEvent: ANALYTICS_EVENTS.SETTINGS_PASSWORD_UPDATED,
});

export function* updateAnalyticsSaga({ data: { data: saved } }: ReturnType<typeof UserActions.updateProfileSuccess>) {
  if (saved.dateOfBirth) updateAPIHeaders({ 'Accept-Age': ageHeader(saved.dateOfBirth) });
  const user = { id: yield* select(selectId()), email: yield* select(selectEmail()), ...saved };
  const previous = yield* select(selectLastSavedUserObject());
  yield* call(() => AnalyticsService.updateUserAttributes(user, previous));
  // They hear of differences only, and the next edit may take this one back.
  yield* put(AppSettingsActions.setLastSavedUserObject({ ...previous, ...saved }));
}

export function* updateEmailSuccessSaga() {
  const email = yield* select(selectEmail());
  if (email) yield* put(AppSettingsActions.setSavedUserEmail(email));
}

const rememberProfile = ({ data }: { data: FetchResult<Partial<User>> }) => updateRememberedUser(data.data);

export const profilePreferenceWatchers = () => [
  inTurn(UserActions.updateProfile, updateProfileSaga),
  every(UserActions.updateProfileSuccess, updateAnalyticsSaga),
  every([UserActions.updateProfileSuccess, UserActions.updateEmailSuccess], rememberProfile),
  inTurn(UserActions.updateUsername, updateUsernameSaga),
  inTurn(UserActions.updateEmail, updateEmailSaga),
  every(UserActions.updateEmailSuccess, updateEmailSuccessSaga),
  inTurn(UserActions.updatePreferences, updatePreferencesSaga),
  every(UserActions.getPushNotificationAccess, getPushNotificationAccess),
  every(UserActions.requestPushTokenSilent, requestPushTokenSilent),
  inTurn(UserActions.updateNotifications, updateNotificationsSaga),
  every([...interactiveSignIns, UserActions.autoLoginSuccess], registerPhoneForPushes),
  inTurn(UserActions.updateLanguage, updateLanguageSaga),
  latest([AppActions.setIsOnline, UserActions.autoLoginSuccess], syncLanguageAndCountry),
  inTurn(UserActions.updateCurrency, updateCurrencySaga),
  inTurn(UserActions.updatePassword, updatePasswordSaga),
];
